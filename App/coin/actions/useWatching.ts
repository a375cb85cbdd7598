import { use, useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { createCoinWatch, deleteCoinWatch } from '../../track/coinWatches/actions.ts';
import { selectCoinWatchByCoinIdThunk, selectCoinWatchByCoinPairIdThunk } from '../../track/coinWatches/selectors.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { getPortfolioAlerts } from '../alerts/actions.ts';
import { BASE_COIN_MODES, CoinViewContext } from '../coinView/CoinViewContext.ts';
import { inPortfolio } from './inPortfolio.ts';
import { removeCoin } from './removeCoin.ts';

/** Whether the selected portfolio watches the coin in view, and what changes it. */
export function useWatching() {
  const { coinId, baseCoinId, baseCoinMode, coinWatchId, exchangeId, update } = use(CoinViewContext);
  const { dispatch, getState } = useAppStore();
  const { tLegacy } = useLocale();
  /** While a request runs, what it is expected to bring. */
  const [expected, setExpected] = useState<boolean>();

  const watch = async () => {
    const isFixed = baseCoinMode === BASE_COIN_MODES.FIXED;
    const base = isFixed ? { baseCoinId } : { preferredBaseCoinId: baseCoinId };
    setExpected(true);
    const { error } = await dispatch(createCoinWatch({ coinId, exchangeId, ...base }));
    if (!error) {
      const state = getState();
      const made = isFixed
        ? selectCoinWatchByCoinPairIdThunk(state)({ coinPairId: getCoinPairId({ coinId, baseCoinId }) })
        : selectCoinWatchByCoinIdThunk(state)({ coinId });
      update({ coinWatchId: made?.id ?? '' });
    }
    setExpected(undefined);
  };

  const unwatch = async () => {
    const portfolioId = selectSelectedPortfolioId(getState());
    setExpected(false);
    const { error } = await dispatch(deleteCoinWatch({ coinWatchId }));
    if (!error) {
      // The server drops the alerts of this pair alone.
      void dispatch(getPortfolioAlerts({ portfolioId }));
      update({ coinWatchId: '' });
      showVLBanner({ message: tLegacy('coin_removed') });
    }
    setExpected(undefined);
  };

  const toggle = () => {
    if (expected !== undefined || !coinId) return;
    if (!coinWatchId) {
      dispatch(inPortfolio(watch));
      return;
    }
    dispatch(removeCoin(coinWatchId, () => void unwatch()));
  };

  return { isWatching: expected ?? coinWatchId !== '', toggle };
}
