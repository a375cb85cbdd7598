import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { newId } from '../../../sandbox/db.ts';
import { makePortfolio } from '../../../sandbox/portfolios.ts';
import { login } from '../../core/auth/actions.ts';
import { selectAccessToken } from '../../core/auth/selectors.ts';
import { asyncTimeout } from '../../core/data.ts';
import { environment } from '../../core/environment.ts';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectIsUserTovraAuthenticated, selectTovraAccessToken } from '../../core/tovraUser/selectors.ts';
import { signIn as signInAs } from '../../shell/development/signIn.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { getPortfolios, setSelectedPortfolioId } from '../../track/portfolios/actions.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import type { GeetestChallenge, GeetestEnd } from '../../vendors/Geetest.tsx';
import { LoginStack } from './LoginStack.tsx';

/** What the vendors' pages would do: the hidden one gives tokens by itself, the other one waits for the user. */
const vendors = vi.hoisted(() => ({
  newToken: (): string => '',
  solve: undefined as ((end: GeetestEnd) => void) | undefined,
  challenge: '',
}));
vi.mock('../../vendors/Recaptcha.tsx', () => ({
  Recaptcha: ({ onToken }: { onToken: (token: string) => void }) => {
    // Once in its life.
    useState(() => setTimeout(() => onToken(vendors.newToken())));
    return null;
  },
}));
vi.mock('../../vendors/Geetest.tsx', () => ({
  Geetest: ({ challenge, onEnd }: { challenge: GeetestChallenge; onEnd: (end: GeetestEnd) => void }) => {
    vendors.challenge = challenge.challenge;
    vendors.solve = onEnd;
    return null;
  },
}));

let nameByGoogle = (_token: string) => {};
vi.mock('../../vendors/googleSignIn', () => ({
  isGoogleAvailable: async () => true,
  askGoogle: () =>
    new Promise<string>((resolve) => {
      nameByGoogle = resolve;
    }),
}));

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
beforeEach(() => {
  banners.length = 0;
  vendors.solve = undefined;
  Object.assign(environment, { recaptchaSiteKey: 'tracker', recaptchaTovraSiteKey: 'exchange' });
});

async function openSignIn(rule: 'none' | 'once' | 'puzzle') {
  const app = await startWithSandbox({ changes: { tovraUser: { region: 'TOVRA_COM' } } });
  const { given } = app.sandbox.captcha;
  app.sandbox.captcha.rule = rule;
  vendors.newToken = () => {
    const token = newId();
    given.set(token, 'token');
    return token;
  };
  await showScreen(app, 'LoginStack', { LoginStack, Modal_AddTransactionStack: () => null });
  const type = (name: string, value: string) => fireEvent.change(screen.getByLabelText(name), { target: { value } });
  const signIn = async (email: string, password = 'Sandbox-1') => {
    type('Email address', email);
    type('Password', password);
    // A double tap. What follows sooner than this would belong to it.
    await asyncTimeout(260);
    fireEvent.click(screen.getByRole('button', { name: 'Sign in' }));
    fireEvent.click(screen.getByRole('button', { name: 'Sign in' }));
  };
  const solved = () => {
    given.set('solved', 'solution');
    return { solved: { geetest_validate: 'solved' } };
  };
  const isIdle = () => waitFor(() => expect(screen.getByRole('button', { name: 'Sign in' }).ariaBusy).not.toBe('true'));
  return { app, signIn, solved, isIdle, sent: () => app.sandbox.carriedOut('/api/users/login').length };
}
const refusal = () => screen.queryByRole('alert')?.textContent;
const route = () => mainNavRef.getCurrentRoute()?.name;

test('after a wrong password, the right one signs in, once for two taps; its captcha serves one request', async () => {
  const { app, signIn, isIdle, sent } = await openSignIn('once');
  await signIn('mara@example.com', 'wrong');
  await waitFor(() => expect(refusal()).toBe('Region, email, or password is invalid'));
  await isIdle();
  await signIn(' mara@example.com ');
  await waitFor(() => expect(route()).toBe('Home'));
  expect(selectIsUserTovraAuthenticated(app.getState())).toBe(true);
  expect(sent()).toBe(1);
});

test('whose session has run out signs in anew with the first press', async () => {
  const { app, signIn } = await openSignIn('none');
  await act(() => app.dispatch(signInAs('otto', app.sandbox.codeFor)));
  const ended = selectAccessToken(app.getState());
  spoil(app, '', 'signed out');
  await signIn('otto@example.com');
  await waitFor(() => expect(route()).toBe('Home'));
  expect(selectAccessToken(app.getState())).not.toBe(ended);
});

