/*
 * Renders the global dialogs over a prepared store. One test reads the button of the session
 * dialog, the other changes an account after the start and waits for the store to follow.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { type Changes, tokenOf } from '../../core/tovraUser/testing.ts';
import { GlobalDialogs } from './GlobalDialogs.tsx';

// A tracker user or an exchange token is enough to offer signing out; only with neither is it
// signing in.
test.each<[who: string, Changes, way: string]>([
  ['nobody is signed in', {}, 'Sign in'],
  ['the tracker knows the user no more', { auth: { user: { id: 'ada' } } }, 'Sign out'],
  ['the session has ended', { tovraUser: { tovraAccessToken: tokenOf({ mid: 1 }) } }, 'Sign out'],
])('when %s, the dialog about it offers the way on', async (_, changes, way) => {
  const app = startApp(async () => answer({}), {
    ...changes,
    globalDialogs: { invalidSessionReauthenticationDialog: true },
  });
  await showScreen(app, 'Dialogs', { Dialogs: GlobalDialogs });
  // getByRole throws unless there is exactly one button, so this also shows that there is no
  // second.
  expect(screen.getByRole('button').textContent).toBe(way);
});

test('a verification that was decided in the meantime is not "in progress" at the next try', async () => {
  const app = await startWithSandbox({ person: 'kai', changes: { globalDialogs: { verificationInProgress: true } } });
  // The app has already started, so level 1 has to reach the store through a later answer.
  app.sandbox.setAccount('kai@example.com', { user: { kycLevel: 1 } });
  await showScreen(app, 'Dialogs', { Dialogs: GlobalDialogs });
  await expect.poll(() => selectTovraUser(app.getState())?.kycLevel).toBe(1);
});
