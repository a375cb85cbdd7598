import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { AccessibilityInfo } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import type { AccountState } from '../../../sandbox/people.ts';
import { injectCustomFetch } from '../../core/config/actions.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { stateOf, tokenOf } from '../../core/tovraUser/testing.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { KeyInformationDocument } from '../../kyc/stocks/KeyInformationDocument.tsx';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { types as walletTypes } from '../../wallet/wallets/types.ts';
import { getCoinsAndStonks } from '../coins/actions.ts';
import { SIDES } from '../enums.ts';
import { getMarketSummaries } from '../markets/actions.ts';
import { acceptQuote } from '../quotes/actions.ts';
import { Modal_QuickTradeStack } from './Modal_QuickTradeStack.tsx';
import type { QuickTradePages } from './pages.ts';

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const Stack = () => (
  <PortalProvider>
    <Modal_QuickTradeStack />
  </PortalProvider>
);
const Verification = () => null;
const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;

async function open(side: SIDES = SIDES.BUY, account?: AccountState, assetSymbol = 'BTC') {
  const values = { ...stateOf().firebase.remoteConfigValues, dagRequiredStonksEnabled: 'true' };
  const app = await startWithSandbox({ person: 'kai', changes: { firebase: { remoteConfigValues: values } } });
  if (account) {
    app.sandbox.setAccount('kai@example.com', account);
    await app.dispatch(getLoginStatus());
  }
  // Coins' logos.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await Promise.all([
    app.dispatch(getCoinsAndStonks()),
    app.dispatch(getMarketSummaries()),
    app.dispatch(getBalances()),
  ]);
  await showScreen(
    app,
    'Modal_QuickTradeStack',
    {
      Modal_QuickTradeStack: Stack,
      EuropeanStockFlowStack: Verification,
      MissingDocsStack: Verification,
      Modal_IntlKycStack: Verification,
      KeyInformationDocument,
    },
    { assetSymbol, side },
  );
  await screen.findByText(/^You are/);
  // A quote is read every second. The servers answer in their own time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  banners.length = 0;
  return app;
}
type App = Awaited<ReturnType<typeof open>>;

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const type = (text: string) => {
  for (const key of text) press(key);
};
const knob = () => screen.getByRole('button', { name: /slide to submit/i });
const isOff = (button = knob()) => button.getAttribute('aria-disabled') === 'true';
/** A screen reader's double tap. */
const slide = () => fireEvent.click(knob());

/** The next read of the quote, and the time for its answer. */
const second = () =>
  act(async () => {
    vi.advanceTimersByTime(1000);
    await new Promise((resolve) => setTimeout(resolve, 40));
  });
/** The quote is read until there is a price. */
const priced = (find = knob) =>
  vi.waitFor(() => {
    if (isOff(find())) vi.advanceTimersByTime(1000);
    expect(isOff(find())).toBe(false);
  });
const trades = ({ sandbox }: App) => sandbox.carriedOut('/accept').length;

test.each<[string, BadDay | undefined, { ends: string; trades: number; dialog?: string; banner?: RegExp }]>([
  ['at once', undefined, { ends: 'Buy Sell Complete', trades: 1 }],
  ['late', { kind: 'late', ms: 300 }, { ends: 'Buy Sell Complete', trades: 1 }],
  ['with an answer that gets lost', { kind: 'lose' }, { ends: 'Home', trades: 1, dialog: 'No answer' }],
  ['with a fault of the server', { kind: 'fail', status: 502 }, { ends: 'Home', trades: 0, dialog: 'No answer' }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'Home', trades: 0, dialog: 'No answer' }],
  ['with the end of the session', 'signed out', { ends: 'Buy Sell Entry', trades: 0 }],
  [
    'with a refusal',
    { kind: 'fail', status: 400, body: 'Account does not have enough balances' },
    { ends: 'Buy Sell Entry', trades: 0, banner: /enough balances/ },
  ],
])(
  'an order that ends %s is placed once, whatever is pressed, and the app says what is true',
  async (_, fault, expected) => {
    const app = await open();
    type('50');
    await priced();
    if (fault) spoil(app, '/accept', fault);
    slide();
    slide();
    // Nobody gets away while it runs.
    act(() => mainNavRef.goBack());
    expect(page()).toBe('Buy Sell Entry');
    await vi.waitFor(() => {
      expect(page()).toBe(expected.ends);
      expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
      expect(banners).toEqual(expected.banner ? [expect.stringMatching(expected.banner)] : []);
      expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
    });
    expect(trades(app)).toBe(expected.trades);
    if (expected.ends === 'Buy Sell Complete') {
      // Back leads out, not to the slide.
      act(() => mainNavRef.goBack());
      expect(page()).toBe('Home');
    }
  },
);

