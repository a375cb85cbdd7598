/*
 * Copies the parts of the state that a home-screen widget shows into storage shared with it, then
 * asks the widget to redraw. The middleware takes the state before and after each action, and
 * mirrorToWidget compares the two, first by slice and then by value, so that most work is skipped
 * early. Writes run in the background, one chain per key, and a reload follows its own write.
 */
import { SharedGroupStorage, WidgetCenter } from '../../device/sharedGroup';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { selectSortedCoinWatchesThunk } from '../../track/coinWatches/selectors.ts';
import type { CoinWatch } from '../../track/coinWatches/types.ts';
import {
  selectPortfolioIds,
  selectPortfolioSortByIdThunk,
  selectPortfoliosMap,
} from '../../track/portfolios/selectors.ts';
import { extractSortType } from '../../track/portfolios/sort.ts';
import { sortTypes } from '../../track/portfolios/types.ts';
import { crashReporter } from '../../vendors/firebase.ts';
import { selectAccessToken, selectProfileId } from '../auth/selectors.ts';
import type { AppMiddleware } from '../requests/types.ts';
import { selectPriceDeltaType, selectTheme } from '../settings/selectors.ts';
import type { RootState } from '../store/rootReducer.ts';

const WATCHLIST = 'WatchlistWidget';
const SHOWN = 6;

/** Nobody waits for the widget, and nothing that goes wrong there touches the app. */
const run = (...steps: (() => Promise<unknown>)[]) =>
  void steps
    .reduce((before, step) => before.then(step), Promise.resolve<unknown>(undefined))
    .catch(crashReporter.recordError);

/**
 * The steps run strictly one after another, so a reload finds the new value already stored. If the
 * write fails, the reload is skipped and the error is recorded.
 */
const store = (key: string, value: unknown, ...then: (() => Promise<unknown>)[]) =>
  run(() => SharedGroupStorage.setItem(key, value), ...then);
const reloadWatchlist = () => WidgetCenter.reloadTimelines(WATCHLIST);

const watchlistKey = (portfolioId: string) => `watchlist_${portfolioId}`;
/**
 * Two lists are compared by these ids. The same coin against another base or on another exchange
 * counts as a change; a new price alone does not.
 */
const pairIdOf = ({ coin, base, exchange }: CoinWatch) =>
  getCoinPairId({ coinId: coin.id, baseCoinId: base?.id ?? '', exchangeId: exchange?.id });

const firstOf = (state: RootState, portfolioId: string): CoinWatch[] =>
  selectSortedCoinWatchesThunk(state)(portfolioId).slice(0, SHOWN);

function mirrorWatchlists(before: RootState, after: RootState) {
  // Prices change all the time, but not the order of a list that is sorted by name or by hand.
  const onlyPrices =
    before.coinWatches === after.coinWatches &&
    before.portfolios === after.portfolios &&
    before.settings === after.settings;
  // Goes by the portfolios that exist now; the lists of those that are gone are removed in
  // mirrorPortfolios.
  for (const id of selectPortfolioIds(after)) {
    const sort = selectPortfolioSortByIdThunk(after)({ portfolioId: id });
    if (onlyPrices && extractSortType(sort) === sortTypes.NAME) continue;
    const [old, shown] = [firstOf(before, id), firstOf(after, id)];
    // The ids are joined in order, so swapping two of the shown coins is a change too, while
    // anything beyond the sixth place is not.
    if (old === shown || old.map(pairIdOf).join() === shown.map(pairIdOf).join()) continue;
    // A list that has become empty is not written, and what was stored under its key stays.
    if (shown.length) store(watchlistKey(id), shown, reloadWatchlist);
  }
}

function mirrorPortfolios(before: RootState, after: RootState) {
  const [old, current] = [selectPortfolioIds(before), selectPortfolioIds(after)];
  if (old === current) return;
  const removed = old.filter((id) => !current.includes(id));
  for (const id of removed) run(() => SharedGroupStorage.removeItem(watchlistKey(id)));
  // Both conditions are needed. From p, q to q, r the length stays 2 but p is removed; from p to
  // p, q nothing is removed but the length grows. A mere change of order meets neither.
  if (removed.length || old.length !== current.length)
    store('portfolios', Object.values(selectPortfoliosMap(after)), reloadWatchlist);
}

/** Writes down for the home-screen widget what has changed of the things that it shows. */
export function mirrorToWidget(before: RootState, after: RootState): void {
  // Slices are compared by identity, which relies on reducers returning the same object when
  // nothing in it changed.
  if (before.settings !== after.settings || before.auth !== after.auth) {
    const [theme, profileId, token] = [selectTheme(after), selectProfileId(after), selectAccessToken(after)];
    if (theme !== selectTheme(before) || profileId !== selectProfileId(before))
      store('widgetMetaData', { theme, profileId }, WidgetCenter.reloadAllTimelines);
    // The widget asks the server for prices itself.
    if (token !== selectAccessToken(before)) store('accessToken', token);
    const priceDeltaType = selectPriceDeltaType(after);
    if (priceDeltaType !== selectPriceDeltaType(before)) store('priceDeltaType', priceDeltaType, reloadWatchlist);
  }
  // Prices are the only one of these four that mirrorWatchlists does not test: if the other three
  // are unchanged, it knows that prices brought it here.
  if (
    before.coinWatches !== after.coinWatches ||
    before.portfolios !== after.portfolios ||
    before.settings !== after.settings ||
    before.prices !== after.prices
  ) {
    mirrorWatchlists(before, after);
    mirrorPortfolios(before, after);
  }
}

/** Only iOS has the widget; elsewhere actions pass as if this were not here. */
export const widgetSyncMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
    process.env.EXPO_OS === 'ios'
      ? (action) => {
          // Must be read before next(), which lets the reducers replace the state.
          const before = getState();
          const result = next(action);
          const after = getState();
          // An action that leaves the root state as it was costs no comparison at all.
          if (before !== after) mirrorToWidget(before, after);
          return result;
        }
      : next;
