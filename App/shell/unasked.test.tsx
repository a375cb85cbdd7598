/*
 * These tests check what the app brings up by itself: an update dialog, an announcement, a
 * notifications prompt, a rating alert, and the pages for a new password, authenticator or tax
 * number. A test starts an app whose state or sandbox account makes something due, opens empty
 * pages with `showPages`, and mounts the dialog or hooks beside them with `showPart`. Both sides
 * work on the same store and on the shared `mainNav`, so `goHome` can release what an open page
 * held back. A check that nothing came up first waits with `settled`, as it would otherwise pass
 * before the app had time to act.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { answer, startApp, startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { type Changes, tokenOf } from '../core/tovraUser/testing.ts';
import { types as tovraUserTypes } from '../core/tovraUser/types.ts';
import { getAlerts } from '../device/alert.web.ts';
import { DynamicFeatureModal } from '../rewards/modals/DynamicFeatureModal.tsx';
import { AccountSettings } from '../settings/accountSettings/AccountSettings.tsx';
import { createSupportTicket } from '../settings/support/actions.ts';
import { types as supportTypes } from '../settings/support/types.ts';
import { forgetBanner, getBanner } from '../ui/banners/banner.ts';
import { WalletTab } from '../wallet/walletTab/WalletTab.tsx';
import { AppUpdateModal } from './dialogs/AppUpdateModal.tsx';
import { NotificationsModal } from './dialogs/NotificationsModal.tsx';
import { appLock } from './open/appLock.ts';
import { goHome, mainNav, mainNavRef } from './open/mainNav.ts';
import { useRateAppOnPortfolioRefresh } from './open/ratePrompt.ts';
import { useNavigateToRotateCredentials } from './startUpHooks.ts';
import { useNavigateToTINEntry } from './useNavigateToTINEntry.ts';

// What comes up without being asked for.

vi.mock('../device/storeVersion.ts', () => ({
  // The store reports 5.0 over 4.9 throughout these tests, so whether the update dialog shows
  // depends on the saved version, the minimum version and the open page.
  lookUpStoreVersion: async () => ({ isNeeded: true, currentVersion: '4.9', latestVersion: '5.0', storeUrl: '' }),
}));

type App = ReturnType<typeof startApp>;

/** What follows the whole app stands beside its pages. */
function showPart(app: App, Part: ComponentType) {
  const view = render(
    <Provider store={app as unknown as Store}>
      <Part />
    </Provider>,
  );
  // Without the unmount, hooks of a finished test would go on reacting to the shared navigation
  // and lock during the next one.
  onTestFinished(view.unmount);
}
/**
 * The first name is the page opened over Home; further names are merely registered, so that a hook
 * can navigate to them. Without names Home itself is shown. The pages render nothing, which leaves
 * the part under test as the source of any button.
 */
const showPages = (app: App, ...pages: string[]) =>
  showScreen(app, pages[0] ?? 'Home', Object.fromEntries(pages.map((name) => [name, () => null])));
/**
 * A hook needs a component to run in; this one draws nothing.
 */
function Track() {
  useRateAppOnPortfolioRefresh();
  return null;
}
/**
 * The two hooks stand in the order in which `useStartUp` calls them, since a due renewal has to
 * hold back the tax number.
 */
function Hooks() {
  useNavigateToRotateCredentials();
  useNavigateToTINEntry();
  return null;
}
/**
 * Names run from the bottom of the root stack to the page on top.
 */
const routes = () => mainNavRef.getRootState()?.routes.map(({ name }) => name);
/**
 * Twenty milliseconds of real time inside `act` let pending promises resolve and the state they
 * set be rendered.
 */
const settled = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve, 20))));

