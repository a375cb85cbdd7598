import type { RootState } from '../../core/store/rootReducer.ts';

export const selectPricesInUSD = (state: RootState) => state.tovraPrices.pricesInUSD;
