/*
 * Sends the connection actions through a whole store and checks what the reducer and the selectors
 * make of the answers. The function given to startApp plays the server: it answers at once, with a
 * status that the test changes, or only when the test resolves it, which is how late and overtaken
 * answers come about.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import { types as portfolios } from '../portfolios/types.ts';
import {
  removeAllIntegrations,
  removeExchangeIntegration,
  removePortfolioFromConnection,
  syncExchangeTransactions,
  verifyTrading,
} from './actions.ts';
import {
  selectAllExchangeIntegrations,
  selectConnectionsByPortfolioThunk,
  selectSortedArrayOfConnections,
} from './selectors.ts';
import type { SyncParams } from './types.ts';

// Only Date is faked, so receivedAt can be compared exactly while promises and timers run on as
// usual.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: 1000 });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Given fields replace the defaults whole: other credentials do not merge with API_KEY. Options
 * that are not set here stay undefined, and so are missing from the request body.
 */
const syncOf = (fields: Partial<SyncParams> = {}): SyncParams => ({
  connectionId: '7',
  connectionName: 'Mine',
  credentials: { API_KEY: 'key' },
  exchangeId: 'x',
  portfolioId: 'p',
  importPastTransactions: false,
  removeExistingTransactions: true,
  reconcileBalances: false,
  ...fields,
});

test('a sync stores the connection; later ones renew it, but not what was chosen about the first import', async () => {
  let body = '';
  const { dispatch, getState } = startApp(async (_address, options) => {
    body = String(options.body);
    return answer({});
  });
  await dispatch(syncExchangeTransactions(syncOf()));
  expect(body).toBe(
    'API_KEY=key&importPastTransactions=false&reconcileBalances=false&removeExistingTransactions=true&uid=7',
  );
  const first = getState().exchangeIntegrations.connections['7'];
  expect(first).toMatchObject({ createdAt: 1000, dateLastSynced: 1000, portfolioIds: ['p'], enableTrading: false });

  vi.setSystemTime(2000);
  const later = { importPastTransactions: true, removeExistingTransactions: false, connectionName: 'Ours' };
  await dispatch(syncExchangeTransactions(syncOf({ ...later, portfolioId: 'q', credentials: { API_KEY: 'new' } })));
  // The same sync once more shows that 'q' is linked only once.
  await dispatch(syncExchangeTransactions(syncOf({ ...later, portfolioId: 'q', credentials: { API_KEY: 'new' } })));
  // The spread of first carries createdAt 1000 and both import choices, although later asked for
  // the opposite of each.
  expect(getState().exchangeIntegrations.connections['7']).toEqual({
    ...first,
    credentials: { API_KEY: 'new' },
    dateLastSynced: 2000,
    name: 'Ours',
    portfolioIds: ['p', 'q'],
  });
});

test('a portfolio that is gone leaves the connection, and the keys go with the last one', async () => {
  let status = 200;
  const { dispatch, getState } = startApp(async () => answer({}, status));
  await dispatch(syncExchangeTransactions(syncOf()));
  await dispatch(syncExchangeTransactions(syncOf({ portfolioId: 'q' })));
  const portfolioIds = () => getState().exchangeIntegrations.connections['7']?.portfolioIds;
  // A 500 says nothing about the portfolio, so both links stay.
  status = 500;
  await dispatch(syncExchangeTransactions(syncOf()));
  expect(portfolioIds()).toEqual(['p', 'q']);
  expect(getState().exchangeIntegrations).toMatchObject({ hasErrored: true, isLoading: false });
  status = 404;
  // 'new' was never linked, so its 404 takes nothing out of the connection.
  await dispatch(syncExchangeTransactions(syncOf({ portfolioId: 'new' })));
  expect(portfolioIds()).toEqual(['p', 'q']);
  await dispatch(syncExchangeTransactions(syncOf()));
  expect(portfolioIds()).toEqual(['q']);
  // This 404 takes the last portfolio, so the whole entry goes and the lookup gives undefined.
  await dispatch(syncExchangeTransactions(syncOf({ portfolioId: 'q' })));
  expect(portfolioIds()).toBeUndefined();
});

