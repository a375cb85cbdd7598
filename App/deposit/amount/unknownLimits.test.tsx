/*
 * Runs the deposit flows against a sandbox whose limits request fails, and reads the page's text
 * to see what the user is told. The first test lifts the fault after the amount is typed, so that
 * the press on Next has to fetch the limits itself. The second leaves it in place and goes on to
 * the review.
 */
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { press, until } from '../../account/testing.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { loadAchAccounts } from '../ach/accounts.ts';
import { DepositFiatACHStack } from '../ach/DepositFiatACHStack.tsx';
import { CreditDebitCardDepositStack } from '../card/CreditDebitCardDepositStack.tsx';
import { PayPalStack } from '../paypal/PayPalStack.tsx';

/**
 * Polls, because the text changes only once requests and renders have settled.
 */
const reads = (text: RegExp) => until(() => expect(document.body.textContent).toMatch(text));

test.each<[string, ComponentType, person: string, path: string]>([
  ['bank', DepositFiatACHStack, 'juno', 'deposit_limits'],
  ['card', CreditDebitCardDepositStack, 'juno', 'deposit_limits'],
  ['PayPal', PayPalStack, 'mara', 'paypal/limits'],
])('limits that did not load refuse no deposit by %s, and are read once more', async (_, Stack, person, path) => {
  // Direct calls to fetch get an empty answer instead of reaching the network.
  vi.stubGlobal('fetch', async () => new Response());
  const app = await startWithSandbox({ person });
  await Promise.all([app.dispatch(getCoinsAndStonks()), app.dispatch(loadAchAccounts())]);
  const card = { id: 7, name: 'Visa', status: 'approved' };
  app.sandbox.setAccount(`${person}@example.com`, { data: { '/api/cards': [card] } });
  // Set before the screen is shown: the card stack, for one, asks for its limits as it mounts.
  app.sandbox.faults.push({ match: path, kind: 'fail' });
  await showScreen(app, 'Stack', { Stack }, { assetSymbol: 'USD' });
  await reads(/Max: —/);
  for (const key of '99999') await press(key);
  // Emptied in place, so that the read which the next press causes succeeds.
  app.sandbox.faults.length = 0;
  await press('Next');
  await reads(/Max: \$[1-9]/);
  expect(document.body.textContent).not.toMatch(/\$0/);
});

test('a review names no limit for instant credit that has not loaded', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  await Promise.all([app.dispatch(getCoinsAndStonks()), app.dispatch(loadAchAccounts())]);
  app.sandbox.faults.push({ match: 'deposit_limits', kind: 'fail' });
  await showScreen(app, 'Stack', { Stack: DepositFiatACHStack }, { assetSymbol: 'USD' });
  for (const key of '20') await press(key);
  await press('Next');
  await reads(/Available to trade/);
  expect(document.body.textContent).not.toMatch(/limit of \$0/);
});
