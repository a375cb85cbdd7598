/*
 * Builds the plain actions for the app-wide settings; nothing is computed or stored here, and the
 * new values come from the caller or are left to the reducer.
 */
import { type State, types } from './types.ts';

export const alphaToggleProductionMode = () => ({ type: types.ALPHA_TOGGLE_PRODUCTION_MODE });
export const changeAppSettings = (fields: Partial<State>) => ({ type: types.CHANGE_APP_SETTINGS, payload: fields });
export const incrementAppOpens = () => ({ type: types.INCREMENT_APP_OPENS });
export const toggleOverrideNFTVersionCheck = () => ({ type: types.TOGGLE_NFT_OVERRIDE });
export const updateLastCpUpdatePromptTimestamp = (timestamp: number) => ({
  type: types.UPDATE_LAST_CP_UPDATE_PROMPT_TIMESTAMP,
  payload: { timestamp },
});
