import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { AuthModalContext } from '../account/AuthModalContext.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { answer, startApp } from '../core/store/startApp.ts';
import { updateTovraAccessToken } from '../core/tovraUser/actions.ts';
import { type Changes, stateOf, tokenOf } from '../core/tovraUser/testing.ts';
import { goHome, mainNav, mainNavRef } from '../shell/open/mainNav.ts';
import type { RootRouteName } from '../shell/open/routes.ts';
import { Button } from '../ui/buttons/Button.tsx';
import { BottomTabLayoutProvider } from './coachMarks/bottomTabLayout.ts';
import { InvestOnboarding } from './coachMarks/InvestOnboarding.tsx';
import { findCardStep } from './modals/findCardStep.ts';
import { useInviteFriendsEntrypoint, useReferralEntrypoint } from './referral/entrypoints.ts';
import { getVellarinPoints } from './rewards/actions.ts';
import { useNavToEnableYield } from './useNavToEnableYield.ts';
import { useNavToEnableYieldListener } from './useNavToEnableYieldListener.ts';

const showSheet = vi.fn();
function Doors() {
  const doors = {
    invite: useInviteFriendsEntrypoint(),
    code: useReferralEntrypoint(),
    earn: useNavToEnableYield(),
  };
  return Object.entries(doors).map(([name, open]) => (
    <Button key={name} onPress={open}>
      {name}
    </Button>
  ));
}
const Entries = () => (
  <AuthModalContext value={showSheet}>
    <Doors />
  </AuthModalContext>
);

const routes: RootRouteName[] = [
  'ReferralShareView',
  'RewardsStack',
  'NewEmailStack',
  'EnableTradingStack',
  'EnableYieldStack',
];
const tracker = { accessToken: tokenOf({ roles: ['USER'] }) };
const exchange = { tovraAccessToken: tokenOf({}), user: { kycLevel: 2 } } as const;
const person = { email: 'ada@example.com', emailConfirmed: true };

test.each<[who: string, Changes, invite: string, code: string, earn: string, card: string]>([
  ['nobody', {}, 'sheet', 'dialog', 'sheet', 'signIn'],
  [
    'an unconfirmed address',
    { auth: { ...tracker, user: { ...person, emailConfirmed: false } } },
    'NewEmailStack',
    'NewEmailStack',
    'NewEmailStack',
    'EnableTradingStack',
  ],
  [
    'a tracker user',
    { auth: { ...tracker, user: person } },
    'EnableTradingStack',
    'EnableTradingStack',
    'EnableTradingStack',
    'EnableTradingStack',
  ],
  [
    'who trades',
    { auth: { ...tracker, user: { ...person, tovraTradingEnabled: true } }, tovraUser: exchange },
    'ReferralShareView',
    'RewardsStack',
    'EnableYieldStack',
    'Roriv_AvadaZuzov',
  ],
  [
    'who trades since today',
    {
      auth: { ...tracker, user: { ...person, emailConfirmed: false, tovraTradingEnabled: true } },
      tovraUser: exchange,
    },
    'NewEmailStack',
    'NewEmailStack',
    'EnableYieldStack',
    'Roriv_AvadaZuzov',
  ],
  // With an account of Google or Apple, which the tracker does not know.
  [
    'who came by Google',
    { tovraUser: exchange },
    'ReferralShareView',
    'RewardsStack',
    'EnableYieldStack',
    'Roriv_AvadaZuzov',
  ],
])('for %s each offer leads to the next step', async (_, changes, ...steps) => {
  const card = steps.pop();
  expect(findCardStep(stateOf(changes))).toBe(card);
  for (const [place, name] of (['invite', 'code', 'earn'] as const).entries()) {
    showSheet.mockClear();
    // The question about notifications would hold the friend's sheet back.
    const app = startApp(async () => answer({}), {
      ...changes,
      globalDialogs: { notificationsPermissionModal: true },
    });
    const screens = Object.fromEntries(routes.map((route) => [route, () => null]));
    const view = await showScreen(app, 'Entries', { Entries, ...screens });
    await act(async () => fireEvent.click(screen.getByRole('button', { name })));
    const { completeReferralModalVisible, notificationsPermissionModal } = app.getState().globalDialogs;
    const reached = showSheet.mock.calls.length
      ? 'sheet'
      : completeReferralModalVisible && !notificationsPermissionModal
        ? 'dialog'
        : mainNavRef.getCurrentRoute()?.name;
    expect(reached).toBe(steps[place]);
    view.unmount();
  }
});

