import { act, fireEvent, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { Fault } from '../../../../sandbox/faults.ts';
import { getPage, press, until, waitForPage } from '../../../account/testing.ts';
import { showScreen } from '../../../core/store/showScreen.tsx';
import { spoil } from '../../../core/store/spoil.ts';
import { answer, startApp, startWithSandbox } from '../../../core/store/startApp.ts';
import { getLoginStatus, logoutTovra } from '../../../core/tovraUser/actions.ts';
import { tokenOf } from '../../../core/tovraUser/testing.ts';
import { signIn } from '../../../shell/development/signIn.ts';
import { mainNavRef } from '../../../shell/open/mainNav.ts';
import { bannerEvent } from '../../../ui/banners/banner.ts';
import { createSupportTicket, getSupportTickets } from '../actions.ts';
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

const write = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('the desk gets the whole transaction ID, however long it is', async () => {
  await open({ tovraAccessToken: tokenOf({ mid: 1 }) }, { title: 'Missing', category: 'CRYPTO_DEPOSIT' });
  await press('Next');
  const field = (await screen.findByPlaceholderText('Transaction ID')) as HTMLInputElement;
  const id = '5'.repeat(88);
  // As browsers and phones paste.
  write('Transaction ID', field.maxLength > 0 ? id.slice(0, field.maxLength) : id);
  expect(field.value).toBe(id);
});

const openWithDesk = async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const send = async (title: string) => {
    await showScreen(
      app,
      'NewSupportTicketStack',
      { NewSupportTicketStack, LoginStack: () => null },
      { title, category: 'OTHER' },
    );
    write('Enter message', 'Help');
    await press('Next');
    await waitForPage('NewSupportTicketOptionalDoc');
    // What there is already.
    await until(() => expect(app.actions.at(-1)?.type).toBe('tovraSupport/GET_SUPPORT_TICKETS_SUCCESS'));
  };
  const received = async () => {
    const { error, payload } = await app.dispatch(getSupportTickets());
    return error ? 0 : payload.result.length;
  };
  return { ...app, send, received };
};

const lost = { match: 'POST /com/api/support/tickets', kind: 'lose', times: 1 } as const;
const unreadable = { match: 'GET /com/api/support/tickets', kind: 'fail', status: 502 } as const;
test.each<[string, Fault[], Fault[], presses: number, tickets: number]>([
  ['is found at once', [lost], [], 1, 1],
  ['is found at the next press', [lost, unreadable], [], 2, 1],
  ['cannot be looked for', [lost, unreadable], [unreadable], 2, 2],
  ['never arrived', [{ ...lost, kind: 'fail', status: 502 }], [], 2, 1],
])('a ticket whose answer gets lost, and that %s, is with the desk', async (_, first, second, presses, tickets) => {
  const { sandbox, send, received, dispatch } = await openWithDesk();
  // An older one of the same title is another one.
  await dispatch(createSupportTicket({ title: 'Question', message: 'Help' }));
  await send('Question');
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  sandbox.faults.push(...first);
  await press('Submit');
  if (presses > 1) {
    await until(() => expect(banners).toHaveLength(1));
    sandbox.faults.splice(0, Number.POSITIVE_INFINITY, ...second);
    await press('Submit');
  }
  await waitForPage('NewSupportTicketConfirmation');
  expect(banners).toHaveLength(presses - 1);
  sandbox.faults.length = 0;
  expect(await received()).toBe(1 + tickets);
});

test('whose session runs out while writing signs in over the letter, and sends it', async () => {
  const { dispatch, ...app } = await openWithDesk();
  await app.send('Question');
  spoil({ dispatch, ...app }, '', 'signed out');
  await press('Submit');
  await waitForPage('LoginStack');
  await act(async () => {
    await dispatch(signIn('mara', app.sandbox.codeFor));
    await dispatch(getLoginStatus());
  });
  act(() => mainNavRef.goBack());
  await waitForPage('NewSupportTicketOptionalDoc');
  await press('Submit');
  await waitForPage('NewSupportTicketConfirmation');
  expect(await app.received()).toBe(1);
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
