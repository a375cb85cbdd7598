import { useAppSelector } from '../../core/store/hooks.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { selectPriceInUSDBySymbolThunk } from '../../wallet/prices/selectors.ts';
import { usdFungible } from '../../wallet/wallets/purse.ts';
import { selectBalancesByIdThunk, selectWithdrawalLimits } from '../../wallet/wallets/selectors.ts';
import { getWithdrawable, type Withdrawable } from './withdrawable.ts';

/** What is there of an asset. Dollar coins are paid from the dollars. */
export const useTotal = (assetSymbol: string) =>
  useAppSelector((state) => selectBalancesByIdThunk(state)(usdFungible.includes(assetSymbol) ? 'USD' : assetSymbol))
    ?.total ?? 0;

/** How much of an asset can leave now, and why not more: see `Withdrawable`. The fee is in US dollars. */
export function useWithdrawLimits(assetSymbol: string, fee = 0): Withdrawable {
  return getWithdrawable({
    limits: useAppSelector(selectWithdrawalLimits),
    total: useTotal(assetSymbol),
    isFiat: !!useTovraCoinBySymbol(assetSymbol)?.fiat,
    price: useAppSelector((state) => selectPriceInUSDBySymbolThunk(state)(assetSymbol)),
    fee,
  });
}
