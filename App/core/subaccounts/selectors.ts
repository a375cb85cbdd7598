import type { RootState } from '../store/rootReducer.ts';

export const selectSubaccountsMap = (state: RootState) => state.subaccounts.subaccountsMap;
export const selectHasNonZarorIriBalance = (state: RootState) => state.subaccounts.hasNonZarorIriBalance;
