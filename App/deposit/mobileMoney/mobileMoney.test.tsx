import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { findAmountError, isAmountText } from './amount.ts';
import { MobileMoneyDepositStack } from './MobileMoneyDepositStack.tsx';

const until = (check: () => void) => vi.waitFor(check);

test.each([
  [Number.NaN, 'pleaseEnterAValidAmount'],
  [0, 'pleaseEnterAValidAmount'],
  [5000, undefined],
  [5000.01, 'amountExceedsDailyDepositLimit'],
])('%d cedis: %s', (amount, error) => expect(findAmountError(amount)).toBe(error));

test.each([
  ['1,234.5', true],
  ['', true],
  ['-5', false],
  ['5e3', false],
])('"%s" can be typed: %s', (text, expected) => expect(isAmountText(text)).toBe(expected));

const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
const open = async (phone?: string) => {
  const app = await startWithSandbox({ person: 'kai' });
  const data = phone ? { '/api/kyc/phone': { fullPhone: phone, phoneCountry: 'GHA' } } : {};
  app.sandbox.setAccount('kai@example.com', { data });
  await showScreen(app, 'MobileMoneyDepositStack', { MobileMoneyDepositStack });
  return app;
};
const button = (name: RegExp) => screen.getByRole('button', { name });

test('a payment by phone is announced once, whatever becomes of the answer, and back leads out', async () => {
  const app = await open('+233 24 555 0101');
  await until(() => expect(button(/Make Deposit/).getAttribute('aria-disabled')).not.toBe('true'));
  const field = screen.getByPlaceholderText(/^Amount/) as HTMLInputElement;
  fireEvent.change(field, { target: { value: '120.559' } });
  expect(field.value).toBe('120.55');
  fireEvent.click(button(/Make Deposit/));
  expect(screen.getByRole('alert').textContent).toMatch(/Ensure all fields/);

  fireEvent.click(screen.getByRole('checkbox'));
  await until(() => expect(app.actions.map(({ type }) => type)).toContain('tovraWallets/GET_TRANSACTIONS_SUCCESS'));
  app.sandbox.faults.push({ match: 'ghs_deposits', kind: 'lose' });
  fireEvent.click(button(/Make Deposit/));
  fireEvent.click(button(/Make Deposit|Submitting/));
  await until(() => expect(page()).toBe('MobileMoneyDepositInfoPage'));
  expect(await screen.findByText(/via MTN Mobile Money/)).toBeTruthy();
  expect(await screen.findByText(/Dial/)).toBeTruthy();
  expect(app.sandbox.carriedOut('/ghs_deposits').map(({ fields }) => fields)).toEqual([{ size: 120.55 }]);
  act(() => mainNavRef.goBack());
  expect(page()).toBe('Home');
});

test('without a Ghanaian phone nothing can be sent', async () => {
  await open();
  await until(() => expect(button(/GHA phone needed/).getAttribute('aria-disabled')).toBe('true'));
});