test('where the hidden captcha is not believed, the user solves another; who closes it is told nothing', async () => {
  const { signIn, solved, isIdle } = await openSignIn('puzzle');
  await signIn('mara@example.com');
  await waitFor(() => expect(vendors.solve).toBeDefined());
  const first = vendors.challenge;
  act(() => vendors.solve?.('closed'));
  await isIdle();
  expect([refusal(), banners]).toEqual([undefined, []]);

  await signIn('mara@example.com');
  await waitFor(() => expect(vendors.challenge).not.toBe(first));
  act(() => vendors.solve?.('failed'));
  await waitFor(() => expect(banners).toEqual(['Captcha failed, please try again']));
  await isIdle();

  vendors.solve = undefined;
  await signIn('mara@example.com');
  await waitFor(() => expect(vendors.solve).toBeDefined());
  act(() => vendors.solve?.(solved()));
  await waitFor(() => expect(route()).toBe('Home'));
});

test('a captcha that came without content keeps nobody out', async () => {
  const { app, signIn, isIdle } = await openSignIn('puzzle');
  await signIn('mara@example.com');
  await waitFor(() => expect(vendors.solve).toBeDefined());
  app.sandbox.faults.push({ match: 'geetest/challenge', kind: 'fail', status: 200, body: null, times: 1 });
  act(() => vendors.solve?.('closed'));
  await waitFor(() => expect(app.sandbox.faults).toHaveLength(0));
  await isIdle();

  vendors.solve = undefined;
  await signIn('mara@example.com');
  await waitFor(() => expect(vendors.solve).toBeDefined());
});

test('a substitute that is refused is given up, so that the phone is not locked out', async () => {
  const { app, signIn, solved } = await openSignIn('puzzle');
  app.dispatch({ type: 'tovraUser/DO_GOOGLE_LOGIN_SUCCESS', payload: { result: { captchaSubstitute: 'used up' } } });
  await signIn('mara@example.com');
  await waitFor(() => expect(vendors.solve).toBeDefined());
  expect(app.getState().tovraUser.captchaSubstitute).toBeNull();
  act(() => vendors.solve?.(solved()));
  await waitFor(() => expect(route()).toBe('Home'));
});

test.each([
  ['POST /platform/api/v2/authenticate', 'otto'],
  ['POST /com/api/users/login', 'mara'],
])('a lost answer to %s blames nobody for a wrong password, and leaves the phone as it was', async (match, name) => {
  const { app, signIn } = await openSignIn('none');
  app.dispatch(setSelectedPortfolioId('mine'));
  app.sandbox.faults.push({ match, kind: 'lose', times: 2 });
  await signIn(`${name}@example.com`);
  await waitFor(() => expect(banners).not.toHaveLength(0));
  expect(refusal()).toBeUndefined();
  expect(app.getState().portfolios.selectedPortfolioId).toBe('mine');
});

test.each(['POST /platform/api/v2/authenticate', 'POST /com/api/users/login'])(
  'whoever closed the page before %s answered does not take the phone from who signs in next',
  async (match) => {
    const { app, signIn } = await openSignIn('none');
    app.sandbox.faults.push({ match, kind: 'late', ms: 2500, times: 1 });
    await signIn('mara@example.com');
    await waitFor(() => expect(app.sandbox.faults).toHaveLength(0));
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    await act(async () => mainNavRef.navigate('LoginStack' as never));
    await signIn('otto@example.com');
    await waitFor(() => expect(route()).toBe('Home'));
    await act(() => asyncTimeout(2500));
    expect([app.getState().auth.user?.email, selectTovraAccessToken(app.getState())]).toEqual([
      'otto@example.com',
      null,
    ]);
    expect([route(), banners]).toEqual(['Home', []]);
  },
);

test('whom Google names after somebody else has signed in does not take the phone either', async () => {
  const { app, signIn } = await openSignIn('none');
  fireEvent.click(await screen.findByRole('button', { name: /Google/ }));
  await signIn('otto@example.com');
  await waitFor(() => expect(route()).toBe('Home'));
  nameByGoogle('mara@example.com');
  await act(() => asyncTimeout(300));
  expect(app.sandbox.carriedOut('/google_login')).toEqual([]);
});

