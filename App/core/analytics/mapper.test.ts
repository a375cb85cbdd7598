/*
 * Sends actions through the real analytics middleware and compares what reaches the analytics
 * services with what is expected. The vendor clients are spied on rather than replaced, so the
 * handlers, the selectors and the mapping in between all run as they are. Most cases are rows of
 * one table that share a small fixed state; the helper `log` runs a row's action and reads the
 * recorded Amplitude calls back. The later cases cover what the table can't: an event sent after a
 * lazy import, user properties set after a restore, and the different forms in which the services
 * get the same data.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { amplitude } from '../../vendors/amplitude.ts';
import { firebaseAnalytics } from '../../vendors/firebase.ts';
import { segmentClient } from '../../vendors/segment.ts';
import type { Action } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { stateOf, tokenOf } from '../tovraUser/testing.ts';
import { AnalyticsLegacy } from './AnalyticsLegacy.ts';
import { analyticsMiddleware } from './mapper.ts';

type Records = [name: string, properties: object][];

/**
 * Stubbed for the whole module: the recorded calls are both what `log` returns and what the later
 * tests inspect.
 */
const events = vi.spyOn(amplitude, 'logEvent').mockReturnValue();
const userProperties = vi.spyOn(amplitude, 'setUserProperties').mockReturnValue();
const tracked = vi.spyOn(segmentClient, 'track').mockReturnValue();
// Clears the recorded calls but keeps the stubbed return values. Without it a row would also see
// the events of the rows before it.
afterEach(() => void vi.clearAllMocks());

/**
 * `coin('BTC')` gives id 'btc', symbol 'BTC' and name 'BTC coin'. The id in lower case has to
 * match the keys of `coinsMap` below.
 */
const coin = (symbol: string) => ({ id: symbol.toLowerCase(), symbol, name: `${symbol} coin` });
const [btc, eth, usd] = [coin('BTC'), coin('ETH'), coin('USD')];
/**
 * The rows lean on these links: portfolio 'p' is selected, counts in USD and goes round BTC and
 * ETH; watch 'w' is of ETH; alert '7' is BTC against USD. Settings are left to `stateOf`, and its
 * values show up as the old values in the table.
 */
const state = stateOf({
  coins: { coinsMap: { btc, eth, usd } },
  exchanges: { exchangesMap: { kr: { id: 'kr', name: 'Krill' } as never } },
  portfolios: {
    selectedPortfolioId: 'p',
    portfolioIds: ['p'],
    portfoliosMap: { p: { id: 'p', name: 'Mine', defaultFiatCoin: usd, defaultBaseCoins: [btc, eth] } as never },
  },
  coinWatches: { byPortfolioId: { p: { coinWatchIds: ['w'], coinWatchMap: { w: { id: 'w', coin: eth } } } } as never },
  alerts: { byPortfolioId: { p: { alertIds: ['7'], alertsMap: { 7: { id: '7', coin: btc, base: usd } } } } as never },
});

/**
 * Also checks for each action that it is passed on once, unchanged, and returned. The result holds
 * every Amplitude call since the last clearing, not just those of this action. `Source` is taken
 * out because it tells the page the user was on, which is no concern of the table.
 */
function log(action: Action, before: RootState = state): Records {
  const next = vi.fn((passed) => passed);
  expect(analyticsMiddleware({ dispatch: vi.fn(), getState: () => before })(next)(action)).toBe(action);
  expect(next).toHaveBeenCalledExactlyOnceWith(action);
  return events.mock.calls.map(([name, { Source: _source, ...properties } = {}]) => [name, properties]);
}

/**
 * The address comes last in the payload, so a row can add fields but not replace it. The handlers
 * read ids from its path and the rest from its query.
 */
const request = (type: string, path: string, payload: object = {}): Action => ({
  type,
  payload: { ...payload, endpoint: `https://platform.example/api/v1/${path}` },
});
const change = (before: unknown, after: unknown) => ({ 'Old Value': before, 'New Value': after });
const bitcoin = { 'Coin ID': 'btc', 'Coin Name': 'BTC coin', 'Coin Ticker': 'BTC' };
const ether = { 'Coin ID': 'eth', 'Coin Name': 'ETH coin', 'Coin Ticker': 'ETH' };
/**
 * -1 stands for the fiat coin, 0 and up for a place in the portfolio's base coins.
 */
const toCurrency = (index: number): Action => ({
  type: 'settings/UPDATE_PORTFOLIO_DISPLAY_CURRENCY',
  payload: { portfolioId: 'p', index },
});
/**
 * What both transaction rows have in common. Their addresses carry neither a note nor a
 * `feeCoinId`, hence 'No' and the empty fee currency.
 */
