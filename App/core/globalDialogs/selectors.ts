/*
 * Hands out the visibility flags of all dialogs as one map.
 */
import type { RootState } from '../store/rootReducer.ts';

export const selectGlobalDialogsVisibilityMap = (state: RootState) => state.globalDialogs;
