import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { signIn } from '../shell/development/signIn.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { getBanner } from '../ui/banners/banner.ts';
import { getPage, until, waitForPage } from './testing.ts';
import { useGenericPaymentRailsPress } from './useGenericPaymentRailsPress.ts';
import { useInvestGate } from './useInvestGate.ts';

const open = () => mainNav.navigate('DepositStack');
const Buy = () => <Text onPress={useInvestGate(open)}>Go</Text>;
const Pay = () => <Text onPress={useGenericPaymentRailsPress(open, { kycLevel: 1 })}>Go</Text>;
const Nothing = () => null;

/** Signed in a moment ago: the exchange has not told yet who that is. */
async function start(Tab: typeof Buy) {
  const app = await startWithSandbox();
  await app.dispatch(signIn('mara', app.sandbox.codeFor));
  await showScreen(app, 'Tab', { Tab, DepositStack: Nothing, Modal_IntlKycStack: Nothing });
  return { ...app, press: () => act(async () => void fireEvent.click(screen.getByText('Go'))) };
}

test.each([
  ['buys', Buy],
  ['pays', Pay],
])('who %s right after a sign-in is not sent through the identity check that lies behind them', async (_, Tab) => {
  const { press } = await start(Tab);
  await press();
  await waitForPage('DepositStack');
});

test('as long as nobody can tell who it is, the press says so and leads nowhere', async () => {
  const { press, sandbox } = await start(Buy);
  sandbox.faults.push({ match: '/login_status', kind: 'fail' });
  await press();
  await until(() => expect(getBanner()?.message).toMatch(/^Looks like something went wrong/));
  expect(getPage()).toBe('Tab');
});