test('whom Google signs in after the page was closed stays where they have gone since', async () => {
  const { app } = await openSignIn('none');
  fireEvent.click(await screen.findByRole('button', { name: /Google/ }));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Modal_AddTransactionStack')));
  nameByGoogle('mara@example.com');
  await waitFor(() => expect(selectIsUserTovraAuthenticated(app.getState())).toBe(true));
  await act(() => asyncTimeout(50));
  expect(route()).toBe('Modal_AddTransactionStack');
});

test('a code whose answer was lost is not called invalid, and the next one counts', async () => {
  const { app, signIn } = await openSignIn('none');
  const field = () => screen.getByLabelText<HTMLInputElement>('Authentication Code');
  const enter = async (code: string) => {
    fireEvent.change(field(), { target: { value: code } });
    expect(field().value).toBe(code);
    await waitFor(() => expect(field().value).toBe(''));
  };
  await signIn('kai@example.com');
  await waitFor(() => expect(route()).toBe('Enter Login MFA Code'));
  app.sandbox.faults.push({ match: 'POST /com/api/login_with_mfa', kind: 'fail', status: 502, times: 1 });
  const code = await app.sandbox.codeFor('kai@example.com');
  await enter(code);
  expect([refusal(), banners.length]).toEqual([undefined, 1]);
  await enter('000000');
  expect([refusal(), banners.length]).toEqual(['Invalid code', 1]);
  fireEvent.change(field(), { target: { value: code } });
  await waitFor(() => expect(route()).toBe('Home'));
});

test('an account linked to the exchange gets both sessions, with one code', async () => {
  const { app, signIn } = await openSignIn('none');
  app.sandbox.setAccount('otto@example.com', { mfa: 'sms', phone: '+49 30 1234' });
  await signIn('otto@example.com');
  await waitFor(() => expect(route()).toBe('Enter Login MFA Code'));
  expect(selectIsUserTovraAuthenticated(app.getState())).toBe(false);
  const code = await app.sandbox.codeFor('otto@example.com');
  fireEvent.change(screen.getByLabelText('Authentication Code'), { target: { value: code } });
  await waitFor(() => expect(route()).toBe('Home'));
  expect(selectIsUserTovraAuthenticated(app.getState())).toBe(true);
  expect(app.getState().auth.user?.email).toBe('otto@example.com');
});

test.each([
  ['otto@example.com', false],
  ['Otto', false],
  ['mara@example.com', true],
])('over a page of otto, who has connected exchanges, %s is asked to give them up: %s', async (email, isAsked) => {
  const { app, signIn } = await openSignIn('none');
  const { id } = makePortfolio(app.sandbox, 'profile-otto', { name: 'Main' });
  await app.dispatch(login({ username: 'otto@example.com', password: 'Sandbox-1' }));
  await app.dispatch(getPortfolios());
  const connections = { 1: { id: '1', exchangeId: 'kraken', portfolioIds: [id] } };
  app.dispatch({ type: REHYDRATE, key: 'secureRoot', payload: { connections } });
  await signIn(email);
  if (isAsked) await screen.findByRole('dialog');
  else await waitFor(() => expect(route()).toBe('Home'));
});

test.each([
  ['his own', ['main'], 'nothing'],
  ["somebody else's", ['theirs'], 'exchangeConnectionsFoundUserDialog'],
] as const)(
  'exchange connections on the phone are %s (%j): whoever signs in and leaves is told %s',
  async (_whose, of, dialog) => {
    const app = await startWithSandbox();
    const { id } = makePortfolio(app.sandbox, 'profile-otto', { name: 'Main' });
    const portfolioIds = of.map((name) => (name === 'main' ? id : name));
    app.dispatch({
      type: REHYDRATE,
      key: 'secureRoot',
      payload: { connections: { 1: { id: '1', exchangeId: 'kraken', portfolioIds } } },
    });
    await showScreen(app, 'LoginStack', { LoginStack }, { preventDismissal: true });
    await app.dispatch(login({ username: 'otto@example.com', password: 'Sandbox-1' }));
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    await waitFor(() =>
      expect(app.actions.some(({ type }) => type === 'portfolios/GET_PORTFOLIOS_SUCCESS')).toBe(true),
    );
    const shown = Object.entries(app.getState().globalDialogs).filter(([, value]) => value);
    expect(shown.map(([key]) => key)).toEqual(dialog === 'nothing' ? [] : [dialog]);
  },
);
