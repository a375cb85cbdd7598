import { expect, test } from 'vitest';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { loginWithTovra } from '../../core/tovraUser/actions.ts';
import { getAlerts } from '../../device/alert.web.ts';
import {
  createSupportTicket,
  getSupportOnlyToken,
  getSupportTicketMessages,
  getSupportTickets,
  getSupportVerificationCode,
  sendSupportTicketMessage,
  updatePostSupportAuthIntent,
  updateSupportTicketStatus,
} from './actions.ts';
import { initialState, reducer } from './reducer.ts';
import { selectMessagesByTicketIdMap, selectSupportTickets } from './selectors.ts';
import { getCategoryValue, getDetailsPage, searchCategories, ticketParts } from './ticketForm.ts';
import { TovraSupportCategory, types, VLSupportCategory } from './types.ts';

const file = { name: 'a.jpg', type: 'image/jpeg', uri: 'file:///a.jpg' };

test('a ticket becomes its parts: what is not known is left out', () => {
  expect(
    Object.entries(
      ticketParts({
        category: 'CRYPTO_DEPOSIT',
        title: 'Lost',
        message: '',
        supportFiles: [file, file],
        txId: '0xab',
        coin: 'BTC',
        wallet: 'btc',
        date: new Date(1_700_000_000_500),
        size: 0.000_000_05,
      }),
    ).filter(([, value]) => value !== undefined),
  ).toEqual([
    ['category', 'crypto deposit'],
    ['title', 'Lost'],
    ['message', ''],
    ['supportFile_0', file],
    ['supportFile_1', file],
    ['txid', '0xab'],
    ['coin', 'BTC'],
    ['wallet', 'btc'],
    ['date', '1700000000.5'],
    ['size', '0.00000005'],
  ]);
  expect(ticketParts({ title: 'Hello', message: '', size: 0 })).toMatchObject({ category: 'other', size: undefined });
});

test.each([
  ['COIN_CHART', 'coin chart', 'NewSupportTicketOptionalDoc'],
  ['FIAT_DEPOSIT', 'fiat deposit', 'NewSupportTicketFiatDeposit'],
  ['CRYPTO_DEPOSIT', 'crypto deposit', 'NewSupportTicketCryptoDeposit'],
  ['NO_SUCH_THING', 'other', 'NewSupportTicketOptionalDoc'],
  ['constructor', 'other', 'NewSupportTicketOptionalDoc'],
])('the category %s is sent as "%s", and leads to %s', (key, value, page) => {
  expect([getCategoryValue(key), getDetailsPage(key)]).toEqual([value, page]);
});

test('a search looks at the keys', () => {
  expect(searchCategories(TovraSupportCategory, 'withdrawal')).toEqual(['CRYPTO_WITHDRAWAL', 'FIAT_WITHDRAWAL']);
  expect(searchCategories(VLSupportCategory, 'withdrawal')).toEqual([]);
  expect(searchCategories(VLSupportCategory, 'Chart')).toEqual(['COIN_CHART', 'PORTFOLIO_CHART']);
});

test('messages are kept the newest first, whatever order they come in', () => {
  const message = (id: number, time: string) => ({ id, time, message: '', authorIsCustomer: true });
  const messages = [
    message(1, '2026-01-01T10:00:00'),
    message(2, '2026-01-01T12:00:00Z'),
    message(3, '2026-01-01T11:00:00'),
  ];
  const ticket = { id: 7, title: 'A', category: 'other', status: 'pending' };
  const state = reducer(initialState, {
    type: types.GET_SUPPORT_TICKET_MESSAGES_SUCCESS,
    payload: { result: { messages, ticket } },
  });
  expect(state.messagesByTicketIdMap[7]?.map(({ id }) => id)).toEqual([2, 3, 1]);
  expect(state.tickets[7]?.status).toBe('pending');
});

test('who is stuck at the second factor still reaches the desk, with a proven address', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox();
  const email = 'juno@example.com';
  await dispatch(loginWithTovra({ email, password: 'Sandbox-1', region: 'TOVRA_US' }));
  expect((await dispatch(getSupportTickets())).error).toBe(true);
  expect(getState().globalDialogs.partiallyAuthenticatedDialog).toBe(false);

  dispatch(updatePostSupportAuthIntent({ type: 'READ' }));
  await dispatch(getSupportVerificationCode({ captcha: {}, email, region: 'TOVRA_US' }));
  const code = await sandbox.codeFor(email);
  expect((await dispatch(getSupportOnlyToken({ code }))).error).toBeUndefined();
  expect((await dispatch(createSupportTicket({ title: 'Lost my phone', message: 'Help' }))).error).toBeUndefined();
  await dispatch(getSupportTickets());
  const [ticket] = Object.values(selectSupportTickets(getState()));
  expect(ticket).toMatchObject({ title: 'Lost my phone', status: 'open' });

  const id = ticket?.id ?? 0;
  sandbox.decide(email, 'Answer', 'Lost my phone');
  await dispatch(getSupportTicketMessages(id));
  expect(selectSupportTickets(getState())[id]?.status).toBe('pending');
  await dispatch(sendSupportTicketMessage({ id, message: 'Yes' }));
  await dispatch(getSupportTicketMessages(id));
  expect(selectMessagesByTicketIdMap(getState())[id]?.map(({ message }) => message)).toEqual([
    'Yes',
    expect.stringContaining('Thank you'),
    'Help',
  ]);
  await dispatch(updateSupportTicketStatus(id, 'closed'));
  expect((await dispatch(sendSupportTicketMessage({ id, message: 'More' }))).error).toBe(true);
  expect(getAlerts()).toHaveLength(0);
});
