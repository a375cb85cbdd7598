/*
 * Builds the actions that show or hide several dialogs in one dispatch, with the keys gathered
 * into an array.
 */
import { type GlobalDialogKey, types } from './types.ts';

export const showGlobalDialog = (...dialogKeys: GlobalDialogKey[]) => ({
  type: types.SHOW_GLOBAL_DIALOG,
  payload: { dialogKeys },
});
export const hideGlobalDialog = (...dialogKeys: GlobalDialogKey[]) => ({
  type: types.HIDE_GLOBAL_DIALOG,
  payload: { dialogKeys },
});
