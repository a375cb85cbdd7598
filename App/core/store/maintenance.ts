import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';
import { alphaToggleProductionMode } from '../appSettings/actions.ts';
import { logout } from '../auth/actions.ts';
import type { Thunk } from '../requests/types.ts';
import { refreshDevice, resetSettings } from '../settings/actions.ts';
import { logoutTovra } from '../tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated } from '../tovraUser/selectors.ts';
import { persistence } from './persistence.ts';
import { initializeAppConfig } from './startUp.ts';

const signOutEverywhere = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  if (selectIsUserTovraAuthenticated(getState())) {
    const outcome = await dispatch(logoutTovra());
    if (outcome.error) return false;
  }
  const outcome = await dispatch(logout());
  return !outcome.error;
};

/** Moves a development or staging build to the production servers, or back. False when a sign-out failed. */
export const toggleForceProductionAPIs = (): Thunk<Promise<boolean>> => async (dispatch) => {
  if (!(await dispatch(signOutEverywhere()))) return false;
  await persistence.purge();
  dispatch(removeAllIntegrations());
  dispatch(alphaToggleProductionMode());
  await persistence.flush();
  await dispatch(initializeAppConfig());
  await dispatch(getPortfolios());
  await persistence.flush();
  return true;
};

/** Forgets all that is stored. False when a sign-out failed: then nothing was removed. */
export const resetPersistedStorage = (): Thunk<Promise<boolean>> => async (dispatch) => {
  if (!(await dispatch(signOutEverywhere()))) return false;
  await persistence.purge();
  dispatch(removeAllIntegrations());
  dispatch(refreshDevice());
  await persistence.flush();
  await dispatch(initializeAppConfig());
  return true;
};

export const resetAppSettings = (): Thunk<boolean> => (dispatch) => {
  dispatch(refreshDevice());
  dispatch(resetSettings());
  return true;
};
