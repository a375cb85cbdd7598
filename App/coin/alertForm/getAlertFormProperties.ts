import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { selectPortfolioDefaultFiatCoin } from '../../track/portfolios/selectors.ts';

/** What analytics hears when the alert form opens. */
export function getAlertFormProperties(
  { baseCoinId, coinId }: { baseCoinId?: string; coinId: string },
  state: RootState,
) {
  const getCoin = selectCoinByIdThunk(state);
  const base = getCoin({ coinId: baseCoinId }) ?? selectPortfolioDefaultFiatCoin(state);
  return {
    'Coin ID': coinId,
    'Base ID': baseCoinId,
    Pair: `${getCoin({ coinId })?.symbol ?? ''}/${base?.symbol ?? ''}`,
  };
}