// A row holds the version last declined, the minimum version, the open page and the buttons
// expected. With version 4.9 running, a minimum of 0.0.0 leaves the choice, so a withdrawal or an
// earlier refusal of 5.0 keeps the dialog away. A minimum of 5.0 overrides both and takes away
// 'Not now'.
test.each([
  ['is offered at the start page', '0.0.0', '0.0.0', [], ['Update', 'Not now']],
  ['does not cover a withdrawal', '0.0.0', '0.0.0', ['WithdrawCryptoStack'], []],
  ['comes no more once declined', '5.0', '0.0.0', [], []],
  ['must be taken when the app is too old, declined or not', '5.0', '5.0', ['WithdrawCryptoStack'], ['Update']],
])('a new version %s', async (_, lastSeenVersionUpdate, minVersion, pages, buttons) => {
  const app = startApp(async () => answer({}), {
    appSettings: { lastSeenVersionUpdate },
    firebase: { remoteConfigValues: { minVersion, appUpdateModalEnabled: 'true' } },
  } as Changes);
  await showPages(app, ...pages);
  showPart(app, AppUpdateModal);
  await settled();
  // `queryAllByRole` gives an empty list where nothing is found, so the rows without a dialog
  // compare with `[]` instead of throwing.
  expect(screen.queryAllByRole('button').map(({ textContent }) => textContent)).toEqual(buttons);
});

test.each([
  ['an announcement', DynamicFeatureModal, 'Ok'],
  ['the second question for notifications', NotificationsModal, 'Notify me'],
])('%s waits until a withdrawal is through', async (_, Dialog, button) => {
  // This state makes both dialogs due at once, which leaves the open withdrawal as the one thing
  // that holds them back. The end of the test confirms it: `goHome` alone brings the button.
  const app = startApp(async () => answer({}), {
    firebase: { remoteConfigValues: { tovraUSFeatureModalKey: 'REBRAND', tovraFeatureModalKey: 'REBRAND' } },
    onboarding: {
      firstOpen: false,
      dismissedNotifPrompt: true,
      dismissedOnboardingPrompt: true,
      dismissedRebrandModal: false,
    },
    tovraUser: { tovraAccessToken: tokenOf({}) },
  } as Changes);
  await showPages(app, 'WithdrawCryptoStack');
  showPart(app, Dialog);
  await settled();
  expect(screen.queryByRole('button', { name: button })).toBeNull();
  act(() => goHome());
  await screen.findByRole('button', { name: button });
});

test('a rating is asked for once the app is unlocked, and not over a page that somebody has opened', async () => {
  // Twenty refreshes are enough for the prompt to be due, so the first check can fail only through
  // the open page.
  const state: Changes = { settings: { numberTimesAppRefreshedSinceLastRatePrompt: 20 } };
  const app = startApp(undefined, state);
  await showPages(app, 'CoinView');
  showPart(app, Track);
  expect(getAlerts()).toHaveLength(0);
  act(() => goHome());
  appLock.lock();
  // The first `Track` is still mounted, so the count of zero covers both the return home and a
  // fresh mount under the lock.
  showPart(app, Track);
  expect(getAlerts()).toHaveLength(0);
  appLock.unlock();
  // Nothing is awaited here: the alert has to come within the unlocking itself, and just one
  // although two `Track` components are mounted.
  expect(getAlerts()).toHaveLength(1);
});

// The exchange asks for 'kyc1' in both rows. At level 1 the page opens with `{ kyc: true }` for an
// identity check; at level 2 that check would be refused, so it opens without params.
test.each([
  [1, { kyc: true }],
  [2, undefined],
])('for a tax number, who has level %i is sent to %o, once a withdrawal is through', async (kycLevel, params) => {
  const app = await startWithSandbox({ person: 'juno' });
  const data = { '/api/kyc/check_need_kyc': { need: ['kyc1'] } };
  app.sandbox.setAccount('juno@example.com', { data, user: { kycLevel, needsValidTin: true } });
  // The login status brings `needsValidTin` into the store before the hooks mount.
  await app.dispatch(getLoginStatus());
  await showPages(app, 'WithdrawCryptoStack', 'TINEntryStack');
  showPart(app, Hooks);
  // The way to the tax number is settled once both of these answers are in. Waiting for them makes
  // sure that the withdrawal is what delays the page, and not a request still under way.
  const answers = [tovraUserTypes.GET_TIN_UPDATES_NEEDED_SUCCESS, supportTypes.GET_SUPPORT_TICKETS_SUCCESS];
  await waitFor(() => expect(app.actions.map(({ type }) => type)).toEqual(expect.arrayContaining(answers)));
  await settled();
  expect(routes()).toEqual(['Home', 'WithdrawCryptoStack']);

  act(() => goHome());
  expect(mainNavRef.getCurrentRoute()).toMatchObject({ name: 'TINEntryStack' });
  expect(mainNavRef.getCurrentRoute()?.params).toEqual(params);
  // It comes once, not whenever the tabs are in front again.
  act(() => goHome());
  // The hook drops its entry before it opens the page, so a second return home finds nothing to
  // open.
  await settled();
  expect(routes()).toEqual(['Home']);
});

