import type { RootState } from '../../core/store/rootReducer.ts';

export const selectUserYieldEnabled = (state: RootState) => state.yield.userEnabled;
