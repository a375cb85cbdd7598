/*
 * Mounts the hook in bare tabs and follows what opens when money is asked for, by the event or by
 * the route parameter. The store moves through up to three states: signed out, signed in with the
 * user still unknown, and signed in with the user known. The tests check that the request is
 * answered once, by one tab, and not before the user is known.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startApp, tokenOf } from '../core/store/startApp.ts';
import { updateTovraAccessToken } from '../core/tovraUser/actions.ts';
import { KYCLevel } from '../core/tovraUser/enums.ts';
import { getLoginStatusTypes } from '../core/tovraUser/types.ts';
import { appEvents } from '../shell/open/events.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { useFundAccountPrompt } from './useFundAccountPrompt.ts';

function Tab() {
  useFundAccountPrompt();
  return null;
}
/**
 * Both tabs sit in one screen and so share its route key. Each takes itself for the one in front,
 * and only the first to register may answer.
 */
const Tabs = () => [<Tab key="invest" />, <Tab key="wallet" />];
const BottomTabs = createBottomTabNavigator();
/** The hidden one is the first to hear. */
const Home = () => (
  <BottomTabs.Navigator initialRouteName="InvestTab" screenOptions={{ lazy: false }}>
    <BottomTabs.Screen name="WalletTab" component={Tab} />
    <BottomTabs.Screen name="InvestTab" component={Tab} />
  </BottomTabs.Navigator>
);
const Nothing = () => null;
const pages = { DepositStack: Nothing, Modal_IntlKycStack: Nothing };
const user = { email: 'ada@example.com', kycLevel: KYCLevel.ONE };
const openRoutes = () => mainNavRef.getRootState()?.routes.map(({ name }) => name);

test('two tabs ask once for money in the account, and only whoever is signed in', async () => {
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  // A user without a token is not signed in, so the first request ends in a banner and opens
  // nothing.
  const app = startApp(undefined, { tovraUser: { user } });
  await showScreen(app, 'Tabs', { Tabs, ...pages });
  act(() => appEvents.emit('showDepositFundsModal'));
  expect(told).toHaveBeenCalledTimes(1);
  expect(openRoutes()).toEqual(['Home', 'Tabs']);

  // The user is already in the store, so the token alone is enough for the next request to go
  // through at once.
  act(() => void app.dispatch(updateTovraAccessToken(tokenOf('USER'))));
  act(() => appEvents.emit('showDepositFundsModal'));
  expect(openRoutes()).toEqual(['Home', 'Tabs', 'DepositStack']);
  expect(told).toHaveBeenCalledTimes(1);
  stop();
});

/**
 * Puts the user into the store by the action of a successful login status. Before it, a fresh
 * sign-in has only its token.
 */
const tellWho = (app: ReturnType<typeof startApp>, kycLevel: KYCLevel) => {
  const payload = { result: { loggedIn: true, user: { ...user, kycLevel } } };
  act(() => void app.dispatch({ type: getLoginStatusTypes.GET_LOGIN_STATUS_SUCCESS, payload }));
};

test('a link that asks right after a sign-in waits, too, and the tab in front leads on', async () => {
  const app = startApp(undefined, { tovraUser: { region: 'TOVRA_COM' } });
  await showScreen(app, 'Tabs', { Tabs: Home, ...pages });
  act(() => void app.dispatch(updateTovraAccessToken(tokenOf('USER'))));
  act(() => appEvents.emit('showDepositFundsModal'));
  // Nothing opens yet: the request is kept as a parameter of the tab in front. Were it kept by the
  // hidden tab, the user's arrival would open nothing, as that tab has no focus.
  expect(openRoutes()).toEqual(['Home', 'Tabs']);
  tellWho(app, KYCLevel.ONE);
  expect(openRoutes()).toEqual(['Home', 'Tabs', 'DepositStack']);
});

test.each([
  ['verified', KYCLevel.ONE, 'DepositStack'],
  ['unverified', KYCLevel.ZERO, 'Modal_IntlKycStack'],
])('a tab that is to ask waits until it knows who signs in, and leads the %s on once', async (_, kycLevel, next) => {
  const app = startApp(undefined, { tovraUser: { region: 'TOVRA_COM' } });
  await showScreen(app, 'Tab', { Tab, ...pages }, { showFundAccount: true });
  act(() => void app.dispatch(updateTovraAccessToken(tokenOf('USER'))));
  expect(openRoutes()).toEqual(['Home', 'Tab']);
  tellWho(app, kycLevel);
  expect(openRoutes()).toEqual(['Home', 'Tab', next]);
  // Going back gives the tab its focus again, which runs the focus effect anew. The parameter was
  // cleared before the offer, so nothing opens a second time.
  act(() => mainNavRef.goBack());
  expect(openRoutes()).toEqual(['Home', 'Tab']);
});
