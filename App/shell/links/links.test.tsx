/*
 * Delivers links to a mounted copy of the app and checks two results: which route ends on top and
 * which requests reach a sandbox server. `follow` is the usual way through: it resets the
 * navigator and the list of sent requests, delivers its links in one go, waits until no request is
 * underway and returns what it finds. The stubbed `fetch` feeds that list and the counter that the
 * waiting relies on. Sandbox, store and app are shared, so order counts: tests above the sign-in
 * run signed out, later ones signed in, and the withdrawal password of the last test stays set.
 */
import { request } from 'node:http';
import { text } from 'node:stream/consumers';
import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type Running, start } from '../../../sandbox/app.ts';
import { sendCode } from '../../../sandbox/mail.ts';
import { environment } from '../../core/environment.ts';
import { store } from '../../core/store/store.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { getAlerts } from '../../device/alert.web.ts';
import { deliverLink } from '../../device/links.web.ts';
import { setWithdrawalPassword } from '../../settings/actions.ts';
import { getSupportVerificationCode, updatePostSupportAuthIntent } from '../../settings/support/actions.ts';
import { selectPostSupportAuthIntent } from '../../settings/support/selectors.ts';
import { types as supportTypes } from '../../settings/support/types.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { signIn } from '../development/signIn.ts';
import { appLock } from '../open/appLock.ts';
import { appEvents } from '../open/events.ts';
import { generateCryptoWithdrawDeeplink } from '../open/linkFormats.ts';
import { mainNav, mainNavRef, resetNavigator } from '../open/mainNav.ts';
import { type RootRouteName, rootRouteNames } from '../open/routes.ts';
import { useLinkedState } from './useLinkedState.ts';
import { useLinking } from './useLinking.ts';
import { openWaitingRoutes } from './whenNavigatorReady.ts';

const { dotComUrl, tovraComUrl, tovraUsUrl } = environment;