test('who is refused an order that has been carried out looks into the wallet, and does not buy again', async () => {
  const app = await open();
  type('50');
  await priced();
  // The phone sends the order twice, and hears only what the second one is told.
  await app.dispatch(acceptQuote({ quoteId: app.sandbox.db.all('quote').at(-1)?.id ?? '' }));
  spoil(app, '/accept', { kind: 'fail', status: 400, body: 'Quote expired' });
  slide();
  await vi.waitFor(() => expect(getAlerts().map(({ title }) => title)).toEqual(['No answer']));
  expect(page()).toBe('Home');
  expect(screen.queryByText('Please try again')).toBeNull();
});

test('what can be sold reads as nothing only once that is known', async () => {
  const app = startApp(() => new Promise(() => undefined), { tovraUser: { tovraAccessToken: tokenOf({}) } });
  const sell = { assetSymbol: 'BTC', side: SIDES.SELL };
  await showScreen(app, 'Modal_QuickTradeStack', { Modal_QuickTradeStack: Stack }, sell);
  await vi.waitFor(() => expect(document.body.textContent).toContain('Max —'));
  act(() => void app.dispatch({ type: walletTypes.GET_BALANCES_SUCCESS, payload: { result: [] } }));
  expect(document.body.textContent).toContain('Max 0');
});

test.each([
  ['buy', undefined, undefined, '/api/markets'],
  ['sell', { side: SIDES.SELL }, undefined, '/wallet/balances'],
  ['buy with', { assetSymbol: 'BTC' }, 'USD', '/wallet/balances'],
  ['sell for', { assetSymbol: 'BTC', side: SIDES.SELL }, 'USD', '/api/markets'],
])(
  'who is to choose what to %s is not told that there is nothing because an answer got lost',
  async (_, params, door, match) => {
    const app = await startWithSandbox({ person: 'kai' });
    vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
    app.sandbox.faults.push({ match, kind: 'fail' });
    await app.dispatch(getCoinsAndStonks());
    await showScreen(app, 'Modal_QuickTradeStack', { Modal_QuickTradeStack: Stack }, params);
    if (door) press(door);
    const retry = await screen.findByRole('button', { name: 'Retry' });
    expect(document.body.textContent).not.toMatch(/Please deposit|No results/);
    app.sandbox.faults.length = 0;
    fireEvent.click(retry);
    await screen.findByText(/^(Solana|Cardano)$/);
  },
);

test('a price goes at once with the coin or the amount that it was asked for', async () => {
  const app = await open();
  // The answer for "5" comes after that for "50".
  spoil(app, 'POST /com/api/otc/quotes', { kind: 'late', ms: 100, times: 1 });
  type('50');
  await priced();
  type('.');
  expect(isOff()).toBe(false);
  type('5');
  expect(isOff()).toBe(true);
  await priced();

  // Nobody has typed 50.5 SOL.
  press('USD');
  fireEvent.click(await screen.findByText('Solana'));
  await vi.waitFor(() => expect(page()).toBe('Buy Sell Entry'));
  expect(screen.getByRole('button', { name: 'with 0 SOL' })).toBeTruthy();
  expect(isOff()).toBe(true);
  press('Use max');
  // What a price brings is not known before it has come.
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await priced();
  slide();
  await vi.waitFor(() => expect(page()).toBe('Buy Sell Complete'));
  const accepted = app.sandbox.db.all('quote').filter((quote) => quote.accepted);
  expect(accepted).toMatchObject([{ from: 'SOL', to: 'BTC', given: { size: 14 } }]);
});

