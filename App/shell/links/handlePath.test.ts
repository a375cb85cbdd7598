/*
 * Follows links through handlePath in apps with different sessions, and checks where they lead,
 * what they send and what the user is told. Most tests run against the sandbox, whose accounts can
 * be changed behind the app's back; the last two need only fixed answers and a prepared store. As
 * handlePath does not wait for its requests, results are polled from the store or collected by
 * listeners.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { sendCode } from '../../../sandbox/mail.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { answer, startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { doGoogleLogin, takeUpTovraToken } from '../../core/tovraUser/actions.ts';
import { selectTovraAccessToken } from '../../core/tovraUser/selectors.ts';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { deviceTypes } from '../../core/tovraUser/types.ts';
import { onUrl } from '../../device/links';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { handlePath } from './handlePath.ts';

test('a payment link needs the exchange alone, and says so', async () => {
  const app = await startWithSandbox();
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  // The link names coin, address and amount, so that a session is all that is missing.
  const link = 'wallet/SOL/withdraw?destinationAddress=shop&size=1&payment=true';
  // Nobody is signed in yet: the link leads nowhere, and an error banner tells why.
  expect(handlePath(link, app)).toBeUndefined();
  stop();
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ iconName: 'Error' }));

  // Who comes with Google has no tracker account.
  const { payload } = await app.dispatch(doGoogleLogin('mara@example.com', 'TOVRA_COM'));
  await app.dispatch(takeUpTovraToken((payload as { result: { token: string } }).result.token));
  // Makes sure that the link below works with an exchange session and no tracker account.
  expect(selectAccessTokenUser(app.getState())).toBeFalsy();
  expect(handlePath(link, app)?.routes.at(-1)).toMatchObject({ name: 'WithdrawCryptoStack' });
});

test.each([
  ['submitted', 'verificationInProgress'],
  ['action_needed', 'kycActionNeeded'],
] as const)('a link begins no identity check anew while one is "%s"', async (kycApplicationStatus, dialog) => {
  const app = await startWithSandbox({ person: 'mara' });
  // The phone has heard nothing of it yet.
  app.sandbox.setAccount('mara@example.com', { user: { kycLevel: 0, kycApplicationStatus } });
  handlePath('kyc', app);
  // The dialog for the status on the server shows that the app asked there first, as its own store
  // did not know of the application.
  await vi.waitFor(() => expect(app.getState().globalDialogs[dialog]).toBe(true));
});

/**
 * Encoded, so that the braces and quotes of the JSON travel as a single value of the link.
 */
const address = encodeURIComponent('{"bank-account-number":"77"}');
// Each row holds the purpose of the code, the link up to that code, the request that is doubled
// and the sign of success. One success arrives as a url, the other as a banner.
test.each([
  ['deposit', 'confirm_deposit?', 'approve_circle_deposit', 'tovra://confirm_deposit_success'],
  [
    'confirm',
    `add_address?address=${address}&addressName=Pier&coin=EUR&`,
    'saved_addresses',
    'Address added successfully',
  ],
] as const)(
  'a %s code is not called wrong because the network sends it twice',
  async (purpose, link, path, success) => {
    const app = await startWithSandbox({ person: 'mara' });
    // Both listeners write into one list, so a message too many shows up wherever it comes from.
    const told: string[] = [];
    onTestFinished(onUrl((url) => told.push(url)));
    onTestFinished(bannerEvent.on(({ message }) => told.push(message)));
    sendTwice(app, `/api/wallet/${path}`);
    const code = sendCode(app.sandbox, { to: 'mara@example.com', purpose }, 'Confirm it is you');
    handlePath(`${link}code=${code}`, app);
    // Exactly one entry: the refusal of the doubled request must not be reported after the
    // success.
    await vi.waitFor(() => expect(told).toEqual([success]));

    // Followed again, the code really is used up, and now the user has to hear so.
    handlePath(`${link}code=${code}`, app);
    await vi.waitFor(() => expect(told).toEqual([success, expect.stringMatching(/^Invalid code/)]));
  },
);

test('a mailed link that meets an expired session asks to sign in, and calls no code wrong', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const told = vi.fn();
  onTestFinished(bannerEvent.on(told));
  const code = sendCode(app.sandbox, { to: 'mara@example.com', purpose: 'deposit' }, 'Confirm it is you');
  // Done after the code was sent, so the code itself is good and only the session fails.
  spoil(app, '', 'signed out');
  handlePath(`confirm_deposit?code=${code}`, app);
  await vi.waitFor(() => expect(isAskedToSignIn(app)).toBe(true));
  // An "Invalid code" banner would send the user after a new mail, though signing in is what is
  // missing.
  expect(told).not.toHaveBeenCalled();
});

// The last column says whether the app takes over the approved token. Waiting is always "ann": a
// token for "bob" is left alone, while one for "ann" or without any mid is taken.
test.each([
  ['a stranger', 'tovraAccessToken', { mid: 'bob' }, false],
  ['a stranger', 'ssoAccessToken', { mid: 'bob' }, false],
  ['whoever waits', 'tovraAccessToken', { mid: 'ann' }, true],
  ['nobody that it names', 'tovraAccessToken', {}, true],
] as const)('a link that approves the device of %s, while a %s waits for it', async (_, kind, holder, isTaken) => {
  const approved = tokenOf({ ...holder, mfa: true });
  const waiting = tokenOf({ mid: 'ann', requiresEmailLink: true });
  const app = startApp(async () => answer({ result: { token: approved } }), { tovraUser: { [kind]: waiting } });
  handlePath('approve_device?code=1', app);
  const { APPROVE_DEVICE_SUCCESS } = deviceTypes;
  await vi.waitFor(() => expect(app.actions.some(({ type }) => type === APPROVE_DEVICE_SUCCESS)).toBe(true));
  // Lets what follows the success run first. Otherwise the rows that expect no takeover would pass
  // before one could happen.
  await new Promise((resolve) => setTimeout(resolve));
  expect(selectTovraAccessToken(app.getState()) === approved).toBe(isTaken);
});

/**
 * A sign-in that has a token but still lacks the second factor.
 */
const halfWay = { tovraAccessToken: tokenOf({ mid: 'ann' }), mfaRequired: true };
// All start at TOVRA_COM and name TOVRA_US. Half way through a sign-in the region stays, unless
// the link brings a code; with no sign-in begun it changes at once.
test.each([
  ['coin/btc', halfWay, 'TOVRA_COM'],
  ['login', halfWay, 'TOVRA_COM'],
  ['login?code=1', halfWay, 'TOVRA_US'],
  ['coin/btc', {}, 'TOVRA_US'],
])('%s for the other exchange, with the sign-in at %o, leads to %s', async (path, signIn, region) => {
  const app = startApp(async () => answer({}), { tovraUser: { region: 'TOVRA_COM', ...signIn } });
  // A path that already has a query gets "&": "login?code=1" becomes
  // "login?code=1&platform=TOVRA_US".
  handlePath(`${path}${path.includes('?') ? '&' : '?'}platform=TOVRA_US`, app);
  expect(app.getState().tovraUser.region).toBe(region);
});