test.each([
  ['password', 'ForceRotatePasswordStack', { needsPasswordReset: true }, null],
  ['authenticator', 'ForceUpdateAuthenticatorStack', { needsMfaReset: true }, 'totp'],
] as const)('a new %s comes before the tax number, and once', async (_, flow, flags, mfa) => {
  const app = await startWithSandbox({ person: 'mara' });
  // Each call leaves `needsValidTin` on, so the tax number stays due while the renewal flags come
  // and go.
  const set = (data: Record<string, unknown>) =>
    app.sandbox.setAccount('mara@example.com', { mfa, data, user: { needsValidTin: true } });
  set({ ...flags, '/api/kyc/check_need_kyc': { need: ['support'] } });
  // A need for 'support' together with an open ticket of this category leads to the ticket's
  // messages in `Modal_SettingsStack`. Without the ticket it would lead to `TINEntryStack`, which
  // this test does not register.
  await app.dispatch(createSupportTicket({ title: 'Tax number', message: 'It is ...', category: 'TIN_UPDATE' }));
  await app.dispatch(getLoginStatus());
  await showPages(app, 'CoinView', flow, 'Modal_SettingsStack');
  showPart(app, Hooks);
  await settled();
  // The renewal page does not wait for the tabs as the tax number does: it goes right over
  // CoinView.
  expect(routes()).toEqual(['Home', 'CoinView', flow]);

  // Another page lies over it when the app is opened again.
  act(() => mainNav.push('CoinView', {}));
  // The flag is still set and the renewal page is no longer on top. It must be found further down
  // the stack, or a second copy would be pushed.
  await act(() => app.dispatch(getLoginStatus()));
  expect(routes()).toEqual(['Home', 'CoinView', flow, 'CoinView']);

  set({ needsPasswordReset: false, needsMfaReset: false });
  await act(() => app.dispatch(getLoginStatus()));
  await settled();
  // The renewal is no longer due, but its page is still in the stack, and that alone keeps the tax
  // number back.
  expect(routes()).toEqual(['Home', 'CoinView', flow, 'CoinView']);
  act(() => goHome());
  // Going home removes the renewal page. Only then does the hook ask for the needs and tickets,
  // hence the wait.
  await waitFor(() => expect(routes()).toEqual(['Home', 'Modal_SettingsStack']));
});

// The last column names the failure that shows the page's requests have really been refused before
// the banner is checked.
test.each([
  ['Wallet tab', WalletTab, 'nft/GET_NFT_BALANCES_FAILURE'],
  ['settings', AccountSettings, 'tovraUser/GET_SWIPE_STATUS_FAILURE'],
])('the %s open without a banner while the exchange is down', async (_, Page, last) => {
  // The banner is shared by the whole module, so one left by an earlier test would spoil the
  // check.
  forgetBanner();
  const app = await startWithSandbox({ person: 'mara' });
  // The fault is added after the start, so that the start itself still gets its answers.
  app.sandbox.faults.push({ match: ' /com/', kind: 'fail' });
  await showScreen(app, 'Page', { Page });
  await waitFor(() => expect(app.actions.map(({ type }) => type)).toContain(last));
  await settled();
  expect(getBanner()).toBeUndefined();
});
