import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { Fault } from '../../sandbox/faults.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../core/store/spoil.ts';
import { startApp, startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { tokenOf } from '../core/tovraUser/testing.ts';
import { closeAlert, getAlerts } from '../device/alert.web.ts';
import { signIn } from '../shell/development/signIn.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { arriveAt, banners, getPage, goBack, openFlow, press, type } from '../withdraw/testing.tsx';
import { ClaimRewardsStack } from './claims/ClaimRewardsStack.tsx';
import { EnableYieldStack } from './earning/EnableYieldStack.tsx';
import { PromoCodeEntry } from './promo/PromoCodeEntry.tsx';
import { getCustomReferralCodes } from './referral/actions.ts';
import { CustomReferralForm } from './referral/CustomReferralForm.tsx';
import { selectOwnReferralCode } from './referral/selectors.ts';
import { getRewardTiers, getVellarinPoints } from './rewards/actions.ts';
import { loadRewardHistory } from './rewards/loadRewardHistory.ts';
import { selectRewardHistory, selectVellarinPoints } from './rewards/selectors.ts';
import { selectUserYieldEnabled } from './yield/selectors.ts';

afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

type Route = 'ClaimRewardsStack' | 'PromoCodeEntry' | 'Modal_CustomReferralStack' | 'EnableYieldStack';
const openOn = async (route: Route, Screen: typeof ClaimRewardsStack, person = 'rita') => {
  const app = await openFlow('Before', { Before: () => null, [route]: Screen, WalletDetails: () => null }, { person });
  await Promise.all([app.dispatch(getVellarinPoints()), app.dispatch(getRewardTiers())]);
  await act(async () => mainNavRef.navigate(route));
  return app;
};

type Ending = { ends: string; dialog?: string; banner?: RegExp };
const endings: [string, Omit<Fault, 'match'> | undefined, Ending][] = [
  ['at once', undefined, { ends: 'good' }],
  ['with an answer that gets lost', { kind: 'lose' }, { ends: 'Before', dialog: 'No answer' }],
  ['with a fault of the server', { kind: 'fail', status: 502 }, { ends: 'Before', dialog: 'No answer' }],
  ['with a refusal', { kind: 'fail', status: 400, body: 'Not today' }, { ends: 'same', banner: /Not today/ }],
];

const claimEndings: [string, BadDay | undefined, Ending][] = [
  ...endings,
  ['after the network has repeated it', 'twice', { ends: 'Before', dialog: 'No answer' }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'Before', dialog: 'No answer' }],
  ['with the end of the session', 'signed out', { ends: 'same' }],
  ['without a prize in its answer', { kind: 'fail', status: 200, body: {} }, { ends: 'Before', dialog: 'No answer' }],
];
test.each(claimEndings)(
  'a claim that ends %s is sent once, and the app says what is true',
  async (_, fault, expected) => {
    const app = await openOn('ClaimRewardsStack', ClaimRewardsStack);
    if (fault) spoil(app, 'POST /com/api/vellarin/rewards', fault);
    await press('Claim', 2);
    // Whoever leaves now could claim again.
    goBack();
    await arriveAt({ good: 'PrizeRewarded', same: 'ClaimReward' }[expected.ends] ?? expected.ends);
    await vi.waitFor(() => {
      expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
      expect(banners).toEqual(expected.banner ? [expect.stringMatching(expected.banner)] : []);
      expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
    });
    const isCarriedOut = !fault || fault === 'twice' || (typeof fault === 'object' && fault.kind === 'lose');
    expect(app.sandbox.carriedOut('/vellarin/rewards')).toHaveLength(Number(isCarriedOut));
    // After silence the points are read again.
    await vi.waitFor(() => expect(selectVellarinPoints(app.getState())).toBe(isCarriedOut ? 100 : 600));
    if (expected.ends !== 'good') return;
    goBack();
    expect(getPage()).toBe('Before');
  },
);

