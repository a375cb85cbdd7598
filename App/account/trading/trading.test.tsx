import { expect, test } from 'vitest';
import { setLocalReferralCode, setOnboardingKey } from '../../core/onboarding/actions.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { type Changes, stateOf } from '../../core/tovraUser/testing.ts';
import { provideHostedPages } from '../../shell/open/hostedPages.ts';
import { getPage, press, waitForPage } from '../testing.ts';
import { EnableTradingStack } from './EnableTradingStack.tsx';
import { selectPageOnceEnabled } from './nextPage.ts';

const Nothing = () => null;
provideHostedPages(new Proxy({} as never, { get: () => async () => Nothing }));

const verified = { tovraUser: { user: { kycLevel: 1 } } } as Changes;
const applied = { tovraUser: { user: { kycLevel: 0, kycApplicationStatus: 'submitted' } } } as Changes;
test.each<[string, Changes, string | undefined, 'TOVRA_US' | 'TOVRA_COM', string | null]>([
  ['who came for a referral', {}, 'referral', 'TOVRA_US', 'ReferralCodeForm'],
  ['who has a code', { onboarding: { localReferralCode: 'ada' } }, undefined, 'TOVRA_COM', 'ReferralCodeForm'],
  ['a new user in the US', {}, undefined, 'TOVRA_US', 'KycStack'],
  ['a new user elsewhere', {}, undefined, 'TOVRA_COM', 'IntlKycStack'],
  ['who is verified', verified, undefined, 'TOVRA_US', null],
  ['who is under review', applied, undefined, 'TOVRA_COM', null],
])('%s goes on to the right page', (_, changes, attribution, region, page) => {
  expect(selectPageOnceEnabled(stateOf(changes), { attribution, region })).toBe(page);
});

async function open(person: string) {
  const app = await startWithSandbox({ person });
  await showScreen(app, 'EnableTradingStack', { EnableTradingStack, EnableYieldStack: Nothing });
  return app;
}
const agree = async () => {
  await press('Tovra US');
  await waitForPage('TradingPoweredByTovra');
  document.querySelector<HTMLElement>('[role=checkbox]')?.click();
};
const asked = 'POST /platform/api/v1/balance/users';

test('trading is enabled once, though the answer is lost and the button pressed twice', async () => {
  const app = await open('otto');
  await agree();
  app.sandbox.faults.push({ match: asked, kind: 'lose' });
  await press('Next', 2);
  await waitForPage('KycStack');
  expect(app.sandbox.carriedOut(asked)).toHaveLength(1);
});

test('who trades already, unknown to this phone, keeps the platform', async () => {
  const app = await open('otto');
  app.sandbox.setAccount('otto@example.com', { region: 'TOVRA_COM' });
  await agree();
  await press('Next');
  await waitForPage('IntlKycStack');
  expect(selectTovraRegion(app.getState())).toBe('TOVRA_COM');
  expect(app.sandbox.carriedOut(asked)).toEqual([]);
});

test('a mailed link asks nothing of who is through with everything', async () => {
  await open('mara');
  await waitForPage('Home');
});

test('the offer to earn opens when the flow ends', async () => {
  const app = await startWithSandbox({ person: 'nora' });
  app.dispatch(setLocalReferralCode('ada'));
  app.dispatch(setOnboardingKey('shouldOpenEnableYield', true));
  await showScreen(app, 'EnableTradingStack', { EnableTradingStack, EnableYieldStack: Nothing });
  expect(getPage()).toBe('ReferralCodeForm');
  document.querySelector<HTMLElement>('[aria-label=Close]')?.click();
  await press("Yes, I'm sure");
  await waitForPage('EnableYieldStack');
  expect(app.getState().onboarding.shouldOpenEnableYield).toBe(false);
});