test('what is agreed to, and what is there to sell, is written out in full', async () => {
  const app = await open(SIDES.SELL);
  app.sandbox.setPrice('btc', 123_456.78);
  const hold = (size: number) => {
    const result = [{ coin: 'BTC', total: size, availableWithoutBorrow: size }];
    act(() => void app.dispatch({ type: walletTypes.GET_BALANCES_SUCCESS, payload: { result } }));
  };
  hold(1.23456789);
  expect(screen.getByText('Max 1.23456789 BTC')).toBeTruthy();
  hold(0.1 + 0.2);
  press('Use max');
  expect(screen.getByRole('button', { name: 'You are selling 0.3 BTC' })).toBeTruthy();
  await priced();
  expect(screen.getByText(/^\$123,\d{3}\.\d\d$/)).toBeTruthy();
});

test('who listens hears how much there is at most, and that the order is filled', async () => {
  const said = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await open();
  type('99999');
  expect(screen.getByRole('alert').textContent).toMatch(/^Max: \$[\d,]+\.\d\d$/);
  press('Use max');
  expect(screen.queryByRole('alert')).toBeNull();
  await priced();
  slide();
  await vi.waitFor(() => expect(said).toHaveBeenLastCalledWith('Order filled!'));
});

test('a price that has run out, or cannot be had, is asked for again', async () => {
  const app = await open();
  type('50');
  await priced();
  app.sandbox.forward(31_000);
  await second();
  await screen.findByText('Quote expired');

  // Who slides all the same is told, and gets a new one.
  slide();
  fireEvent.click(await vi.waitFor(() => screen.getByText(/^ok$/i)));
  expect(screen.queryByText('Quote expired')).toBeNull();
  await priced();

  spoil(app, 'POST /com/api/otc/quotes', { kind: 'fail', times: 1 });
  type('0');
  await screen.findByText(/An error oc/);
  expect(isOff()).toBe(true);
  press('Refresh');
  await priced();
  expect(screen.queryByText(/An error oc/)).toBeNull();
  expect(trades(app)).toBe(0);
});

/** Changes answers on their way, of calls that contain `match`. */
const alter = (app: App, match: string, change: (answer: Response) => Response | Promise<Response>) =>
  app.dispatch(
    injectCustomFetch(async (address, options) => {
      const answer = await app.network(address, options);
      return `${options.method} ${address}`.includes(match) ? change(answer) : answer;
    }),
  );

test.each(['POST', 'GET'])('after an empty answer to %s, one can ask for the price again', async (method) => {
  const app = await open();
  let isFirst = true;
  alter(app, method, (answer) => {
    const given = isFirst ? new Response() : answer;
    isFirst = false;
    return given;
  });
  type('9');
  await vi.waitFor(() => {
    vi.advanceTimersByTime(1000);
    press('Refresh');
  });
  await priced();
});

test('amounts that the exchange writes as texts are amounts', async () => {
  const app = await open(SIDES.SELL);
  const asText = (_: string, value: unknown) => (typeof value === 'number' ? String(value) : value);
  alter(app, 'GET', async (answer) => new Response(JSON.stringify(await answer.json(), asText), answer));
  await act(() => app.dispatch(getBalances()));
  press('Use max');
  await priced();
  expect(screen.getByRole('button', { name: /^for \d+\.\d\d? USD$/ })).toBeTruthy();
  expect(document.body.textContent).toMatch(/Max 0\.\d+ BTC.*1 BTC = \$\d/);
  slide();
  await vi.waitFor(() => expect(trades(app)).toBe(1));
});

