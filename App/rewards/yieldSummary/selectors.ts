/*
 * Gives access to how the list of earnings is sorted.
 */
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectYieldSummarySort = (state: RootState) => state.yieldSummary;
