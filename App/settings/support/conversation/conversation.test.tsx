import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, waitForPage } from '../../../account/testing.ts';
import { showScreen } from '../../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../../core/store/startApp.ts';
import { mainNavRef } from '../../../shell/open/mainNav.ts';
import { PortalProvider } from '../../../ui/utils/Portal.tsx';
import { createSupportTicket, getSupportTickets } from '../actions.ts';
import { selectSupportTickets } from '../selectors.ts';
import { SupportTicketReply } from './ReplyPages.tsx';
import { SupportTicketMessages } from './SupportTicketMessages.tsx';

const Messages = () => (
  <PortalProvider>
    <SupportTicketMessages />
  </PortalProvider>
);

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