/** Every route of the app without its screen: only where a link leads is looked at. */
function Routes({ children }: { children: React.ReactNode }) {
  // StackRouter keeps a real stack of routes while no screen is rendered. A target inside a nested
  // navigator therefore stays readable as `screen` and `params` of its root route.
  const { NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return <NavigationContent>{null}</NavigationContent>;
}
const Stack = createNavigatorFactory(Routes)();
/**
 * React Navigation throws for a Screen that has neither a component nor children, so each route
 * gets this one although it is not rendered.
 */
const Nothing = () => null;

function App() {
  const initialState = useLinkedState(useLinking());
  // The container reads `initialState` only when it mounts, so it must not mount before there is
  // one.
  if (!initialState) return null;
  // The ref is the app's own: the actions behind the links navigate through it, and the tests read
  // the resulting stack from it.
  return (
    <NavigationContainer ref={mainNavRef} initialState={initialState} onReady={openWaitingRoutes}>
      <Stack.Navigator>
        {rootRouteNames.map((name) => (
          <Stack.Screen key={name} name={name} component={Nothing} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

let sandbox: Running;
/**
 * One text per request, such as "PUT /api/x {...}". `follow` puts a new array here instead of
 * emptying the old one, so results it has returned earlier stay as they were.
 */
let sent: string[] = [];
/** How many answers still get lost on their way. */
let lost = 0;

// The order matters: the stub needs the sandbox's address, and it must be in place before the app
// renders and may send its first request. The tests wait for the navigator, as they reset it and
// read its state at once.
beforeAll(async () => {
  sandbox = await start();
  vi.stubGlobal('open', vi.fn());
  // The tests' own browser refuses to talk to another address than its page's.
  vi.stubGlobal('fetch', (address: string, { method = 'GET', headers, body }: RequestInit = {}) => {
    // The host is thrown away and only path and search go on, so a request meant for any of the
    // app's servers ends at the sandbox.
    const { pathname, search } = new URL(address, location.href);
    // The first segment is cut off: "/x/api/v1/device" becomes "/api/v1/device".
    const asked = `${method} ${pathname.replace(/^\/\w+/, '')}`;
    // Noted before there is an answer, so a request whose answer gets lost counts too. The PUT for
    // the device is left out, since it would break the cases that expect an empty list.
    if (method !== 'GET' && asked !== 'PUT /api/v1/device') sent.push(`${asked} ${body ?? ''}`.trim());
    // Taken back in `finally`, after success and failure alike. Otherwise one failed request would
    // keep `pause` waiting forever.
    underway++;
    return new Promise<Response>((resolve, reject) => {
      const call = request(`${sandbox.url}${pathname}${search}`, {
        method,
        headers: headers as Record<string, string>,
      });
      call.on('response', async (answer) => {
        // The sandbox has already dealt with the request when its answer is dropped, which is the
        // case a retry must cope with. A TypeError is what `fetch` rejects with when the network
        // fails. The counter runs below zero with later requests, so a test has to assign `lost`,
        // not add to it.
        if (method !== 'GET' && lost-- > 0) reject(new TypeError('Network request failed'));
        else resolve(new Response(await text(answer), { status: answer.statusCode }));
      });
      call.on('error', reject);
      call.end(body);
    }).finally(() => underway--);
  });
  render(
    <Provider store={store}>
      <App />
    </Provider>,
  );
  await vi.waitFor(() => expect(mainNavRef.isReady()).toBe(true));
});
afterAll(async () => {
  vi.unstubAllGlobals();
  await sandbox.close();
});

/** As it stands in the mail that mara would have got. */
const mailed = (purpose: 'confirm' | 'deposit' = 'confirm') =>
  sendCode(sandbox, { to: 'mara@example.com', purpose }, 'Confirm it is you');

/**
 * Requests without an answer or an error so far.
 */
let underway = 0;
/** Until the servers have been left alone for a moment, however busy this machine is. */
async function pause() {
  // Ends after six waits of 10 ms in a row with nothing underway; a request seen after the fourth
  // sets the count back to 0. A timer in the app that takes longer than these 60 ms is not waited
  // for.
  for (let quiet = 0; quiet < 6; quiet = underway ? 0 : quiet + 1)
    await new Promise((resolve) => setTimeout(resolve, 10));
}

/** Where the links led, and what they had the servers do. */
async function follow(...links: string[]) {
  // The reset has an `act` of its own, so whatever it sets off is flushed before the list starts
  // anew. The links then arrive in the same tick, the second while the first is still at work.
  await act(async () => resetNavigator());
  sent = [];
  await act(async () => {
    for (const link of links) deliverLink(link);
    await pause();
  });
  // The last route of the root stack is the one on top. What lies beneath is not reported, so
  // tests that care about it read the root state themselves.
  const route = mainNavRef.getRootState()?.routes.at(-1);
  return { opens: route?.name, params: route?.params, sent };
}

/**
 * Compared with `toMatchObject`: a field that is left out is not checked, whereas `sent: []`
 * demands that nothing was sent.
 */
interface Outcome {
  opens: RootRouteName;
  params?: object;
  sent?: unknown[];
}
/**
 * `follow` starts at Home, so Home on top with an empty list means that the link has opened no
 * page and changed nothing on the servers.
 */
const nothing: Outcome = { opens: 'Home', sent: [] };

test.each<[link: string, expected: Outcome]>([
  ['vellarin://coin/btc', { opens: 'CoinView', params: { coinId: 'btc' } }],
  ['TOVRA://coin/btc', { opens: 'CoinView', params: { coinId: 'btc' } }],
  [`${dotComUrl}/coin/BTC`, { opens: 'CoinView', params: { coinSymbol: 'BTC' } }],
  [`${tovraComUrl}/team/acme/signals/7`, { opens: 'Single Signal View', params: { signalId: '7' } }],
  [`${tovraUsUrl}/nfts/collection/apes/me`, { opens: 'NftStack' }],
  [
    'tovra://nfts/collection/Night%20%2F%20Day/me',
    { opens: 'NftStack', params: { params: { collection: 'Night / Day', issuer: 'me' } } },
  ],
  [
    `${dotComUrl}/user/password-reset?token=t&remove=LoginStack`,
    { opens: 'ResetPasswordStack', params: { token: 't' } },
  ],
  // For those who are signed in
  ['tovra://cards/activate', nothing],
  ['tovra://promo?code=welcome', nothing],
  ['solana:abc?amount=1', nothing],
  ['tovra://wallet//B.C/withdraw?destinationAddress=a', nothing],
  ['tovra:///tovra//card', nothing],
  // Malformed
  ['vellarin://', nothing],
  ['vellarin://%zz?%E0%A4%A=1&&=', nothing],
  ['vellarin://coin/%E0%A4%A', { opens: 'CoinView' }],
  ['vellarin://coin/constructor', nothing],
  ['vellarin://coin/..', nothing],
  // Not ours
  [`https://evil.example/www/trading/withdraw_crypto?address=a&code=1&coin=BTC`, nothing],
  [`${dotComUrl}.evil.example/user/login?code=1`, nothing],
])('signed out, %s leads to the right place', async (link, expected) => {
  // These cases need a signed-out store. There `needsLogin` stops the link to the cards, and
  // `promo` stops at its own check after keeping the code for later.
  expect(await follow(link)).toMatchObject(expected);
});

test('the link to an answer of the support desk first asks who is signed out for an address', async () => {
  // `deskNeedsAddress` stores the wish to read and opens the page that proves an address.
  // `support` picks the wish up again once the mailed link has come.
  expect(await follow(`${dotComUrl}/support/tickets/7`)).toMatchObject({ opens: 'SupportAuthenticationStack' });
  expect(selectPostSupportAuthIntent(store.getState())).toEqual({ type: 'READ' });
});

/**
 * Matches any method, then the path, then the given piece of the body anywhere behind it. Both
 * texts go into the pattern unescaped, so they must hold no character with a meaning there.
 */
const asked = (path: string, body = '') => expect.stringMatching(new RegExp(`^\\w+ ${path} ?.*${body}`));

test('signed in, each link leads to the right place and acts once', async () => {
  await act(async () => {
    expect(await store.dispatch(signIn('mara'))).toBe(true);
  });
  // Built inside the test and not as a `test.each` table: such a table is evaluated while the
  // tests are collected, before `beforeAll` has started the sandbox that `mailed` needs.
  const cases: [link: string, expected: Outcome][] = [
    ['tovra://cards/activate', { opens: 'VerarovoRirozEdazEvora' }],
    ['tovra://promo?code=welcome', { opens: 'PromoCodeEntry', params: { code: 'welcome' } }],
    [`${dotComUrl}/trading/kyc`, { opens: 'Modal_IntlKycStack' }],
    [`${dotComUrl}/trading/fund_account`, { opens: 'Home', params: { screen: 'InvestTab' }, sent: [] }],
    [
      `${dotComUrl}/trading/withdraw_crypto?address=a&coin=XRP&code=123456&size=5&tag=M%26T%20%235&savedAddressId=`,
      { opens: 'Home', sent: [asked('/api/wallet/withdrawals', '"tag":"M&T #5"')] },
    ],
    [
      `${dotComUrl}/trading/add_address?address=a&addressName=M%26T&coin=BTC&code=123456&wallet=x`,
      { opens: 'Home', sent: [asked('/api/wallet/saved_addresses', '"addressName":"M&T"')] },
    ],
    [
      `${dotComUrl}/user/confirm_deposit?code=${mailed('deposit')}`,
      { opens: 'DepositConfirmationSuccess', sent: [asked('/api/wallet/approve_circle_deposit')] },
    ],
    [
      `${dotComUrl}/user/change_mfa?code=1`,
      { opens: 'Modal_SettingsStack', sent: [asked('/api/mfa/generate_totp_seed')] },
    ],
    [
      `${dotComUrl}/user/confirm-email?token=wrong&deeplink=tovra%3A%2F%2Fregister`,
      { opens: 'Home', sent: [asked('/api/v1/users/self/confirm-email')] },
    ],
  ];
  for (const [link, expected] of cases) expect(await follow(link), link).toMatchObject(expected);
});

test('a notification about the identity check does not cover a withdrawal that was begun meanwhile', async () => {
  // The `kyc` action notes the user's place, asks for the login status and opens its page only if
  // the place is still the same. The late answer leaves time for the navigation below, which
  // changes the place from "Home" to the key of the withdrawal's route.
  sandbox.faults.push({ match: '/api/login_status', kind: 'late', ms: 100, times: 1 });
  await act(async () => {
    resetNavigator();
    deliverLink('tovra://kyc');
    mainNav.navigate('WithdrawCryptoStack', {});
    await pause();
  });
  expect(mainNavRef.getCurrentRoute()?.name).toBe('WithdrawCryptoStack');
});

test.each([
  'change_mfa',
  'confirm_deposit?code=',
  'enable_whitelist',
  'withdraw_crypto?address=a&coin=XRP&size=5',
  'withdraw_crypto?coin=XRP&code=123456&size=5',
  'withdraw_crypto?address=a&coin=XRP&code=123456&size=-5',
  'withdraw_crypto?address=a&coin=XRP&code=123456&size=Infinity',
  'withdraw_crypto?coin=SOL&code=123456&nftId=7&savedAddressId=9',
  'withdraw_fiat_ach?achAccountId=&coin=JPY&code=123456&size=5',
  'withdraw_fiat_wire?coin=USD&code=123456&size=5&instructions=%7B%7D',
  'withdraw_crypto?address=a&coin=XRP&code=123456&size=5&address=thief',
  'withdraw_crypto?address=a&coin=XRP&code=123456&size=5%26size=50',
])('%s lacks what it needs or says it twice, and sends nothing', async (link) => {
  // The user is signed in here, so it is the content of the links that stops them. A size of -5 is
  // not above 0, Infinity is not finite, "{}" names no bank account, and an NFT needs an address
  // even when a saved one is given.
  expect(await follow(`tovra://${link}`)).toMatchObject(nothing);
  expect(await follow(`${dotComUrl}/trading/${link}`)).toMatchObject({ sent: [] });
});

test('the mailed link sends what was reviewed, whatever a stranger has written into the network', async () => {
  // Encoded twice: one decoding leaves a text without a bare "&", while one too many would split
  // it into a second size and address, an NFT and a tag.
  const hidden = encodeURIComponent(encodeURIComponent('sol&size=2.5&address=thief&nftId=1003&tag=1'));
  const opened = await follow(`tovra://wallet/SOL/withdraw?destinationAddress=friend&size=0.001&method=${hidden}`);
  const { method } = opened.params as { method: string };
  expect(method).toContain('thief');
  const link = generateCryptoWithdrawDeeplink({ address: 'friend', coin: 'SOL', size: 0.001, method });
  const [withdrawal = ''] = (await follow(link.replace('@code@', '123456'))).sent;
  expect(JSON.parse(withdrawal.replace(/^[^{]*/, ''))).toEqual({
    address: 'friend',
    coin: 'SOL',
    code: '123456',
    method,
    size: '0.001',
  });
});

test('a pay link fills in the payment, and nothing that only the app may say', async () => {
  // `toEqual` also fails on additional params. `extAuth` must not come through, as
  // `withdrawCrypto` uses it to hand a mailed code to the page, and the coin follows from the
  // scheme, whatever `assetSymbol` says.
  expect((await follow('solana:abc?amount=1.5&tag=7&extAuth=1&assetSymbol=BTC')).params).toEqual({
    assetSymbol: 'SOL',
    destinationAddress: 'abc',
    size: '1.5',
    tag: '7',
    payment: 'true',
  });
  for (const path of ['wallet/BTC/withdraw', '/wallet//BTC/withdraw']) {
    const own = await follow(`tovra://${path}?destinationAddress=a&extAuth=1&savedAddressId=9`);
    expect(own.params).toEqual({ assetSymbol: 'BTC', destinationAddress: 'a' });
  }
  // The amount is left out here, while the 1.5 above is kept: "1.234" reads as more than a
  // thousand where a point groups the digits.
  expect((await follow('tovra://wallet/BTC/withdraw?size=1.234')).params).toEqual({ assetSymbol: 'BTC' });
});

test('a link opens a stack at its beginning', async () => {
  // React Navigation takes `screen` and `params` among a route's params as the page to open inside
  // it. Both must be gone, while a harmless extra such as `utm_medium` may stay.
  const { opens, params } = await follow('vellarin://add_coin?screen=SelectionSheet&params=x&utm_medium=mail');
  expect([opens, params]).toEqual(['Modal_AddCoinStack', { utm_medium: 'mail' }]);
});

test('a link tells the support desk nothing that its user does not see', async () => {
  const { opens, params } = await follow('tovra://support/new?title=Help&errorInfo=Please%20change%20my%20address');
  expect([opens, params]).toEqual(['NewSupportTicketStack', { title: 'Help' }]);
});

test.each([
  ['support/tickets/1?disableDismiss=true', { id: '1' }],
  ['register/signin?preventDismissal=true', undefined],
  ['update_email?attribution=authMigration', {}],
  ['update_email?attribution=constructor', {}],
  ['update_email?attribution=invest', { attribution: 'invest' }],
])('%s opens a page that can be left', async (link, params) => {
  const opened = (await follow(`vellarin://${link}`)).params as { screen?: string; params?: object };
  // Some links lead to a page within a stack, whose params lie one level deeper; others hand
  // theirs to the stack itself. "constructor" is tried because plain objects inherit a property of
  // that name, so a careless lookup would find it.
  expect(opened.screen ? opened.params : opened).toEqual(params);
});

test.each(['constructor', '..'])(
  'a link does not choose "%s" for the portfolio, now and at later starts',
  async (id) => {
    const chosen = () => selectSelectedPortfolioId(store.getState());
    const before = chosen();
    expect(await follow(`vellarin://coin/btc?portfolioId=${id}`)).toMatchObject({ opens: 'CoinView' });
    expect(chosen()).toBe(before);
  },
);

test.each([
  ['withdrawal', () => `trading/withdraw_crypto?address=d&coin=BTC&code=${mailed()}&size=0.01`],
  ['deposit', () => `user/confirm_deposit?code=${mailed('deposit')}`],
])('a %s without an answer is tried once more, and not called a failure', async (money, path) => {
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  // Covers both tries. The first answer is dropped (2 to 1), the second as well (1 to 0), so two
  // requests are noted and the outcome stays unknown. That calls for an alert to look in the
  // wallet, not for a banner about a failure.
  lost = 2;
  expect((await follow(`${dotComUrl}/${path()}`)).sent).toHaveLength(2);
  stop();
  expect(told).not.toHaveBeenCalled();
  expect(getAlerts().at(-1)?.message).toContain(`your ${money}. Look in your wallet`);
});

test('a bank account that a mailed link has saved is called saved', async () => {
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  // An address that begins with a brace is read as a record, as bank accounts are. The link's
  // `remove=x` names no wire flow, so it closes nothing.
  const address = encodeURIComponent('{"bank-account-number":"77"}');
  await follow(
    `${dotComUrl}/trading/add_address?address=${address}&addressName=Pier&code=${mailed()}&coin=EUR&remove=x`,
  );
  stop();
  // Compares the complete list of calls, so a second banner of any kind fails the test too.
  expect(told.mock.calls).toEqual([[expect.objectContaining({ message: 'Address added successfully' })]]);
});

test('a tab that loads late still hears the link that asks for money, and once', async () => {
  await follow('tovra://invest/fundAccount');
  // The deposit is offered every 200 ms until somebody listens. The try at 200 ms finds nobody,
  // the listener comes after more than 300, and the try at about 400 reaches it. The 600 ms that
  // follow would show a repeated offer.
  await new Promise((resolve) => setTimeout(resolve, 300));
  const offer = vi.fn();
  const stop = appEvents.on('showDepositFundsModal', offer);
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(offer).toHaveBeenCalledTimes(1);
  stop();
});

test('a tap that the phone reports twice acts once', async () => {
  const link = `${dotComUrl}/trading/withdraw_crypto?address=b&coin=BTC&code=${mailed()}&size=0.01`;
  expect((await follow(link, link)).sent).toHaveLength(1);
});

test('whoever taps a mailed link again while it is still at work is not told that its code is wrong', async () => {
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  const link = `${dotComUrl}/trading/withdraw_crypto?address=e&coin=BTC&code=${mailed()}&size=0.01`;
  // Another link lies between the two taps, so the second is no immediate repeat. `codesAtWork`
  // still holds the code then, and `decide` gives up without a word instead of letting the
  // exchange refuse a used code.
  expect((await follow(link, 'vellarin://coin/eth', link)).sent).toHaveLength(1);
  stop();
  expect(told).not.toHaveBeenCalledWith(expect.objectContaining({ message: expect.stringMatching(/code/) }));
});

test('a link waits for the unlock, and acts once then', async () => {
  appLock.lock();
  const link = `${dotComUrl}/trading/withdraw_crypto?address=c&coin=BTC&code=${mailed()}&size=0.01`;
  // Nothing may happen while the app is locked. `sent` is not reset afterwards, so the single
  // request counted below was made after the unlock, and the link delivered last decides the page.
  expect(await follow(link, 'vellarin://coin/eth')).toMatchObject(nothing);
  await act(async () => {
    appLock.unlock();
    await pause();
  });
  expect(sent).toHaveLength(1);
  expect(mainNavRef.getCurrentRoute()).toMatchObject({ name: 'CoinView', params: { coinId: 'eth' } });
});

test('a payment that has ended at the bank leaves nothing beneath its result that leads to it again', async () => {
  await act(async () => {
    resetNavigator();
    mainNav.navigate('PaySafeRealTimeDepositStack');
    mainNav.navigate('Modal_NuveiDepositStack', { assetSymbol: 'EUR' });
  });
  await act(async () => {
    deliverLink(`${dotComUrl}/nuvei-pending`);
    await pause();
  });
  // The whole stack is compared, since the point is what lies beneath. `openBankingResult` closes
  // both payment flows before the link opens a new instance that shows the result.
  const routes = mainNavRef.getRootState()?.routes.map(({ name, params }) => [name, params]);
  expect(routes).toEqual([
    ['Home', undefined],
    ['Modal_NuveiDepositStack', expect.objectContaining({ screen: 'NuveiPending' })],
  ]);
});

test.each(['LoginStack', 'RegistrationStack'] as const)('the link that signs in closes the %s', async (name) => {
  await act(async () => {
    resetNavigator();
    mainNav.navigate(name);
    // `login` closes the LoginStack because `remove` names it, and the RegistrationStack in any
    // case, so one link serves both.
    deliverLink(`${dotComUrl}/user/login?code=${mailed()}&remove=LoginStack`);
    await pause();
  });
  expect(mainNavRef.getRootState()?.routes.map((route) => route.name)).toEqual(['Home']);
});

test.each([
  ['register', 'ForceRotatePasswordStack', 'RegistrationStack'],
  ['register', 'NewEmailStack', 'RegistrationStack'],
  ['reset_password', 'IntlUSDWireWithdrawStack', 'ResetPasswordStack'],
] as const)('a link to "%s" does not close the %s', async (path, open, opened) => {
  await act(async () => {
    resetNavigator();
    mainNav.navigate<RootRouteName>(open);
    // For these paths `remove` is honoured for the LoginStack alone. Any other name closes
    // nothing, and the open page stays beneath the new one.
    deliverLink(`tovra://${path}?remove=${open}`);
    await pause();
  });
  expect(mainNavRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', open, opened]);
});

test.each([
  ['never', null],
  ['days ago', Date.now() - 100_000_000],
])('a support link that this phone has asked for %s proves nothing', async (_when, askedAt) => {
  // Puts the time of asking into the store without sending a request; 100,000,000 ms are nearly 28
  // hours. The code below is a real one, so what stops both links is that this phone is not
  // waiting for it.
  store.dispatch({ type: supportTypes.GET_SUPPORT_VERIFICATION_CODE_REQUEST, meta: { askedAt } });
  const code = sendCode(sandbox, { to: 'otto@example.com', purpose: 'support' }, 'Contact support');
  expect(await follow(`${dotComUrl}/support/verification?authCode=${code}`)).toMatchObject(nothing);
  expect(await follow(`tovra://support-codes?code=${code}`)).toMatchObject(nothing);
});

test('whoever proves an address by the mailed link goes on with what was wanted', async () => {
  const ticket = { title: 'KYC', category: 'IDENTITY_VERIFICATION' };
  const email = 'mara@example.com';
  await act(async () => {
    resetNavigator();
    store.dispatch(updatePostSupportAuthIntent({ type: 'CREATE', ...ticket }));
    mainNav.navigate('SupportAuthenticationStack');
    // Must come before the link: without a recent request of its own the phone ignores the code.
    // The stored intent then decides what follows, and its `type` is cut off, which leaves title
    // and category as the page's params.
    await store.dispatch(getSupportVerificationCode({ captcha: {}, email, region: 'TOVRA_COM' }));
    const authCode = await sandbox.codeFor(email);
    deliverLink(`${dotComUrl}/support/verification?authCode=${authCode}&remove=SupportAuthenticationStack`);
    await pause();
  });
  const routes = mainNavRef.getRootState()?.routes.map(({ name, params }) => [name, params]);
  expect(routes).toEqual([
    ['Home', undefined],
    ['NewSupportTicketStack', ticket],
  ]);
});

test('a withdrawal password is asked for before a mailed link moves money', async () => {
  await act(async () => {
    await store.dispatch(setWithdrawalPassword({ newPassword: 'Secret-1' }));
    // The actions read from the store whether there is a password, so the status is fetched again
    // after setting it.
    await store.dispatch(getLoginStatus());
  });
  const link = `${dotComUrl}/trading/withdraw_crypto?address=a&coin=XRP&code=123456&size=5&tag=7`;
  // With a password the link sends nothing. It opens the withdrawal with its fields filled in and
  // passes the code on as `extAuth`.
  expect(await follow(link)).toMatchObject({
    opens: 'WithdrawCryptoStack',
    params: { assetSymbol: 'XRP', destinationAddress: 'a', extAuth: '123456', size: '5', tag: '7' },
    sent: [],
  });

  // Beneath the page for the password, nothing waits for the mail any more.
  await act(async () => {
    // No reset here, so the withdrawal opened above stays in the stack. The wire page goes because
    // `remove` names one of the wire flows, and it is dropped before the page for the address
    // opens.
    mainNav.navigate('IntlUSDWireWithdrawStack', { toWhitelist: true });
    deliverLink(
      `${dotComUrl}/trading/add_address?address=a&addressName=Bank&coin=USD&code=123456&remove=IntlUSDWireWithdrawStack`,
    );
    await pause();
  });
  expect(mainNavRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    'Home',
    'WithdrawCryptoStack',
    'AddWithdrawalAddressStack',
  ]);
});
