import { type CustomFetch, type State, types } from './types.ts';

export const configureApp = (fields: Partial<State>) => ({ type: types.CONFIGURE_APP, payload: fields });

/** Every later request goes through the hook; null removes it. */
export const injectCustomFetch = (customFetch: CustomFetch | null) => ({
  type: types.INJECT_CUSTOM_FETCH,
  payload: { customFetch },
});
