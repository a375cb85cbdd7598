/*
 * Builds the plain actions that merge new bank-linking error texts into the store or blank them.
 */
import { type State, types } from './types.ts';

export const updateErrMessage = (fields: Partial<State>) => ({ type: types.UPDATE_ERR_MESSAGE, payload: fields });
export const resetAllErrors = () => ({ type: types.CLEAR_ERRORS });
