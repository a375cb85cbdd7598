import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import { getPriceDeltas, getPricingFromMatrix } from './pricing.ts';
import { DAY_OFFSET_DURATION, type PriceMap } from './types.ts';

// A state that is being restored may lack the slice: it reads as empty.
const noPrices: PriceMap = {};

export const selectPrices = (state: RootState): PriceMap => state.prices?.prices ?? noPrices;
export const selectPrices24h = (state: RootState): PriceMap =>
  state.prices?.pricesByOffset?.[DAY_OFFSET_DURATION] ?? noPrices;
/** Empty until a first price answer arrives. */
export const selectExchangeCurrencyCoinId = (state: RootState): string => state.prices?.exchangeCurrencyCoinId ?? '';
export const selectExchangeCurrencySymbol = (state: RootState): string => state.prices?.exchangeCurrencySymbol ?? '';

export const selectPriceDeltas24h = createSelector([selectPrices, selectPrices24h], getPriceDeltas);
export const selectPriceThunk = createSelector([selectPrices, selectExchangeCurrencyCoinId], getPricingFromMatrix);
export const select24HrPriceThunk = createSelector(
  [selectPrices24h, selectExchangeCurrencyCoinId],
  getPricingFromMatrix,
);