test('points that come while the page is open do not change what a press spends', async () => {
  const app = await openFlow('Before', { Before: () => null, ClaimRewardsStack }, { person: 'kai' });
  const friend = (points: number) => app.sandbox.setAccount('kai@example.com', { balances: { VL_POINT: points } });
  friend(260);
  await Promise.all([app.dispatch(getVellarinPoints()), app.dispatch(getRewardTiers())]);
  await act(async () => mainNavRef.navigate('ClaimRewardsStack'));
  expect(screen.getByText(/for 250 points/)).toBeTruthy();
  friend(700);
  await act(async () => void (await app.dispatch(getVellarinPoints())));
  expect(screen.getByText(/for 250 points/)).toBeTruthy();
  await press('Claim');
  await arriveAt('PrizeRewarded');
  expect(selectVellarinPoints(app.getState())).toBe(450);
});

test.each(endings)('a promo code that ends %s is sent once', async (_, fault, expected) => {
  const app = await openOn('PromoCodeEntry', PromoCodeEntry);
  if (fault) app.sandbox.faults.push({ match: 'POST /com/api/promos', ...fault });
  await press('Redeem');
  expect(screen.getByRole('alert').textContent).toMatch(/valid code/);
  // Copied with a blank.
  await type('Promo code', 'WELCOME ');
  await press('Redeem', 2);
  goBack();
  await arriveAt({ good: 'WalletDetails', same: 'PromoCodeEntry' }[expected.ends] ?? expected.ends);
  await vi.waitFor(() => {
    expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
    expect(banners).toEqual(fault && !expected.banner ? [] : [expect.stringMatching(expected.banner ?? /redeemed/)]);
  });
  expect(app.sandbox.carriedOut('/api/promos')).toHaveLength(Number(!fault || fault.kind === 'lose'));
});

test('whose session runs out signs in over the promo code, and redeems it', async () => {
  const screens = { PromoCodeEntry, LoginStack: () => null, WalletDetails: () => null };
  const app = await openFlow('PromoCodeEntry', screens, { person: 'rita' });
  await type('Promo code', 'WELCOME');
  spoil(app, '', 'signed out');
  await press('Redeem');
  await arriveAt('LoginStack');
  await act(async () => {
    await app.dispatch(signIn('rita', app.sandbox.codeFor));
    await app.dispatch(getLoginStatus());
  });
  goBack();
  await arriveAt('PromoCodeEntry');
  await press('Redeem');
  await arriveAt('WalletDetails');
});

const codesOf = async (app: Awaited<ReturnType<typeof openOn>>) =>
  (await app.dispatch(getCustomReferralCodes())).payload as { result: { code: string }[] };

test('a new code takes the place of the old one, also when the answer gets lost', async () => {
  const app = await openOn('Modal_CustomReferralStack', CustomReferralForm);
  // Chosen on another phone a moment ago.
  const former = { id: '1', code: 'olden' };
  app.sandbox.setAccount('rita@example.com', { data: { '/api/custom_referral_codes': [former] } });
  await type('Your custom referral code', 'ritas1');
  await press('Create', 2);
  await arriveAt('Before');
  expect(selectOwnReferralCode(app.getState())).toBe('ritas1');

  await act(async () => mainNavRef.navigate('Modal_CustomReferralStack'));
  app.sandbox.faults.push({ match: 'POST /com/api/custom_referral_codes', kind: 'lose', times: 1 });
  await type('Your custom referral code', 'Ritas2');
  await press('Create');
  await arriveAt('Before');
  expect(selectOwnReferralCode(app.getState())).toBe('Ritas2');
  expect((await codesOf(app)).result.map(({ code }) => code)).toEqual(['Ritas2']);

  // The list does not come any more: what friends are given must count all the same.
  await act(async () => mainNavRef.navigate('Modal_CustomReferralStack'));
  await vi.waitFor(() => expect(selectOwnReferralCode(app.getState())).toBe('Ritas2'));
  app.sandbox.faults.push({ match: 'GET /com/api/custom_referral_codes', kind: 'fail', status: 502 });
  await type('Your custom referral code', 'ritas3');
  await press('Create');
  await arriveAt('Before');
  expect(selectOwnReferralCode(app.getState())).not.toBe('Ritas2');
  app.sandbox.faults.length = 0;

  // The same in other letters is the user's own, and must not be deleted.
  await act(async () => mainNavRef.navigate('Modal_CustomReferralStack'));
  await type('Your custom referral code', 'RITAS3');
  await press('Create');
  await arriveAt('Before');
  expect((await codesOf(app)).result).toHaveLength(1);
});

