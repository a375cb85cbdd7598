import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { press, until, waitForPage } from '../testing.ts';
import { AccountMergeStack } from './AccountMergeStack.tsx';

async function open(fault?: { match: string; kind: 'lose' | 'fail'; status?: number; body?: string }) {
  const app = await startWithSandbox({ person: 'juno' });
  app.sandbox.setAccount('juno@example.com', { user: { vellarinMigrationNeeded: true } });
  if (fault) app.sandbox.faults.push(fault);
  await showScreen(app, 'AccountMergeStack', {
    AccountMergeStack,
    SupportAuthenticationStack: () => null,
    NewSupportTicketStack: () => null,
  });
  return app;
}

test('a merge whose answer is lost is found out, and made once', async () => {
  const app = await open({ match: 'POST /us/api/merge', kind: 'lose' });
  await press('Log in to Tovra US');
  await press('Continue', 2);
  await waitForPage('AccountMergeComplete');
  await screen.findByText(/across Tovra US products/);
  expect(app.sandbox.carriedOut('/merge').filter(({ call }) => call.endsWith('/merge'))).toHaveLength(1);
  await until(() => expect(selectAuthenticatedUser(app.getState())).toBeNull());
});

test.each([
  ['Match already in progress', 'Continue'],
  ['The names differ', 'Contact support'],
])('after "%s" the way on is "%s"', async (body, button) => {
  await open({ match: '/merge/identify', kind: 'fail', status: 400, body });
  await screen.findByText(button);
});
