import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../../core/environment.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { resetPassword } from '../../core/tovraUser/actions.ts';
import { getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import type { GeetestEnd } from '../../vendors/Geetest.tsx';
import { LoginStack } from '../signIn/LoginStack.tsx';
import { selectSignedInAs } from '../useCombinedLogout.ts';
import { ResetPasswordStack } from './ResetPasswordStack.tsx';

vi.mock('../../vendors/Recaptcha.tsx', () => ({
  Recaptcha: ({ onToken }: { onToken: (token: string) => void }) => {
    useState(() => setTimeout(() => onToken('token')));
    return null;
  },
}));
const vendors = vi.hoisted(() => ({ solve: undefined as ((end: GeetestEnd) => void) | undefined }));
vi.mock('../../vendors/Geetest.tsx', () => ({
  Geetest: ({ onEnd }: { onEnd: (end: GeetestEnd) => void }) => {
    vendors.solve = onEnd;
    return null;
  },
}));
Object.assign(environment, { recaptchaTovraSiteKey: 'exchange' });

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
beforeEach(() => {
  banners.length = 0;
});
const route = (): string | undefined => mainNavRef.getCurrentRoute()?.name;
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

const onTracker = '/platform/api/v1/users/self/forgot-password';
const onExchange = '/com/api/users/public_change_password';
test.each([
  ['neither server can look', [onTracker, onExchange], 'Forgot Password'],
  ['one of them could', [onTracker], 'Confirm Email'],
])('a forgotten password: %s', async (_case, faulty, page) => {
  const app = await startWithSandbox({ changes: { tovraUser: { region: 'TOVRA_COM' } } });
  app.sandbox.faults.push(...faulty.map((match) => ({ match, kind: 'fail', status: 503 }) as const));
  await showScreen(app, 'LoginStack', { LoginStack }, { username: 'mara@example.com' });
  fireEvent.click(screen.getByRole('link', { name: 'Forgot password?' }));
  await press('Request reset link');
  await waitFor(() => expect(banners.length > 0 || route() === 'Confirm Email').toBe(true));
  expect([route(), banners.length]).toEqual([page, page === 'Confirm Email' ? 0 : 1]);
});

test('a link without an address has nothing to offer, and says so', async () => {
  const app = await startWithSandbox();
  await showScreen(app, 'ResetPasswordStack', { ResetPasswordStack }, { token: '123' });
  await waitFor(() => expect(route()).toBe('Home'));
  expect(banners).toEqual(['Email verification link expired']);
});

test('where the answer to a new password is lost, nobody claims that it failed', async () => {
  const app = await startWithSandbox();
  app.sandbox.faults.push({ match: 'complete_password_reset', kind: 'lose', times: 1 });
  // The "+" of an address comes out of a link as a space.
  const params = { token: '123', email: 'ada new@example.com', region: 'TOVRA_COM' };
  app.sandbox.setAccount('mara@example.com', {});
  await showScreen(app, 'ResetPasswordStack', { ResetPasswordStack }, params);
  await press('Set new password');
  expect(screen.getByText('Minimum 8 characters')).toBeDefined();
  fireEvent.change(screen.getByLabelText('Password'), { target: { value: 'Sandbox-12' } });
  await press('Set new password');
  await waitFor(() => expect(route()).toBe('Home'));
  expect(getAlerts().map(({ title }) => title)).toEqual(['No answer']);
  const sent = app.actions.filter(({ type }) => type === 'tovraUser/COMPLETE_PASSWORD_RESET_REQUEST');
  expect(sent).toHaveLength(1);
});

test.each(['hang', 'fail'] as const)(
  'who hears of the new password is signed out by then, though the servers %s',
  async (kind) => {
    const app = await startWithSandbox({ person: 'mara' });
    const { faults, codeFor } = app.sandbox;
    const [email, region] = ['mara@example.com', 'TOVRA_COM'] as const;
    await app.dispatch(resetPassword({ captcha: {}, email, region }));
    const token = await codeFor(email);
    faults.push({ match: '/api/logout', kind }, { match: '/platform/', kind: 'hang' });
    await showScreen(app, 'ResetPasswordStack', { ResetPasswordStack }, { token, email, region });
    fireEvent.change(screen.getByLabelText('Password'), { target: { value: 'Sandbox-12' } });
    await press('Set new password');
    await waitFor(() => expect(app.actions.map(({ type }) => type)).toContain('tovraUser/LOGOUT_TOVRA_REQUEST'));
    act(() => mainNavRef.goBack());
    await screen.findByText('Your password has been reset');
    expect(selectSignedInAs(app.getState())).toBeUndefined();
    expect(banners).toEqual(['Signed out of mara@example.com']);
  },
);

test('who goes back before the answer is not led on by it', async () => {
  const app = await startWithSandbox({ changes: { tovraUser: { region: 'TOVRA_COM' } } });
  app.sandbox.faults.push({ match: onExchange, kind: 'late', ms: 200 });
  await showScreen(app, 'LoginStack', { LoginStack }, { username: 'mara@example.com' });
  fireEvent.click(screen.getByRole('link', { name: 'Forgot password?' }));
  await press('Request reset link');
  act(() => mainNavRef.goBack());
  await waitFor(() => expect(app.actions.map(({ type }) => type)).toContain('tovraUser/RESET_PASSWORD_SUCCESS'));
  await act(async () => {});
  expect(route()).toBe('Sign In Home');
});

test('where the hidden captcha is not believed, the refusal that counts is told, once', async () => {
  const app = await startWithSandbox();
  app.sandbox.captcha.rule = 'puzzle';
  const params = { token: '123', email: 'mara@example.com', region: 'TOVRA_COM' };
  await showScreen(app, 'ResetPasswordStack', { ResetPasswordStack }, params);
  fireEvent.change(await screen.findByLabelText('Password'), { target: { value: 'Sandbox-12' } });
  await press('Set new password');
  await waitFor(() => expect(vendors.solve).toBeDefined());
  expect(banners).toEqual([]);
  app.sandbox.captcha.given.set('solved', 'solution');
  act(() => vendors.solve?.({ solved: { geetest_validate: 'solved' } }));
  await waitFor(() => expect(banners).toEqual([expect.stringMatching(/^Invalid code/)]));
});
