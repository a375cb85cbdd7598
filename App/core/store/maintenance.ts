/*
 * Signs the user out, clears what is stored and sets the app up again, for switching servers or
 * starting afresh. The steps run strictly in turn, and each function reports by a boolean instead
 * of throwing when a sign-out or the purge fails. The milder reset of settings at the end touches
 * neither the session nor the storage.
 */
import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';
import { crashReporter } from '../../vendors/firebase.ts';
import { alphaToggleProductionMode } from '../appSettings/actions.ts';
import { logout } from '../auth/actions.ts';
import type { Thunk } from '../requests/types.ts';
import { refreshDevice, resetSettings } from '../settings/actions.ts';
import { logoutTovra } from '../tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated } from '../tovraUser/selectors.ts';
import { persistence } from './persistence.ts';
import { initializeAppConfig } from './startUp.ts';

const signOutEverywhere = (): Thunk<Promise<boolean>> => async (dispatch, getState) => {
  // After a failed second sign-out, another try skips this part if Tovra is already signed out.
  if (selectIsUserTovraAuthenticated(getState())) {
    const outcome = await dispatch(logoutTovra());
    if (outcome.error) return false;
  }
  const outcome = await dispatch(logout());
  return !outcome.error;
};

/**
 * A failed purge is recorded and becomes false, so the callers can stop before they change any
 * state.
 */
const forgetStored = async (): Promise<boolean> => {
  try {
    await persistence.purge();
    return true;
  } catch (error) {
    crashReporter.recordError(error);
    return false;
  }
};

/** Moves a development or staging build to the production servers, or back. False when it could not be done. */
export const toggleForceProductionAPIs = (): Thunk<Promise<boolean>> => async (dispatch) => {
  // The order matters: `||` keeps the purge from running unless both sign-outs went well.
  if (!(await dispatch(signOutEverywhere())) || !(await forgetStored())) return false;
  dispatch(removeAllIntegrations());
  dispatch(alphaToggleProductionMode());
  // Stores the new mode before the app is configured again.
  await persistence.flush();
  await dispatch(initializeAppConfig());
  await dispatch(getPortfolios());
  // Stores once more, now with what the new servers answered.
  await persistence.flush();
  return true;
};

/** Forgets all that is stored. False when it could not be done; a failed sign-out removes nothing. */
export const resetPersistedStorage = (): Thunk<Promise<boolean>> => async (dispatch) => {
  if (!(await dispatch(signOutEverywhere())) || !(await forgetStored())) return false;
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