test.each([
  ['one', () => removeExchangeIntegration({ connectionId: '7' })],
  ['all', removeAllIntegrations],
])('keys that were removed with %s do not come back with a late answer', async (_name, remove) => {
  const { dispatch, getState } = startApp(async () => answer({}));
  await dispatch(syncExchangeTransactions(syncOf()));
  // Not awaited until after the removal: by the time the answer is stored, '7' is among removedIds
  // and is passed over.
  const late = dispatch(syncExchangeTransactions(syncOf()));
  dispatch(remove());
  await late;
  expect(getState().exchangeIntegrations).toMatchObject({ connections: {}, isLoading: false });
  // Another id is stored as usual, so the block holds for removed ids alone.
  await dispatch(syncExchangeTransactions(syncOf({ connectionId: '8' })));
  expect(Object.keys(getState().exchangeIntegrations.connections)).toEqual(['8']);
});

// With turns 1 for the older sync and 2 for the newer, taking 'p' out gets turn 3, and 1 < 3 keeps
// the late answer from linking it. A deleted portfolio is cut at infinity, which no later sync can
// reach. In the first case 'p' comes after 'q', because the newer answer was stored first.
test.each([
  ['links its portfolio', undefined, ['q', 'p']],
  [
    'links no portfolio that was taken out since',
    () => removePortfolioFromConnection({ connectionId: '7', portfolioId: 'p' }),
    ['q'],
  ],
  [
    'links no portfolio that was deleted',
    () => ({ type: portfolios.DELETE_PORTFOLIO_SUCCESS, payload: { id: 'p' } }),
    ['q'],
  ],
])('an overtaken sync leaves newer keys alone, and %s', async (_name, between, portfolioIds) => {
  const answers: ((response: Response) => void)[] = [];
  const { dispatch, getState } = startApp(() => new Promise((resolve) => answers.push(resolve)));
  const older = dispatch(syncExchangeTransactions(syncOf()));
  const newer = dispatch(syncExchangeTransactions(syncOf({ portfolioId: 'q', credentials: { API_KEY: 'new' } })));
  // Both requests have to be under way before either is answered. The second is then resolved
  // first, which makes the first one overtaken.
  await expect.poll(() => answers.length).toBe(2);
  answers[1]?.(answer({}));
  await newer;
  if (between) dispatch(between());
  answers[0]?.(answer({}));
  await older;
  const { connections } = getState().exchangeIntegrations;
  expect(connections['7']).toMatchObject({ credentials: { API_KEY: 'new' }, portfolioIds });
});

test('connections are listed by id or by name, and outlive their portfolios and a restart', async () => {
  const { dispatch, getState } = startApp(async () => answer({}));
  // Number order and text order differ for these ids: as text, '100' would come before '20' and
  // '3'. Two of them share the name 'a' to show how a tie is listed.
  for (const [connectionId, connectionName] of [
    ['20', 'b'],
    ['3', 'a'],
    ['100', 'a'],
  ] as const) {
    await dispatch(syncExchangeTransactions(syncOf({ connectionId, connectionName })));
    vi.advanceTimersByTime(1);
    vi.setSystemTime(Date.now() + 1);
  }
  // Verifying names no portfolio, so '4' is stored without a link, and 'p' has three connections,
  // not four.
  const { portfolioId: _, ...verified } = syncOf({ connectionId: '4', connectionName: 'c' });
  await dispatch(verifyTrading(verified));
  const ids = (connections: { id: string }[]) => connections.map(({ id }) => id);
  expect(ids(selectAllExchangeIntegrations(getState()))).toEqual(['3', '4', '20', '100']);
  expect(ids(selectSortedArrayOfConnections(getState()))).toEqual(['3', '100', '20', '4']);
  expect(selectConnectionsByPortfolioThunk(getState())({ portfolioId: 'p' })).toHaveLength(3);

  // Deleting the portfolio empties the lists but keeps the connections, unlike a 404 on the last
  // one.
  dispatch({ type: portfolios.DELETE_PORTFOLIO_SUCCESS, payload: { id: 'p' } });
  expect(selectAllExchangeIntegrations(getState()).map(({ portfolioIds }) => portfolioIds.length)).toEqual([
    0, 0, 0, 0,
  ]);

  // Saved as if a request had been under way: the restart keeps the connections but must not go on
  // loading. The reducer takes the payload only under the key 'secureRoot'.
  const stored = { ...getState().exchangeIntegrations, isLoading: true };
  const restarted = startApp(async () => answer({}));
  restarted.dispatch({ type: REHYDRATE, key: 'secureRoot', payload: stored });
  expect(restarted.getState().exchangeIntegrations).toMatchObject({
    connections: stored.connections,
    isLoading: false,
  });
});
