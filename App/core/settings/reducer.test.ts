/*
 * Checks the settings reducer through its real actions: reset, restoring from storage and the
 * rating prompt. It also covers reading unknown time frames and the order of the markets list,
 * which selectors and a plain function decide.
 */
import { expect, it } from 'vitest';
import { selectTimeFrame } from '../../invest/markets/selectors.ts';
import { selectPortfolioTimeframe } from '../../wallet/wallets/selectors.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { stateOf } from '../tovraUser/testing.ts';
import {
  dismissDialog,
  dontShowRatePromptForLongTime,
  incrementNumberTimesAppRefreshedSinceLastRatePrompt,
  rateAppShown,
  resetSettings,
  updateAppVersion,
  updatePasscodeSettings,
  updatePortfolioDisplayCurrency,
} from './actions.ts';
import { getNextMarketsSort } from './marketsSort.ts';
import { initialState, reducer, type State } from './reducer.ts';
import { selectCoinPairTimeFrame, selectPortfolioTimeFrame } from './selectors.ts';

/**
 * Applies the actions from left to right, each to the state the one before it left.
 */
const run = (state: State, ...actions: Action[]) => actions.reduce(reducer, state);

it('returns to the defaults on a reset, but keeps what belongs to the phone', () => {
  // What a reset must leave alone. Everything changed below besides these has to return to its
  // default.
  const kept = {
    appVersion: '2.0.0',
    previousAppVersion: '1.0.0',
    appState: 'active',
    forceProd: true,
    icoBanners: { sale: { removed: true } },
    language: 'de',
    pushToken: 'token',
    signalNotificationStatus: true,
  };
  const used = run(
    { ...initialState, ...kept, theme: 'light', hideBalancesMode: true, marketsSortType: 'NAME' },
    updatePortfolioDisplayCurrency({ portfolioId: 'a', index: 1 }),
    updatePortfolioDisplayCurrency({ portfolioId: 'b', index: -1 }),
    updatePasscodeSettings({ passcodeEnabled: true, passcodeLockHash: 'hash' }),
    dismissDialog('chart_toggle_dialog'),
  );
  // Confirms that the dismissal was stored, so that its absence after the reset means something.
  expect(used.dismissedDialogs).toEqual({ chart_toggle_dialog: true });
  // Portfolio 'a' goes from 1 to -1 and 'b' already was -1: the keys stay, only the choice is
  // undone.
  expect(run(used, resetSettings())).toEqual({
    ...initialState,
    ...kept,
    displayCurrencyByPortfolio: { a: -1, b: -1 },
  });
});

it('lays the stored settings over the defaults, and ignores the other store', () => {
  // The two request flags are stored as true but must not come back, as no request is running
  // after a restart.
  const stored = { theme: 'light', isLoading: true, hasErrored: true };
  const restore = (key: string, payload?: object) => reducer(initialState, { type: 'persist/REHYDRATE', key, payload });
  expect(restore('root', { settings: stored })).toEqual({ ...initialState, theme: 'light' });
  // `toBe` asks for the very same object: restoring the other store must not even make a copy.
  expect(restore('secureRoot', { settings: stored })).toBe(initialState);
  expect(restore('root')).toEqual(initialState);
});

it('takes a time frame that only another version knows for a day', () => {
  // The cast lets values past the types that only storage could hold. 'ALL' is valid for a
  // portfolio but not for a coin pair, so there it falls back to '1D' too.
  const state = stateOf({
    settings: { coinPairTimeFrame: 'ALL', portfolioTimeFrame: '5Y' },
    tovraMarkets: { timeFrame: '5Y' },
    tovraWallets: { portfolioTimeframe: '5Y' },
  } as never) as RootState;
  const selectors = [selectCoinPairTimeFrame, selectPortfolioTimeFrame, selectTimeFrame, selectPortfolioTimeframe];
  expect(selectors.map((select) => select(state))).toEqual(['1D', '1D', '1D', '1D']);
});

it('asks for a rating again after an update, unless the user wants none for long', () => {
  const asked = run(initialState, incrementNumberTimesAppRefreshedSinceLastRatePrompt(), rateAppShown());
  expect(asked.numberTimesAppRefreshedSinceLastRatePrompt).toBe(0);
  expect(asked.lastTimeRateAppShown).toBeGreaterThan(0);
  // The update clears the time, which makes the prompt due again; in the next check the user's
  // wish keeps it.
  expect(run(asked, updateAppVersion('2.0.0')).lastTimeRateAppShown).toBe(0);
  expect(run(asked, dontShowRatePromptForLongTime(), updateAppVersion('2.0.0')).lastTimeRateAppShown).toBe(
    asked.lastTimeRateAppShown,
  );
});

// The old direction counts only when the same column is tapped again: NAME starts at ASC although
// the list was sorted DESC before.
it.each([
  ['RANK', 'RANK', 'ASC', 'RANK:DESC'],
  ['VOLUME_24H', 'RANK', 'DESC', 'VOLUME_24H:DESC'],
  ['NAME', 'VOLUME_24H', 'DESC', 'NAME:ASC'],
] as const)('sorts the markets after a tap on %s, when they were sorted by %s %s', (tapped, type, direction, next) => {
  const { sortType, sortDirection } = getNextMarketsSort(tapped, type, direction);
  expect(`${sortType}:${sortDirection}`).toBe(next);
});