test('only a refusal says that a code is taken', async () => {
  const app = await openOn('Modal_CustomReferralStack', CustomReferralForm);
  app.sandbox.faults.push({ match: 'POST /com/api/custom_referral_codes', kind: 'fail', status: 502, times: 1 });
  // Mara's own.
  await type('Your custom referral code', 'mara');
  await press('Create');
  await screen.findByRole('button', { name: 'Create', busy: false });
  expect(screen.queryByText(/already taken/)).toBeNull();
  await press('Create');
  await screen.findByText('That code is already taken');
  expect(getPage()).toBe('Modal_CustomReferralStack');
});

test.each<[string, Omit<Fault, 'match'> | undefined, page: string]>([
  ['at once', undefined, 'YieldEnabledConfirmation'],
  ['with an answer that gets lost', { kind: 'lose' }, 'YieldEnabledConfirmation'],
  ['with a refusal', { kind: 'fail', status: 400, body: 'Not today' }, 'StartEarningYieldView'],
])('earning that is switched on and ends %s is told as it is', async (_, fault, page) => {
  const app = await openOn('EnableYieldStack', EnableYieldStack, 'kai');
  if (fault) app.sandbox.faults.push({ match: 'POST /com/api/vellarin/interest', ...fault });
  await press('Start earning', 2);
  await arriveAt(page);
  await vi.waitFor(() => expect(banners).toHaveLength(Number(!!fault)));
  expect(selectUserYieldEnabled(app.getState())).toBe(page === 'YieldEnabledConfirmation');
});

test('who earns now, and has not passed the identity check, does that before a deposit', async () => {
  const screens = { EnableYieldStack, Modal_IntlKycStack: () => null };
  await openFlow('EnableYieldStack', screens, { account: { user: { kycLevel: 0 } } });
  await press('Start earning');
  await arriveAt('YieldEnabledConfirmation');
  await press(/^Deposit/);
  await arriveAt('Modal_IntlKycStack');
});

test('nobody can begin to earn before it is known whether the terms are to be ticked', async () => {
  const tovraUser = { tovraAccessToken: tokenOf({}), region: 'TOVRA_COM' } as const;
  const app = startApp(() => new Promise(() => undefined), { tovraUser });
  await showScreen(app, 'EnableYieldStack', { EnableYieldStack });
  expect(screen.getByRole('button', { name: 'Start earning' }).getAttribute('aria-busy')).toBe('true');
});

test('in Japan both terms are ticked first', async () => {
  const app = await openFlow('EnableYieldStack', { EnableYieldStack }, { account: { user: { isTovraJp: true } } });
  await press('Start earning');
  expect(screen.getAllByRole('alert')).toHaveLength(2);
  const [first, second] = screen.getAllByRole('checkbox') as [HTMLElement, HTMLElement];
  await act(async () => void fireEvent.click(first));
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(app.sandbox.carriedOut('/interest/settings')).toEqual([]);
  await act(async () => void fireEvent.click(second));
  await press('Start earning');
  await arriveAt('YieldEnabledConfirmation');
});

test('the history comes whole, however its pages are asked for, and goes with its owner', async () => {
  const app = await startWithSandbox({ person: 'rita' });
  const load = (older?: boolean) => app.dispatch(loadRewardHistory({ older }));
  await load();
  // A pull while an older page is still on its way.
  await Promise.all([load(true), load(), load(true), load(true)]);
  const entries = selectRewardHistory(app.getState());
  const times = entries.map(({ time }) => time);
  expect(entries).toHaveLength(62);
  expect(times).toEqual([...times].sort().reverse());

  await app.dispatch(signIn('mara', app.sandbox.codeFor));
  await app.dispatch(getLoginStatus());
  expect(selectRewardHistory(app.getState())).toEqual([]);
  expect(selectVellarinPoints(app.getState())).toBe(0);
  expect(selectOwnReferralCode(app.getState())).toBe('mara');
});
