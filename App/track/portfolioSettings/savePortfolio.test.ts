/*
 * Runs savePortfolio on a started store with a fake server, and checks the order of the requests,
 * the result and which connections stay linked. The tests share one setup and each names the kind
 * of request that is refused after it. The last cases try the rule for name lengths by itself.
 */
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { syncExchangeTransactions } from '../connections/actions.ts';
import { canRename } from './portfolioName.ts';
import { type PortfolioDraft, savePortfolio } from './savePortfolio.ts';

/** A portfolio with two connections, beside one that has another. From then on the server refuses some requests. */
async function prepare(refused: string) {
  const sent: string[] = [];
  // The setup links its connections through the server too, so refusals must wait until it is
  // done.
  let isReady = false;
  const store = startApp(async (address, { method, body }) => {
    // '/api/v1' has seven characters, so a PATCH of '/api/v1/portfolios/p?name=Mine' is noted as
    // 'PATCH /portfolios/p'.
    const request = `${method} ${address.slice(address.indexOf('/api/v1') + 7).split('?')[0]}`;
    sent.push(body ? `${request} ${body}` : request);
    if (isReady && request.startsWith(refused)) return answer({ error: 'No' }, 500);
    return answer({ portfolio: portfolioOf('p', { defaultFiatCoin: coinOf('usd') }) });
  });
  // The store starts with eur while the answers and the draft say usd, so a successful save counts
  // as a change of currency.
  store.dispatch(portfoliosArrived(portfolioOf('p', { defaultFiatCoin: coinOf('eur') }), portfolioOf('q')));
  // 1 and 3 are linked to p, 2 to q, all on one exchange. The draft keeps 1, adds 2, drops 3 and
  // names one that does not exist.
  for (const connectionId of ['1', '2', '3']) {
    const keys = { connectionId, connectionName: connectionId, credentials: { KEY: connectionId }, exchangeId: 'x' };
    await store.dispatch(syncExchangeTransactions({ ...keys, portfolioId: connectionId === '2' ? 'q' : 'p' }));
  }
  // Emptied in place, because the handler goes on pushing to this same array.
  sent.length = 0;
  isReady = true;
  const draft: PortfolioDraft = {
    portfolioId: 'p',
    name: 'Mine',
    colorArray: [],
    defaultFiatCoinId: 'usd',
    hideSmallBalances: false,
    hideZeroBalances: false,
    enabledConnections: { 1: true, 2: true, 3: false, gone: true },
  };
  return { ...store, sent, draft };
}

test('saving syncs the chosen connections first, then changes the portfolio, then asks for the new currency', async () => {
  const { dispatch, getState, sent, draft } = await prepare('nothing');
  expect(await dispatch(savePortfolio(draft))).toEqual({ isSaved: true, failedLinks: [] });
  const options =
    'importPastTransactions=true&reconcileBalances=false&removeExistingTransactions=false&syncTransfers=false';
  const sync = (id: string) => `PUT /portfolios/p/exchanges/x/sync KEY=${id}&enableTrading=false&${options}&uid=${id}`;
  // savePortfolio does not wait for the price request, so the test has to.
  await expect.poll(() => sent.length).toBe(4);
  expect(sent).toEqual([sync('1'), sync('2'), 'PATCH /portfolios/p', 'GET /coins/price']);
  expect(getState().exchangeIntegrations.connections['3']?.portfolioIds).toEqual([]);
});

test('a connection stays until the one that replaces it works; one that was linked before holds nobody up', async () => {
  const { dispatch, getState, sent, draft } = await prepare('PUT');
  // Both syncs fail, but 1 was linked before and only 2 is reported. 3 shares its exchange with 2
  // and so keeps its link.
  const { isSaved, failedLinks } = await dispatch(savePortfolio(draft));
  expect([isSaved, failedLinks.map(({ connection }) => connection.name)]).toEqual([true, ['2']]);
  expect(sent).toContain('PATCH /portfolios/p');
  expect(getState().exchangeIntegrations.connections['3']?.portfolioIds).toEqual(['p']);
});

test('a refused change says so and asks for nothing more', async () => {
  const { dispatch, sent, draft } = await prepare('PATCH');
  // Without choices no connection is touched, which leaves the PATCH as the only request.
  const { isSaved } = await dispatch(savePortfolio({ ...draft, enabledConnections: {} }));
  expect(isSaved).toBe(false);
  expect(sent).toEqual(['PATCH /portfolios/p']);
});

test.each([
  ['Savings', 'Savings 2', true],
  ['a name of twenty char', 'a name of twenty chars', false],
  ['a name from the server of 40 characters..', 'a name from the server of 39 characters', true],
])('%j can become %j: %s', (current, next, can) => expect(canRename(current, next)).toBe(can));
