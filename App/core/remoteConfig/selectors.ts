import { createSelector } from 'reselect';
import type { RootState } from '../store/rootReducer.ts';
import type { RemoteConfigKey } from './reducer.ts';

export const selectRemoteConfigValues = (state: RootState) => state.firebase.remoteConfigValues;

/** The values as texts: a switch is on when it equals "true". */
export const selectConfigValueThunk = createSelector(
  selectRemoteConfigValues,
  (values) =>
    (key: RemoteConfigKey): string | undefined =>
      values[key],
);
