import { useAppSelector } from '../../core/store/hooks.ts';
import { selectPriceInUSDBySymbolThunk } from '../../wallet/prices/selectors.ts';

/** Whole units of a currency that are worth at least so many US dollars. Without a known value, a unit counts as one. */
export const useUSDToOtherFiat = (fiat: string, amountInUSD: number): number =>
  Math.ceil((1 / (useAppSelector((state) => selectPriceInUSDBySymbolThunk(state)(fiat)) || 1)) * amountInUSD);
