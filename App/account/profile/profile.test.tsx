import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { User } from '../../../sandbox/records.ts';
import { confirmEmailAddress, getUser } from '../../core/auth/actions.ts';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { selectHasTrackerPassword } from '../../core/tovraUser/selectors.ts';
import { getAlerts } from '../../device/alert.web.ts';
import { press, type, until, waitForPage } from '../testing.ts';
import { ChangePasswordStack } from './ChangePasswordStack.tsx';
import { ChangeUsernameScreen } from './ChangeUsernameScreen.tsx';
import { getConfirmationLink, isEmailRefused } from './email.ts';
import { NewEmailStack } from './NewEmailStack.tsx';

test.each([
  ['a wrong address, before anybody wants to go on', { email: 'ada@home', wasTried: false }, false],
  ['a wrong address', { email: 'ada@home', wasTried: true }, true],
  ['one below a sub-domain', { email: 'ada@mail.example.co.uk', wasTried: true }, false],
  ['one with an umlaut', { email: 'ada@müller.de', wasTried: true }, false],
  ['two addresses', { email: 'ada@a.de@b.de', wasTried: true }, true],
  ['the own one, whatever it looks like', { email: 'ada@home', ownEmail: 'ada@home', wasTried: true }, false],
  [
    'another than the own one',
    { email: 'eve@b.de', ownEmail: 'ada@b.de', fixedEmail: 'ada@b.de', wasTried: false },
    true,
  ],
  ['the right one, after a typing error was sent', { email: 'ada@b.de', ownEmail: 'ada@b.dee', wasTried: true }, false],
])('%s', (_, typed, isRefused) => expect(isEmailRefused(typed)).toBe(isRefused));

test.each([
  [undefined, 0, /remove=NewEmailStack$/],
  ['authMigration', 0, /remove=NewEmailStack$/],
  ['invest', 0, /&deeplink=\w+%3A%2F%2Fregister%2Ftrading$/],
  ['referral', 0, /register%2Ftrading%3Fattribution%3Dreferral$/],
  ['referral', 1, /\?remove=NewEmailStack&token=@code@$/],
] as const)('the link for %s at level %i', (attribution, level, link) => {
  expect(getConfirmationLink(attribution, level)).toMatch(link);
});

test('an answer about a former user name says nothing about the present one', async () => {
  const answers: Record<string, (isFree: boolean) => void> = {};
  const app = startApp((address) => {
    const username = new URL(address).searchParams.get('username') ?? '';
    return new Promise((resolve) => {
      answers[username] = (isFree) => resolve(answer({ username: isFree }));
    });
  });
  await showScreen(app, 'Change Username', { 'Change Username': ChangeUsernameScreen });
  const isTaken = () => !screen.getByText('Username has been taken').getAttribute('aria-hidden');
  for (const name of ['ada', 'ada_l']) {
    type(name);
    await until(() => expect(answers[name]).toBeTruthy());
  }
  await act(async () => answers.ada_l?.(false));
  await until(() => expect(isTaken()).toBe(true));
  await act(async () => answers.ada?.(true));
  expect(isTaken()).toBe(true);
});

test.each([
  ['whose answer was lost counts', { kind: 'lose', times: 1 }, 'Change Password Confirmed'],
  ['that the network has sent twice counts', undefined, 'Change Password Confirmed'],
  ['of which nobody can tell may have been taken', { kind: 'lose' }, 'Home'],
] as const)('a new password %s, and is sent once', async (_, fault, page) => {
  const app = await startWithSandbox({ person: 'otto' });
  await showScreen(app, 'ChangePasswordStack', { ChangePasswordStack });
  type('Sandbox-1');
  await press('Next');
  await waitForPage('Change Password new');
  const path = '/platform/api/v1/users/self/password';
  if (fault) app.sandbox.faults.push({ match: `PUT ${path}`, ...fault });
  else sendTwice(app, path);
  type('Sandbox-2');
  await press('Set new password', 2);
  await waitForPage(page);
  if (page === 'Home') expect(getAlerts().at(-1)?.message).toContain('The change may have been made');
  const sent = app.sandbox.carriedOut(path);
  expect(sent.filter(({ fields }) => fields.oldPassword === 'Sandbox-1')).toHaveLength(1);
});

test('a wrong current password is asked for again, with the reason, and the new one is kept', async () => {
  const app = await startWithSandbox({ person: 'otto' });
  await showScreen(app, 'ChangePasswordStack', { ChangePasswordStack });
  type('Sandbox-0');
  await press('Next');
  await waitForPage('Change Password new');
  type('Sandbox-2');
  await press('Set new password');
  await waitForPage('Change Password Current');
  expect((await screen.findByRole('alert')).textContent).toBe('Incorrect password');
  type('Sandbox-1');
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Next');
  await waitForPage('Change Password new');
  await press('Set new password');
  await waitForPage('Change Password Confirmed');
});

test.each([
  ['otto', 'only tracks', true],
  ['pia', 'only tracks, with a second factor', true],
  ['rita', 'has not merged her accounts', true],
  ['mara', 'signs in on the exchange', false],
  ['tess', 'has yet to confirm an address', false],
])('%s, who %s, has a password on the tracker: %s', async (person, _, hasPassword) => {
  const { getState } = await startWithSandbox({ person });
  expect(selectHasTrackerPassword(getState())).toBe(hasPassword);
});

test.each([
  ['at once', ''],
  ['after another start of the app', 'tess@exampel.com'],
])('who mistypes a first address can correct it %s, and confirms the right one', async (_, known) => {
  const app = await startWithSandbox({ person: 'tess' });
  const { sandbox, dispatch } = app;
  sandbox.db.put('user', '', { ...(sandbox.db.get('user', 'tess') as User), email: known, emailConfirmed: false });
  await dispatch(getUser());
  await showScreen(app, 'NewEmailStack', { NewEmailStack }, { attribution: 'authMigration' });
  for (const email of ['tess@exampel.com', ' tess@example.com ']) {
    await waitForPage('Change Email');
    type(email);
    await press('Next');
    await waitForPage('Confirm New Email');
    await screen.findByText(email.trim());
    await press('Change email');
  }
  const { code = '', to } = sandbox.db.all('mail').at(-1) ?? {};
  expect(to).toBe('tess@example.com');
  await dispatch(confirmEmailAddress({ token: code }));
  expect(sandbox.db.get('user', 'tess')).toMatchObject({ email: to, emailConfirmed: true });
});
