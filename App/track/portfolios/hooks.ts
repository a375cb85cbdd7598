import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getPortfolioAlerts } from '../../coin/alerts/actions.ts';
import { waitForDeviceRegistration } from '../../core/registration/run.ts';
import { unasked } from '../../core/requests/exchange.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { getCoinsBySymbols } from '../../markets/coins/actions.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { createCoinWatch, getCoinWatches, getManyCoinWatches } from '../coinWatches/actions.ts';
import { selectCoinWatchByCoinIdThunk } from '../coinWatches/selectors.ts';
import { getPortfolios } from './actions.ts';
import { selectPortfolioIds, selectPortfoliosMap, selectSelectedPortfolioId } from './selectors.ts';

/** Loads the selected portfolio's coins and alerts, whichever is selected, and anew for who was away. */
export function usePortfolioIdChange() {
  const { dispatch, getState } = useAppStore();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const load = async () => {
    // At a start this tells whether the session still runs. One that has ended takes its portfolios along.
    await dispatch(waitForDeviceRegistration()).catch(() => undefined);
    if (!portfolioId || portfolioId !== selectSelectedPortfolioId(getState())) return;
    void dispatch(unasked(getCoinWatches({ portfolioId })));
    void dispatch(unasked(getPortfolioAlerts({ portfolioId })));
  };
  const loadSelected = useEffectEvent(load);
  // Each selection loads.
  useEffect(() => void loadSelected(), [portfolioId]);

  // Some request has not found it. Only the list takes its page away, or brings it back if just a coin of it was gone.
  const missingId = useAppSelector((state) => selectPortfolioIds(state).find((id) => !selectPortfoliosMap(state)[id]));
  const asked = useRef<string[]>([]);
  const readList = () => {
    // Should the list still have what no request finds, asking again changes nothing.
    if (!missingId || asked.current.includes(missingId)) return;
    asked.current.push(missingId);
    void dispatch(unasked(getPortfolios()));
  };
  const readListOnce = useEffectEvent(readList);
  useEffect(() => readListOnce(), [missingId]);

  useReturnToApp(() => {
    void load();
    asked.current = [];
    readList();
  });
}

/**
 * For a screen that tells what each portfolio is worth: reads the coins of all when it opens, and anew for who was away. The
 * old figures stay until the new ones come.
 */
export function useLatestCoinWatches() {
  const dispatch = useAppDispatch();
  const portfolioIds = useAppSelector(selectPortfolioIds);
  const asked = useRef<readonly string[]>([]);
  const load = () => {
    const left = portfolioIds.filter((id) => !asked.current.includes(id));
    asked.current = portfolioIds;
    void dispatch(unasked(getManyCoinWatches(left)));
  };
  const loadNew = useEffectEvent(load);
  // Others may come while the screen is open.
  useEffect(() => loadNew(), [portfolioIds]);
  useReturnToApp(() => {
    asked.current = [];
    load();
  });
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
