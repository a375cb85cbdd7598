/*
 * Reads the identification status from the merge slice of the store.
 */
import type { RootState } from '../store/rootReducer.ts';

export const selectIdentifyMergeStatus = (state: RootState) => state.tovraAccountMerge.identifyMergeStatus;