test.each<[who: string, Changes, isAsked: boolean]>([
  ['signed in once', { tovraUser: exchange }, true],
  ['on the tracker alone', { auth: { ...tracker, user: person } }, false],
])('who is %s hears of refused points only if there is a session to renew', async (_, changes, isAsked) => {
  const app = startApp(async () => answer({ success: false, error: 'Not logged in' }, 401), changes);
  await app.dispatch(getVellarinPoints());
  expect(app.getState().globalDialogs.invalidSessionReauthenticationDialog).toBe(isAsked);
});

const Tab = () => (
  <BottomTabLayoutProvider value={{ x: 0, y: 700, width: 390, height: 60 }}>
    <InvestOnboarding />
  </BottomTabLayoutProvider>
);

test('the coach mark waits for the second visit after a first start, and is seen once', async () => {
  const coins = { EUR: { id: 'EUR', name: 'Euro', fiat: true }, USD: { id: 'USD', name: 'US Dollar', fiat: true } };
  const app = startApp(async () => answer({}), {
    onboarding: { dismissedOnboardingPrompt: true },
    tovraUser: { user: { defaultFiat: 'EUR' } },
    tovraCoins: { tovraCoinsMapBySymbol: coins as never },
  });
  await showScreen(app, 'Tab', { Tab, Other: () => null, Modal_SettingsStack: () => null });
  const mark = () => screen.queryByText(/Tap here to toggle/);
  expect(mark()).toBeNull();
  await act(async () => mainNavRef.navigate('Other' as never));
  await act(async () => mainNavRef.goBack());
  expect(mark()).toBeTruthy();
  fireEvent.mouseDown(mark() as HTMLElement);
  await vi.waitFor(() => expect(app.getState().onboarding.finishedInvestOnboardingTutorial).toBe(true));
  // It covers the button that it speaks of.
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Modal_SettingsStack');
});

test.each([
  ['does not earn yet', false, 'EnableYieldStack'],
  ['earns already', true, 'Home'],
])(
  'the offer that was chosen before the sign-in opens for whoever %s, once that is known and no withdrawal is open',
  async (_, enabled, page) => {
    const app = startApp(async () => answer({}), { onboarding: { shouldOpenEnableYield: true } });
    await showScreen(app, 'LoginStack', {
      LoginStack: () => null,
      WithdrawCryptoStack: () => null,
      EnableYieldStack: () => null,
    });
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={app as never}>{children}</Provider>;
    renderHook(useNavToEnableYieldListener, { wrapper });
    const tell = (type: string, result: object) => act(async () => void app.dispatch({ type, payload: { result } }));
    const current = () => mainNavRef.getCurrentRoute()?.name;
    await act(async () => void app.dispatch(updateTovraAccessToken(tokenOf({}))));
    await tell('tovraUser/GET_LOGIN_STATUS_SUCCESS', { loggedIn: true, user: { kycLevel: 2 } });
    act(() => goHome());
    expect(current()).toBe('Home');
    act(() => mainNav.navigate('WithdrawCryptoStack', {}));
    await tell('yield/GET_USER_YIELD_SETTINGS_SUCCESS', { enabled });
    expect(current()).toBe('WithdrawCryptoStack');
    act(() => goHome());
    expect(current()).toBe(page);
  },
);
