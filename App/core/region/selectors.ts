/*
 * Reads the region state; `none` is one shared array, so the fallback list keeps its identity
 * between calls.
 */
import type { RootState } from '../store/rootReducer.ts';

const none: string[] = [];

export const select = (state: RootState) => state.region;
export const selectTradingDisabledStates = (state: RootState) => select(state)?.tradingDisabledStates ?? none;
