import type { AppMiddleware } from '../requests/types.ts';

export const thunkMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);
