import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { press, until, waitForPage } from '../../../account/testing.ts';
import { asyncTimeout } from '../../../core/data.ts';
import { showScreen } from '../../../core/store/showScreen.tsx';
import { spoil } from '../../../core/store/spoil.ts';
import { startWithSandbox } from '../../../core/store/startApp.ts';
import { getLoginStatus } from '../../../core/tovraUser/actions.ts';
import { dismissAlert, getAlerts } from '../../../device/alert.web.ts';
import { signIn } from '../../../shell/development/signIn.ts';
import { mainNavRef } from '../../../shell/open/mainNav.ts';
import { bannerEvent } from '../../../ui/banners/banner.ts';
import { PortalProvider } from '../../../ui/utils/Portal.tsx';
import { createSupportTicket, getSupportTickets } from '../actions.ts';
import { selectMessagesByTicketIdMap, selectSupportTickets } from '../selectors.ts';
import { SupportTicketReply } from './ReplyPages.tsx';
import { SupportTicketMessages } from './SupportTicketMessages.tsx';

const Messages = () => (
  <PortalProvider>
    <SupportTicketMessages />
  </PortalProvider>
);

const openTicket = async () => {
  const app = await startWithSandbox({ person: 'mara' });
  await app.dispatch(createSupportTicket({ title: 'Question', message: 'Help', category: 'OTHER' }));
  await app.dispatch(getSupportTickets());
  const id = Object.values(selectSupportTickets(app.getState()))[0]?.id ?? 0;
  await showScreen(app, 'SupportTicketMessages', { SupportTicketMessages: Messages, LoginStack: () => null }, { id });
  await screen.findByText('Help');
  const field = () => screen.getByPlaceholderText('Message') as HTMLTextAreaElement;
  const send = async (text = field().value) => {
    fireEvent.change(field(), { target: { value: text } });
    const button = await screen.findByRole('button', { name: 'Send' });
    await until(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
    fireEvent.click(button);
  };
  const isSent = () => until(() => expect(field().value).toBe(''));
  const own = () => selectMessagesByTicketIdMap(app.getState())[id]?.map(({ message }) => message?.replace('\r', ''));
  return { ...app, field, send, isSent, own };
};

test('a reply whose answer gets lost is with the desk once, and the same words may be said again', async () => {
  const { sandbox, send, isSent, own } = await openTicket();
  const lose = { match: 'POST /com/api/support', kind: 'lose', times: 1 } as const;
  const text = 'Yes,\nplease';
  sandbox.faults.push(lose);
  await send(text);
  await isSent();
  expect(own()).toEqual([text, 'Help']);
  // Nobody can tell, until the next press.
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  sandbox.faults.push(lose, { match: 'GET /com/api/support', kind: 'fail', status: 502, times: 1 });
  await send(text);
  await until(() => expect(banners).toHaveLength(1));
  await send();
  await isSent();
  expect(own()).toEqual([text, text, 'Help']);
});

test('whose session runs out signs in over the reply, and sends it', async () => {
  const { dispatch, sandbox, field, send, isSent, own, ...app } = await openTicket();
  spoil({ dispatch, sandbox, ...app }, '', 'signed out');
  await send('Yes');
  await waitForPage('LoginStack');
  await act(async () => {
    await dispatch(signIn('mara', sandbox.codeFor));
    await dispatch(getLoginStatus());
  });
  act(() => mainNavRef.goBack());
  // What was there goes with each sign-in, and comes again.
  await screen.findByText('Help');
  expect(field().value).toBe('Yes');
  await send();
  await isSent();
  expect(own()).toEqual(['Yes', 'Help']);
});

test('a file that the desk sends without a word does not end the conversation', async () => {
  const { sandbox, getState, send, isSent } = await openTicket();
  const [ticket] = Object.values(selectSupportTickets(getState()));
  const time = '2026-01-01T10:00:00';
  const messages = [{ id: 1, authorIsCustomer: false, time, message: null, uploadedFileName: 'Form.pdf' }];
  const body = { result: { messages, ticket } };
  sandbox.faults.push({ match: 'GET /com/api/support/tickets/', kind: 'fail', status: 200, body });
  await send('Thanks');
  await isSent();
  expect(await screen.findByText(/Form\.pdf/)).toBeTruthy();
});

test('a conversation that cannot be left stays so after a reply', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  await app.dispatch(createSupportTicket({ title: 'Tax number', message: 'Help', category: 'TIN_UPDATE' }));
  await app.dispatch(getSupportTickets());
  const [ticket] = Object.values(selectSupportTickets(app.getState()));
  const params = { id: ticket?.id, disableDismiss: true };
  await showScreen(app, 'SupportTicketMessages', { SupportTicketMessages: Messages, SupportTicketReply }, params);
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('SupportTicketReply', { id: ticket?.id })));
  fireEvent.change((await screen.findAllByPlaceholderText('Message')).at(-1) as HTMLElement, {
    target: { value: 'Here it is' },
  });
  await press('Send');
  await waitForPage('SupportTicketMessages');
  expect(await screen.findByText('Here it is')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
});

test('without a network nobody hears twice that a ticket was not closed', async () => {
  const { sandbox } = await openTicket();
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  onTestFinished(() => online.mockRestore());
  sandbox.faults.push({ match: '/status', kind: 'lose' });
  await press('Close ticket');
  await until(() => expect(getAlerts()).toHaveLength(1));
  await act(() => asyncTimeout(50));
  expect(banners).toEqual([]);
  for (const alert of getAlerts()) act(() => dismissAlert(alert));
});
