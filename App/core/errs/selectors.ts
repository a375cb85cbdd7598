/*
 * Hands out the whole error slice, a new object after each update, even one that changes no text.
 */
import type { RootState } from '../store/rootReducer.ts';

export const selectErrorsMap = (state: RootState) => state.errs;
