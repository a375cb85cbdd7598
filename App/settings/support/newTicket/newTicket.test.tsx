import { act, fireEvent, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { getPage, press, until, waitForPage } from '../../../account/testing.ts';
import { showScreen } from '../../../core/store/showScreen.tsx';
import { answer, startApp } from '../../../core/store/startApp.ts';
import { logoutTovra } from '../../../core/tovraUser/actions.ts';
import { tokenOf } from '../../../core/tovraUser/testing.ts';
import { selectPostSupportAuthIntent } from '../selectors.ts';
import { NewSupportTicketStack } from './NewSupportTicketStack.tsx';

const ticket = { title: 'KYC error', category: 'IDENTITY_VERIFICATION' };
const open = async (tovraUser: object, params = ticket) => {
  const app = startApp(async () => answer({}), { tovraUser });
  await showScreen(
    app,
    'NewSupportTicketStack',
    { NewSupportTicketStack, SupportAuthenticationStack: () => null },
    params,
  );
  return app;
};

test('whom the desk does not know proves an address first, and loses nothing by it', async () => {
  const { getState } = await open({});
  await waitForPage('SupportAuthenticationStack');
  expect(selectPostSupportAuthIntent(getState())).toEqual({ type: 'CREATE', ...ticket, errorInfo: undefined });
});

test('a proof that runs out while the user writes takes nothing away', async () => {
  const now = Date.now();
  const { dispatch } = await open({ supportAccessToken: tokenOf({ exp: now / 1000 + 60 }) });
  fireEvent.change(await screen.findByPlaceholderText('Enter message'), { target: { value: 'A long story' } });
  const clock = vi.spyOn(Date, 'now').mockReturnValue(now + 120_000);
  onTestFinished(() => clock.mockRestore());
  await act(async () => dispatch({ type: 'anything' }));
  await press('Next');
  await waitForPage('NewSupportTicketOptionalDoc');
  expect(screen.getByPlaceholderText('Enter message')).toHaveProperty('value', 'A long story');
});

test('a title may be short while it is the one that the app has given', async () => {
  await open({ tovraAccessToken: tokenOf({ mid: 1 }) }, { ...ticket, title: 'KYC' });
  const title = await screen.findByPlaceholderText('Title');
  fireEvent.change(title, { target: { value: 'KY' } });
  await press('Next');
  expect(screen.getByRole('alert').textContent).toBe('Title must be more than 3 characters');
  fireEvent.change(title, { target: { value: 'KYC' } });
  await press('Next');
  await waitForPage('NewSupportTicketOptionalDoc');
});

test('who signs out leaves no half-written ticket to the next one', async () => {
  const { dispatch } = await open({ tovraAccessToken: tokenOf({ mid: 1 }) });
  await screen.findByPlaceholderText('Enter message');
  await act(async () => dispatch(logoutTovra()));
  await until(() => expect(getPage()).toBe('Home'));
});
