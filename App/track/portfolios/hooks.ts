import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getPortfolioAlerts } from '../../coin/alerts/actions.ts';
import { waitForDeviceRegistration } from '../../core/registration/run.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { getCoinsBySymbols } from '../../markets/coins/actions.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { createCoinWatch, getCoinWatches } from '../coinWatches/actions.ts';
import { selectAreCoinWatchesKnownThunk, selectCoinWatchByCoinIdThunk } from '../coinWatches/selectors.ts';
import { selectPortfoliosMap, selectSelectedPortfolioId } from './selectors.ts';

/** Loads the selected portfolio's coins and alerts, whichever is selected, and anew for who was away. */
export function usePortfolioIdChange() {
  const { dispatch, getState } = useAppStore();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const load = async () => {
    // At a start this tells whether the session still runs. One that has ended takes its portfolios along.
    await dispatch(waitForDeviceRegistration()).catch(() => undefined);
    if (!portfolioId || portfolioId !== selectSelectedPortfolioId(getState())) return;
    void dispatch(getCoinWatches({ portfolioId }));
    void dispatch(getPortfolioAlerts({ portfolioId }));
  };
  const loadSelected = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each selection loads.
  useEffect(() => void loadSelected(), [portfolioId]);
  useReturnToApp(() => void load());
}

/** Loads the coins of portfolios that were never opened, for a screen that tells what each is worth. */
export function useUnopenedPortfolios() {
  const dispatch = useAppDispatch();
  const portfolios = useAppSelector(selectPortfoliosMap);
  const areKnown = useAppSelector(selectAreCoinWatchesKnownThunk);
  const asked = useRef(new Set<string>());
  const load = useEffectEvent(() => {
    for (const portfolioId of Object.keys(portfolios)) {
      if (areKnown(portfolioId) || asked.current.has(portfolioId)) continue;
      asked.current.add(portfolioId);
      void dispatch(getCoinWatches({ portfolioId }));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: others may come while the screen is open.
  useEffect(() => load(), [portfolios]);
}

/** Watches the coins that the portfolio does not watch yet. Resolves to how many were added. */
const watchCoinSymbols =
  (symbols: string[], portfolioId: string): Thunk<Promise<number>> =>
  async (dispatch, getState) => {
    const found = await dispatch(getCoinsBySymbols({ symbols }));
    if (found.error) return 0;
    const isWatched = (state: RootState, coinId: string) =>
      selectCoinWatchByCoinIdThunk(state)({ coinId, portfolioId });
    const outcomes = await Promise.all(
      (found.payload.results ?? [])
        .filter(({ id }) => !isWatched(getState(), id))
        .map(({ id }) => dispatch(createCoinWatch({ coinId: id, portfolioId }))),
    );
    return outcomes.filter(({ error }) => !error).length;
  };

/** Adds the coins that a link names, once, to the portfolio that is selected when it is opened. */
export function useWatchCoinSymbolsParam() {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const navigation = useNavigation();
  const coinSymbols = (useRoute().params as { coinSymbols?: string } | undefined)?.coinSymbols;

  const watch = useEffectEvent(async (symbols: string) => {
    navigation.setParams({ coinSymbols: undefined } as never);
    const added = await dispatch(watchCoinSymbols(symbols.split(','), portfolioId));
    if (added) showVLBanner({ message: tLegacy('new_coins_added') });
  });
  const isReady = Boolean(portfolioId);
  useEffect(() => {
    if (isReady && coinSymbols) void watch(coinSymbols);
  }, [isReady, coinSymbols]);
}