test('without a network the price stays, nothing is sent, and the user hears of it once', async () => {
  const app = await open();
  type('50');
  await priced();
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  spoil(app, 'GET /com/api/otc/quotes', { kind: 'fail' });
  for (const _ of [1, 2, 3]) {
    await second();
    for (const alert of getAlerts()) act(() => closeAlert(alert, alert.buttons[0]));
  }
  await vi.waitFor(() => expect(banners).toHaveLength(1));
  expect(getAlerts()).toEqual([]);

  slide();
  await vi.waitFor(() => expect(getAlerts()).toHaveLength(1));
  expect(page()).toBe('Buy Sell Entry');
  expect(trades(app)).toBe(0);

  online.mockReturnValue(true);
  app.sandbox.faults.length = 0;
  slide();
  await vi.waitFor(() => expect(trades(app)).toBe(1));
});

test('a European who sells for a stock is led to the verification once, and finds the old coin again', async () => {
  await open(SIDES.SELL, { user: { jurisdiction: 'DEU' } });
  const sellForStock = async () => {
    press('USD');
    fireEvent.click(await screen.findByText('Acme Corporation'));
    await vi.waitFor(() => expect(page()).toMatch(/EuropeanStockFlow|MissingDocs/));
  };
  await sellForStock();
  act(() => mainNavRef.goBack());
  await second();
  expect(page()).toBe('Buy Sell Entry');
  await sellForStock();
});

test('a European whose sale begins with a stock is led to the verification', async () => {
  await open(SIDES.SELL, { user: { jurisdiction: 'DEU' } }, 'ACME');
  await vi.waitFor(() => expect(page()).toMatch(/EuropeanStockFlow|MissingDocs/));
});

test('a stock is sold to nobody who lacks the identity check, or has not read its document', async () => {
  const swiss = (kycLevel: number) => ({ data: { country: 'CH' }, user: { jurisdiction: 'CHE', kycLevel } });
  const app = await open(SIDES.BUY, swiss(1), 'ACME');
  const isLedTo = (name: string) => vi.waitFor(() => expect(page()).toBe(name));
  const back = () => act(() => mainNavRef.goBack());
  await isLedTo('Modal_IntlKycStack');
  back();
  type('50');
  await priced();
  slide();
  await isLedTo('Modal_IntlKycStack');

  app.sandbox.setAccount('kai@example.com', swiss(2));
  await act(() => app.dispatch(getLoginStatus()));
  back();
  await isLedTo('KeyInformationDocument');
  back();
  await priced();
  slide();
  await isLedTo('KeyInformationDocument');
  expect(trades(app)).toBe(0);
  press('I Understand');
  await isLedTo('Buy Sell Entry');
  await priced();
  slide();
  await vi.waitFor(() => expect(trades(app)).toBe(1));
});

test('a stock can be sold without any of that', async () => {
  const account = { data: { country: 'CH' }, user: { jurisdiction: 'CHE', kycLevel: 1 }, balances: { ACME: 9 } };
  const app = await open(SIDES.SELL, account, 'ACME');
  type('5');
  await priced();
  slide();
  await vi.waitFor(() => expect(trades(app)).toBe(1));
});

test('a trade that is to be repeated makes one order and one plan', async () => {
  const app = await open();
  const go = (name: keyof QuickTradePages) =>
    act(async () =>
      mainNavRef.dispatch({
        ...CommonActions.navigate(name),
        target: mainNavRef.getRootState()?.routes.at(-1)?.state?.key,
      }),
    );
  type('50');
  await go('Select Frequency Screen');
  fireEvent.click(await screen.findByText('Weekly'));
  await go('Buy Sell Review');
  const slides = () => screen.getAllByRole('button', { name: /slide to submit/i }).at(-1) as HTMLElement;
  await priced(slides);
  fireEvent.click(slides());
  fireEvent.click(slides());
  await vi.waitFor(() =>
    expect(app.sandbox.db.all('plan')).toMatchObject([{ coin: 'USD', size: 50, period: 604_800 }]),
  );
  expect(trades(app)).toBe(1);
  expect(page()).toBe('Buy Sell Complete');
});

test('what somebody was about to buy is not offered to whoever signs in next', async () => {
  const app = await open();
  type('25');
  act(() => void app.dispatch({ type: 'auth/AUTH_LOGOUT_SUCCESS' }));
  await vi.waitFor(() => expect(page()).toBe('Home'));
});
