/*
 * Runs the merge flow against the sandbox, from the identification to the last page, and spoils
 * single requests on the way. The cases cover an answer that gets lost, refusals of the merge
 * itself and refusals of the identification. What counts is the page and text that the user ends
 * up with, and that a lost answer does not lead to a second merge.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { press, until, waitForPage } from '../testing.ts';
import { AccountMergeStack } from './AccountMergeStack.tsx';

async function open(fault?: { match: string; kind: 'lose' | 'fail'; status?: number; body?: string }) {
  const app = await startWithSandbox({ person: 'juno' });
  app.sandbox.setAccount('juno@example.com', { user: { vellarinMigrationNeeded: true } });
  if (fault) app.sandbox.faults.push(fault);
  await showScreen(app, 'AccountMergeStack', {
    AccountMergeStack,
    // Empty screens, registered so that navigation to the support has a target.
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
  // The ending is checked because `/merge/identify` contains `/merge` too and must not be counted.
  expect(app.sandbox.carriedOut('/merge').filter(({ call }) => call.endsWith('/merge'))).toHaveLength(1);
  await until(() => expect(selectAuthenticatedUser(app.getState())).toBeNull());
});

test.each<[string, BadDay, page: string, says: RegExp | undefined]>([
  ['refused after the network has repeated it', 'twice', 'AccountMergeComplete', /across Tovra US products/],
  ['refused', { kind: 'fail', status: 400, body: 'The names differ' }, 'AccountMergeSplash', /The names differ/],
  ['refused with the session', 'signed out', 'AccountMergeSplash', undefined],
])('a merge that is %s says what is true', async (_, day, page, says) => {
  const app = await open();
  await press('Log in to Tovra US');
  // Continue is disabled during the check, so pressing it earlier would send nothing.
  await until(() => expect(screen.queryByText('Checking Status')).toBeNull());
  spoil(app, 'POST /us/api/merge', day);
  await press('Continue');
  // Checked in each row: the session must end in the last one and must survive in the other two.
  await until(() => expect(isAskedToSignIn(app)).toBe(day === 'signed out'));
  if (says) await screen.findByText(says);
  await waitForPage(page);
});

test.each([
  ['Match already in progress', 'Continue'],
  ['The names differ', 'Contact support'],
])('after "%s" the way on is "%s"', async (body, button) => {
  await open({ match: '/merge/identify', kind: 'fail', status: 400, body });
  await screen.findByText(button);
});
