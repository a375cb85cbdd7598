import { createSelector } from 'reselect';
import { parseJwt } from '../data.ts';
import type { RootState } from '../store/rootReducer.ts';
import { type DeviceAttributes, SECURITY_ROLES, type TermsStatus } from './types.ts';

const NO_ATTRIBUTES: DeviceAttributes = {};
const NO_ERRORS: Record<string, boolean> = {};
const NO_TERMS: TermsStatus = {};
const NO_ROLES: string[] = [];

export const selectAccessToken = (state: RootState) => state.auth?.accessToken ?? null;
export const selectDeviceAttributes = (state: RootState) => state.auth?.deviceAttributes ?? NO_ATTRIBUTES;
export const selectDeviceToken = (state: RootState) => selectDeviceAttributes(state).deviceToken;
export const selectDeviceHasRegistered = (state: RootState) => state.auth?.deviceHasRegistered ?? false;
export const selectDeviceRegistrationAwaitingEnabled = (state: RootState) =>
  state.auth?.deviceRegistrationAwaitingEnabled ?? false;
export const selectDeviceRegistrationCallCount = (state: RootState) => state.auth?.deviceRegistrationCallCount ?? 0;
export const selectDeviceRegistrationHold = (state: RootState) => state.auth?.deviceRegistrationHold ?? null;

export const selectHasErrored = (state: RootState) => state.auth?.hasErrored ?? false;
export const selectHaveErrored = (state: RootState) => state.auth?.haveErrored ?? NO_ERRORS;
/** Whether the request of that type failed last time. */
export const selectHaveErroredThunk = createSelector(
  [selectHaveErrored],
  (haveErrored) => (requestType: string) => !!haveErrored[requestType],
);
export const selectIsLoading = (state: RootState) => state.auth?.isLoading ?? false;

export const selectUser = (state: RootState) => state.auth?.user ?? null;
export const selectAuthenticatedUser = selectUser;
export const selectIsPasswordAuthenticated = (state: RootState) => state.auth?.isPasswordAuthenticated ?? false;
export const selectIsTwoFactorAuthenticated = (state: RootState) => state.auth?.isTwoFactorAuthenticated ?? false;
export const selectIsTwoFactorEnabled = (state: RootState) => state.auth?.isTwoFactorEnabled ?? false;
export const selectIsAuthenticated = (state: RootState) =>
  selectIsPasswordAuthenticated(state) && (!selectIsTwoFactorEnabled(state) || selectIsTwoFactorAuthenticated(state));

export const selectProfileId = (state: RootState) => state.auth?.profileId ?? null;

export const selectTermsStatus = (state: RootState) => state.auth?.termsStatus ?? NO_TERMS;
export const selectTermsDateAccepted = (state: RootState) => selectTermsStatus(state).dateAccepted;
export const selectTermsDatePublished = (state: RootState) => selectTermsStatus(state).datePublished;
/** Never accepted, or published anew since. */
export const selectShouldShowTermsAndConditions = (state: RootState) => {
  const accepted = selectTermsDateAccepted(state);
  const published = selectTermsDatePublished(state);
  return !accepted || (!!published && accepted < published);
};

/** Decoded once for each token: screens ask for the roles on every redraw. */
export const selectParsedAccessToken = createSelector([selectAccessToken], (token) => parseJwt(token));
const selectRoles = (state: RootState) => {
  const roles = selectParsedAccessToken(state)?.roles;
  return Array.isArray(roles) ? roles : NO_ROLES;
};
export const selectAccessTokenIsUser = (state: RootState) =>
  selectRoles(state).some((role) => role === SECURITY_ROLES.USER || role === SECURITY_ROLES.TEMP_USER);
/** The signed-in tracker user; null while the token stands for the device alone. */
export const selectAccessTokenUser = (state: RootState) => (selectAccessTokenIsUser(state) ? selectUser(state) : null);
export const selectAccessTokenIsDevice = (state: RootState) => {
  const roles = selectRoles(state);
  return roles.length === 1 && roles[0] === SECURITY_ROLES.DEVICE;
};
