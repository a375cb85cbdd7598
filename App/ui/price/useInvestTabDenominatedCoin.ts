import { selectInvestTabDenominationCoinId } from '../../core/appSettings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectPricesInUSD } from '../../wallet/prices/selectors.ts';
import { useTovraCoinBySymbol } from './useTovraCoinBySymbol.ts';

/** [record, id, units of it for one US dollar]; the last is NaN for a coin without a price. */
export function useInvestTabDenominatedCoin() {
  const coinId = useAppSelector(selectInvestTabDenominationCoinId);
  const priceInUSD = useAppSelector((state) => selectPricesInUSD(state)[coinId]);
  return [useTovraCoinBySymbol(coinId), coinId, priceInUSD ? 1 / priceInUSD : Number.NaN] as const;
}
