import { expect, test } from 'vitest';
import type { User } from '../../sandbox/records.ts';
import { confirmEmailAddress, sendConfirmationEmail } from '../core/auth/actions.ts';
import { selectAccessTokenUser } from '../core/auth/selectors.ts';
import { types } from '../core/auth/types.ts';
import { asyncTimeout } from '../core/data.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { holdAppState } from '../device/testing.ts';
import { signIn } from '../shell/development/signIn.ts';
import { NewEmailStack } from './profile/NewEmailStack.tsx';
import { getPage, until, waitForPage } from './testing.ts';
import { useNavigateToForceEmailConfirmation } from './useNavigateToForceEmailConfirmation.ts';

function Root() {
  useNavigateToForceEmailConfirmation();
  return null;
}

async function start(fields: Partial<User>) {
  const app = await startWithSandbox();
  const change = (changed: Partial<User>) =>
    app.sandbox.db.put('user', '', { ...(app.sandbox.db.get('user', 'tess') as User), ...changed });
  change(fields);
  await app.dispatch(signIn('tess', app.sandbox.codeFor));
  const confirmOnComputer = () => change({ emailConfirmed: true });
  return { ...app, confirmOnComputer, open: () => showScreen(app, 'Root', { Root, NewEmailStack }) };
}
const isSignedIn = ({ getState }: Awaited<ReturnType<typeof start>>) => selectAccessTokenUser(getState()) !== null;

test('an address that was confirmed on a computer counts once the user is back', async () => {
  const app = await start({});
  const send = holdAppState();
  await app.open();
  await waitForPage('Change Email');
  await send('background');
  app.confirmOnComputer();
  await send('active');
  await until(() => expect([isSignedIn(app), getPage()]).toEqual([false, 'Root']));
});

test('after a restart it counts as well, and nobody is asked for it again', async () => {
  const app = await start({});
  app.confirmOnComputer();
  await app.open();
  await until(() => expect(isSignedIn(app)).toBe(false));
  await asyncTimeout(250);
  expect(getPage()).toBe('Root');
});

test('who could not be signed out after following the link is at the next start', async () => {
  const app = await start({});
  await app.dispatch(sendConfirmationEmail());
  app.sandbox.faults.push({ match: 'DELETE /platform/api/v1/authenticate', kind: 'fail', times: 1 });
  await app.dispatch(confirmEmailAddress({ token: app.sandbox.db.all('mail').at(-1)?.code ?? '' }));
  expect(isSignedIn(app)).toBe(true);
  await app.open();
  await until(() => expect(isSignedIn(app)).toBe(false));
});

test.each([
  ['was confirmed before the sign-in', { emailConfirmed: true }, types.CHECK_EMAIL_CONFIRMATION_SUCCESS],
  ['cannot be asked for', {}, types.CHECK_EMAIL_CONFIRMATION_FAILURE],
])('a temporary user whose address %s stays signed in', async (_, fields, end) => {
  const app = await start(fields);
  if (end === types.CHECK_EMAIL_CONFIRMATION_FAILURE)
    app.sandbox.faults.push({ match: 'GET /platform/api/v1/users/self', kind: 'fail', status: 401 });
  await app.open();
  await until(() => expect(app.actions.map(({ type }) => type)).toContain(end));
  await waitForPage('Change Email');
  expect(isSignedIn(app)).toBe(true);
});