const transaction = { 'Data Source': 'manual', Note: 'No', 'Trade Date': '2030-01-01', 'Fee Currency': '' };

// Each row holds a title, an action and the records expected in order. The purchase names BTC as
// its base coin but no exchange, so the pair is ETH/USD, from the portfolio's fiat coin. The
// transfer goes from EXTERNAL to exchange 'kr', which gives 'Krill' and 'In'. `toEqual` takes an
// undefined property for a missing one, so 'Color Array' there is only documentation.
it.each<[string, Action, Records]>([
  ['nothing of other actions', { type: 'prices/ANYTHING' }, []],
  ['the theme', { type: 'settings/CHANGE_APP_THEME', theme: 'light' }, [['Display Mode', change('night', 'light')]]],
  [
    'the sort of the markets',
    {
      type: 'settings/UPDATE_MARKETS_SORT',
      payload: { updatedSortType: 'PERCENT_CHANGE_24H', updatedSortDirection: 'DESC' },
    },
    [['Sort Tapped', change('RANK ASCENDING', 'PRICE_CHANGE DESCENDING')]],
  ],
  ['the first base currency', toCurrency(0), [['Base Currency Toggled', change('USD', 'BTC')]]],
  ['the next base currency', toCurrency(1), [['Base Currency Toggled', change('BTC', 'ETH')]]],
  ['the way back to the fiat currency', toCurrency(-1), [['Base Currency Toggled', change('ETH', 'USD')]]],
  [
    'the currency of the coin view',
    { type: 'settings/TOGGLE_COIN_VIEW_CURRENCY_MODE' },
    [['Coin View Base Currency Toggled', change('Fiat', 'Base')]],
  ],
  [
    'the order of profits',
    { type: 'coinWatches/UPDATE_PNL_SORT_DIRECTION' },
    [['Coin PnL Sorted', change('Base ASCENDING', 'Base DESCENDING')]],
  ],
  [
    'a new watch',
    request('coinWatches/CREATE_WATCH_REQUEST', 'watches?coinId=btc'),
    [['Watch Button Tapped', bitcoin]],
  ],
  [
    'no watch that the app made by itself',
    request('coinWatches/CREATE_WATCH_REQUEST', 'watches?coinId=btc', { skipAnalytics: true }),
    [],
  ],
  ['a removed watch', request('coinWatches/DELETE_WATCH_REQUEST', 'watches/w'), [['Unwatch Button Tapped', ether]]],
  [
    'a paused alert',
    request('alerts/PAUSE_ALERT_REQUEST', 'alerts/7?status=true'),
    [['Coin Price Alert Toggled', { ...bitcoin, 'New Value': 'Disabled' }]],
  ],
  [
    'a removed alert',
    { type: 'alerts/DELETE_SUCCESS', payload: { alertId: '7', portfolioId: 'p' } },
    [
      [
        'Coin Price Alert Made',
        { Exchange: 'Global Average', Frequency: 'ONE_TIME', Pair: 'BTC/USD', 'Update Type': 'Delete' },
      ],
    ],
  ],
  [
    'a sorted portfolio',
    request('portfolios/PATCH_PORTFOLIO_REQUEST', 'portfolios/p?name=Mine', {
      requestParams: { portfolioId: 'p', sort: 'HOLDINGS:DESCENDING' },
    }),
    [
      ['Portfolio Updated', { 'Color Array': undefined, 'Portfolio ID': 'p', Name: 'Mine', Status: 'edited' }],
      ['Sort Tapped', change('NAME CUSTOM_SORT', 'HOLDINGS DESCENDING')],
    ],
  ],
  [
    'a purchase without an exchange',
    request(
      'portfolios/ADD_TRANSACTION_REQUEST',
      'transactions?transactionType=BUY&coinId=eth&baseCoinId=btc&dateTransacted=2030-01-01',
    ),
    [
      [
        'Transaction Made',
        { ...transaction, Status: 'new', 'Transaction Type': 'BUY', Exchange: 'Global Average', Pair: 'ETH/USD' },
      ],
    ],
  ],
  [
    'a transfer to an exchange',
    request(
      'portfolios/UPDATE_TRANSACTION_REQUEST',
      'transactions/1?transactionType=TRANSFER&coinId=eth&exchangeId=kr&originSource=EXTERNAL&destinationSource=EXCHANGE&dateTransacted=2030-01-01',
    ),
    [
      [
        'Transaction Made',
        {
          ...transaction,
          Status: 'edited',
          'Transaction Type': 'TRANSFER',
          'Destination Source': 'Krill',
          'Origin Source': 'EXTERNAL',
          Pair: 'ETH',
          'Transfer Type': 'In',
        },
      ],
    ],
  ],
])('logs %s', (_what, action, records) => expect(log(action)).toEqual(records));

