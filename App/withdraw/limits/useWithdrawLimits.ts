import { shallowEqual } from 'react-redux';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectTovraCoinBySymbolThunk } from '../../invest/coins/selectors.ts';
import { selectPriceInUSDBySymbolThunk } from '../../wallet/prices/selectors.ts';
import { getPurse } from '../../wallet/wallets/purse.ts';
import { selectTotalOf, selectWithdrawalLimits } from '../../wallet/wallets/selectors.ts';
import { getWithdrawable, type Withdrawable } from './withdrawable.ts';

/** What is there of an asset; NaN until the balances have come. Dollar coins are paid from the dollars. */
export const selectTotal = (state: RootState, asset: string): number =>
  selectTotalOf(state, getPurse(asset)) ?? Number.NaN;

export const selectWithdrawable = (state: RootState, asset: string, fee?: number): Withdrawable =>
  getWithdrawable({
    limits: selectWithdrawalLimits(state),
    total: selectTotal(state, asset),
    isFiat: !!selectTovraCoinBySymbolThunk(state)(asset)?.fiat,
    price: selectPriceInUSDBySymbolThunk(state)(asset),
    fee,
  });

/** How much of an asset can leave now, and why not more: see `Withdrawable`. The fee is in US dollars. */
export const useWithdrawLimits = (asset: string, fee?: number): Withdrawable =>
  useAppSelector((state) => selectWithdrawable(state, asset, fee), shallowEqual);
