import { lookUp } from '../../core/data.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectPricesInUSD } from '../../wallet/prices/selectors.ts';
import { checkMinimum } from './amounts.ts';

/** [whether the amount is worth sending, the least in units of the asset]. Until values have come, any amount may be. */
export function useIsMinimumWithdrawSize(assetSymbol: string, amount: number): [boolean, number] {
  const prices = useAppSelector(selectPricesInUSD);
  return Object.keys(prices).length
    ? checkMinimum(assetSymbol, amount, lookUp(prices, assetSymbol))
    : [amount > 0, Number.NaN];
}
