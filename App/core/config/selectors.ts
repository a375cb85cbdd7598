import type { RootState } from '../store/rootReducer.ts';

export const select = (state?: RootState) => state?.config as RootState['config'];

export const selectPlatformApiUrl = (state: RootState) => select(state).platformApiUrl;
export const selectPlatformWebSocketUrl = (state: RootState) => select(state).platformWebSocketUrl;
export const selectDotComUrl = (state: RootState) => select(state).dotComUrl;
export const selectVfsMediaBaseUrl = (state: RootState) => select(state).vfsMediaBaseUrl;
export const selectClientBuildNumber = (state: RootState) => select(state).clientBuildNumber;
export const selectClientVersion = (state: RootState) => select(state).clientVersion;
export const selectLocale = (state: RootState) => select(state).locale;
export const selectCustomFetch = (state: RootState) => select(state).customFetch;
export const selectRegistrationRetryCooldown = (state: RootState) => select(state).registrationRetryCooldown;
export const selectRegistrationRetryLimit = (state: RootState) => select(state).registrationRetryLimit;
export const selectRegistrationThresholdForWipingAccessToken = (state: RootState) =>
  select(state).registrationThresholdForWipingAccessToken;