it('names the country of a verified phone number', async () => {
  log({ type: 'tovraUser/SETUP_SMS_REQUEST', meta: { phoneNumber: '+4930123456' } });
  // The phone number library is imported on demand, so the event comes after `log` has returned
  // and has to be waited for. +49 is the calling code of Germany.
  await vi.waitFor(() =>
    expect(tracked).toHaveBeenCalledWith('Phone Verification Submitted', { country: 'DE', app: 'zaroriri' }),
  );
});

describe('after a start', () => {
  // 'root' is the storage key that holds the ordinary state; `fields` adds either a payload, an
  // error or nothing.
  const restore = (fields: object) => log({ type: 'persist/REHYDRATE', key: 'root', ...fields });

  it('knows the first one from one that could not be read', () => {
    expect(restore({ err: new Error('Broken') })).toEqual([
      ['DEV_Rehydrate_Error', { error: new Error('Broken'), errorMessage: 'Broken', storageKey: 'root' }],
    ]);
    // A failed read must not pass for a first launch, which would reset the user's properties to
    // the defaults.
    expect(userProperties).not.toHaveBeenCalled();
    // `log` returns all events of the test so far, so the error event has to go before the second
    // restore.
    events.mockClear();
    expect(restore({})).toEqual([['First Launch', {}]]);
    expect(userProperties).toHaveBeenCalledExactlyOnceWith({ 'Signed In': 'false' });
  });

  it('counts what was restored, each coin once', () => {
    // BTC is watched in 'p' and held in 'q', ETH only watched in 'q'. That makes two coins, one of
    // them held, and 2 - 1 = 1 without holdings.
    const [held, watched] = [{ coin: btc, position: {} }, { coin: btc }];
    // The gaps are deliberate input: 'q' has no fiat coin and 'p' no alerts, and both must be
    // passed over without an error.
    const payload = {
      auth: { accessToken: tokenOf({ roles: ['USER'] }), user: { username: 'me' } },
      settings: { theme: 'light' },
      portfolios: { portfolioIds: ['p', 'q'], portfoliosMap: { p: { defaultFiatCoin: usd }, q: {} } },
      coinWatches: {
        byPortfolioId: { p: { coinWatchMap: { 1: watched } }, q: { coinWatchMap: { 2: held, 3: { coin: eth } } } },
      },
      alerts: { byPortfolioId: { q: { alertIds: ['1', '2'] } } },
    };
    expect(restore({ payload })).toEqual([]);
    // Matched in part, since the build number and further settings are sent along.
    expect(userProperties).toHaveBeenCalledExactlyOnceWith(
      expect.objectContaining({
        'Signed In': 'true',
        'Language Setting': 'en',
        'Theme Setting': 'light',
        'Portfolio Count': 2,
        Coins: ['BTC', 'ETH'],
        'Default Fiat Currencies': ['USD'],
        'Total Coins With Holdings': 1,
        'Total Coins Without Holdings': 1,
        'Total Alerts': 2,
      }),
    );
  });
});

describe('the services', () => {
  it('get names that they accept, and never an error back', () => {
    const firebase = vi.spyOn(firebaseAnalytics, 'logEvent').mockRejectedValue(new Error('Down'));
    // Amplitude fails by throwing, once, and Firebase by a rejected promise each time. Neither may
    // reach the caller.
    events.mockImplementationOnce(() => {
      throw new Error('Down');
    });
    AnalyticsLegacy.logPageView('News Article');
    // Amplitude gets the name as it is. For Firebase the spaces become underscores and the name is
    // cut, here to 39 characters, which also drops the brackets and the slash.
    const name = 'Coin Signal Notification Preference Toggled (Profit/Loss)';
    AnalyticsLegacy.logEvent(name, { 'Coin ID': 1 });
    expect(events).toHaveBeenLastCalledWith(name, { Source: 'News Article', 'Coin ID': 1 });
    expect(firebase).toHaveBeenLastCalledWith('Coin_Signal_Notification_Preference_Tog', {
      Source: 'News Article',
      Coin_ID: 1,
    });
  });

  it('get user properties in the form that they take', () => {
    const firebase = vi.spyOn(firebaseAnalytics, 'setUserProperties');
    // One value of each kind: for Firebase the number, the list and null turn into strings, while
    // the boolean stays a boolean.
    const properties = { 'My Count': 3, List: ['a'], Flag: true, None: null };
    AnalyticsLegacy.setUserProperties(properties);
    expect(userProperties).toHaveBeenLastCalledWith(properties);
    expect(firebase).toHaveBeenLastCalledWith({ My_Count: '3', List: '["a"]', Flag: true, None: 'null' });
  });
});
