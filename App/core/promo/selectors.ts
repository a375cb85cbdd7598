/*
 * Reads the stored promo code and its time; '' and 0 mean none has come yet.
 */
import type { RootState } from '../store/rootReducer.ts';

export const selectPromoCode = (state: RootState) => state.promo.code;
export const selectLastPromoUpdateTimestamp = (state: RootState) => state.promo.lastCodeUpdateTimestamp;
