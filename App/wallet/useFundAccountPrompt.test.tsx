import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startApp, tokenOf } from '../core/store/startApp.ts';
import { updateTovraAccessToken } from '../core/tovraUser/actions.ts';
import { appEvents } from '../shell/open/events.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { useFundAccountPrompt } from './useFundAccountPrompt.ts';

function Tab() {
  useFundAccountPrompt();
  return null;
}
const Tabs = () => [<Tab key="invest" />, <Tab key="wallet" />];
const DepositStack = () => null;
const openRoutes = () => mainNavRef.getRootState()?.routes.map(({ name }) => name);

test('two tabs ask once for money in the account, and only whoever is signed in', async () => {
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  const app = startApp();
  await showScreen(app, 'Tabs', { Tabs, DepositStack });
  act(() => appEvents.emit('showDepositFundsModal'));
  expect(told).toHaveBeenCalledTimes(1);
  expect(openRoutes()).toEqual(['Home', 'Tabs']);

  act(() => void app.dispatch(updateTovraAccessToken(tokenOf('USER'))));
  act(() => appEvents.emit('showDepositFundsModal'));
  expect(openRoutes()).toEqual(['Home', 'Tabs', 'DepositStack']);
  expect(told).toHaveBeenCalledTimes(1);
  stop();
});

test('a tab that is to ask waits for the sign-in, and asks once', async () => {
  const app = startApp();
  await showScreen(app, 'Tab', { Tab, DepositStack }, { showFundAccount: true });
  expect(openRoutes()).toEqual(['Home', 'Tab']);
  act(() => void app.dispatch(updateTovraAccessToken(tokenOf('USER'))));
  expect(openRoutes()).toEqual(['Home', 'Tab', 'DepositStack']);
  act(() => mainNavRef.goBack());
  expect(openRoutes()).toEqual(['Home', 'Tab']);
});
