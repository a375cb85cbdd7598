/*
 * Walks through the registration against the sandbox server, from the first page to where the user
 * ends up. The helpers open the stack for a visitor, tick the agreement and fill in the form; the
 * tests then look at the current route and at the requests that the sandbox carried out. The
 * captcha is replaced, so no test waits for a real one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { environment } from '../../core/environment.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectTovraAccessToken } from '../../core/tovraUser/selectors.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import '../../shell/navigation/hostedPageTable.ts';
import { RegistrationStack } from './RegistrationStack.tsx';

vi.mock('../../vendors/Recaptcha.tsx', () => ({
  Recaptcha: ({ onToken }: { onToken: (token: string) => void }) => {
    // The initialiser of useState runs once per mount, so one token is given for each captcha
    // shown. The timeout puts it off until rendering is over, as a component must not set its
    // parent's state while it renders.
    useState(() => setTimeout(() => onToken('token')));
    return null;
  },
}));
Object.assign(environment, { recaptchaTovraSiteKey: 'exchange' });
const route = () => mainNavRef.getCurrentRoute();
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

/**
 * The visitor is written to the store and to the sandbox, so that the app and the server agree on
 * where the user lives.
 */
async function openForm(visitor: { country: string; state?: string }) {
  const app = await startWithSandbox({ changes: { tovraUser: visitor, onboarding: { firstOpenReferralCode: 'ada' } } });
  Object.assign(app.sandbox.visitor, visitor);
  await showScreen(app, 'RegistrationStack', { RegistrationStack, LoginStack: () => null });
  return app;
}
async function register(email: string) {
  fireEvent.change(await screen.findByLabelText('Email'), { target: { value: email } });
  fireEvent.change(screen.getByLabelText('Password'), { target: { value: 'Sandbox-12' } });
  // Takes the last one, in case more than one button has this name. The two clicks in a row are
  // meant: the lock in CreateAccount has to make a single request of them.
  const button = screen.getAllByRole('button', { name: 'Register' }).at(-1) as HTMLElement;
  fireEvent.click(button);
  fireEvent.click(button);
}
/**
 * Tries without the tick first, and so checks in each test that the page stays and says why.
 */
async function agree() {
  await press('Use an email to register');
  expect(screen.getByRole('alert').textContent).toBe('Please confirm to proceed');
  fireEvent.click(screen.getByRole('checkbox'));
  await press('Use an email to register');
}

test('who lives in the United States is offered no other platform, and brings the code of an install link', async () => {
  const { sandbox, getState } = await openForm({ country: 'US' });
  expect(route()?.name).toBe('Register');
  await agree();
  await register(' new@example.com ');
  await waitFor(() => expect(route()?.name).toBe('PushNotificationsPrompt'));
  // The array must match in length too, so a second request from the double click would fail here.
  // The address has lost the blanks that were typed around it.
  expect(sandbox.carriedOut('POST /us/api/users/create').map(({ fields }) => fields)).toMatchObject([
    { email: 'new@example.com', referralCode: 'ada' },
  ]);
  expect(selectTovraAccessToken(getState())).toBeTruthy();
  expect(getState().onboarding).toMatchObject({ firstOpenReferralCode: null, localReferralCode: null });
  // Going back does not lead to the form of an account that is there.
  mainNavRef.goBack();
  await waitFor(() => expect(route()?.name).toBe('Home'));
});

test('in New York the registration ends with the account', async () => {
  await openForm({ country: 'US', state: 'NY' });
  await agree();
  await register('new@example.com');
  await waitFor(() => expect(route()?.name).toBe('Home'));
});

// The first address was never tried without an answer, so its refusal opens the prompt. The second
// is created while its answer is lost; the next try is refused as well, but now leads to the login
// with the address filled in.
test('an address in use: somebody else has it, or the user himself, whose answer was lost', async () => {
  const { sandbox } = await openForm({ country: 'US' });
  await agree();
  await register('juno@example.com');
  await screen.findByText('Email in use');
  await press('Ok');

  sandbox.faults.push({ match: 'POST /us/api/users/create', kind: 'lose', times: 1 });
  await register('new@example.com');
  await waitFor(() => expect(sandbox.carriedOut('/api/users/create')).toHaveLength(1));
  // Waits for the button to have its name again before the form is sent a second time.
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Register' })).not.toHaveLength(0));
  await register('new@example.com');
  await waitFor(() => expect(route()).toMatchObject({ name: 'LoginStack', params: { username: 'new@example.com' } }));
});
