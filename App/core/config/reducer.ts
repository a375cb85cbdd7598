import { createReducer } from '../createReducer.ts';
import { environment } from '../environment.ts';
import { type State, types } from './types.ts';

export type { State };

export const initialState: State = {
  platformApiUrl: environment.platformApiUrl,
  platformWebSocketUrl: environment.platformWebSocketUrl,
  dotComUrl: environment.dotComUrl,
  vfsMediaBaseUrl: environment.vfsMediaUrl,
  clientBuildNumber: 'unknown_build',
  clientVersion: '0.0.0',
  locale: 'en-US',
  customFetch: null,
  registrationRetryCooldown: 1000,
  registrationRetryLimit: 4,
  registrationThresholdForWipingAccessToken: 3,
};

export const reducer = createReducer<State>(initialState, {
  [types.CONFIGURE_APP]: (state, action) => ({ ...state, ...action.payload }),
  [types.INJECT_CUSTOM_FETCH]: (state, action) => ({ ...state, customFetch: action.payload.customFetch }),
});
