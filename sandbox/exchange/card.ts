/*
 * Plays the debit card of an American account from application to new number. Signing up and
 * asking for a new number both write a status and a cardDue time into the account's data; the
 * chore calls issue when that time has come, or the office does so earlier. Issuing removes
 * cardDue and stores card and status together. The other routes show the number and payments, lock
 * the card, or check a PIN.
 */
import { refuse, type Sandbox } from '../context.ts';
import { checkFactor } from '../mail.ts';
import type { Account } from '../records.ts';
import { change, checkPassword, type Exchange, kept, ok, text } from './api.ts';

interface Card {
  number: string;
  expiry: string;
  cvv: string;
  physical: boolean;
}
/**
 * An absent flag counts as false, so a status may be stored with just the flags that are set.
 */
type Status = Partial<Record<'submitted' | 'approved' | 'needNewCard' | 'newCardInProgress', boolean>>;

const STATUS = '/api/swipe/status';
/**
 * Stands in for whatever an account's own `card` does not say.
 */
const first: Card = { number: '4000001234567899', expiry: '1229', cvv: '123', physical: false };
/** Milliseconds that an application and a new number take. Of an account, `data.cardDelay` says so. */
const usualDelay = 10_000;

const day = 86_400_000;
const shops = [
  'Corner Coffee',
  'Grand Central Books',
  'Harbour Cinema',
  'Night Market',
  'Blue Line Taxi',
  'Orchard Foods',
];
/**
 * Complete is listed twice, which makes it twice as frequent as the others.
 */
const states = ['pending', 'complete', 'complete', 'declined'];

/**
 * The debit card. What an account's `data` may say: its status by path, `card` (number, expiry, cvv, physical),
 * `cardPayments` (a list) and `cardDelay`.
 */
export function card(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const { db, now } = sandbox;
  const { read, keep } = kept(api, sandbox, {
    '/api/swipe/signup/params': {},
    [STATUS]: { submitted: false, approved: false, needNewCard: false, newCardInProgress: false },
    '/api/swipe/locked': false,
  });
  // An account may override single fields: with { cvv: '999' } it still has the number and expiry
  // from above.
  const cardOf = (account: Account): Card => ({ ...first, ...(account.data.card as Partial<Card>) });
  const statusOf = (account: Account) => (account.data[STATUS] ?? {}) as Status;
  // A cardDelay of 0 is respected and makes the card due at the next run of the chore.
  const due = (account: Account) => now() + Number(account.data.cardDelay ?? usualDelay);

  signedIn.get('/api/swipe/transactions', (call) => {
    const { data } = call.var.account;
    // A list given by the account is returned as it is, even without an approved card and without
    // the filter by date below.
    if (data.cardPayments) return ok(call, data.cardPayments);
    if (!statusOf(call.var.account).approved) return ok(call, []);
    // The payments follow from their position and the clock, so the same list comes back each
    // time, only shifted. They lie 1.7 days apart, from 0.51 to 19.21 days ago. For position 1 the
    // size is 37 * 100 + 349 = 4049 cents, or 40.49; position 7 would be declined by the list of
    // states, but gets the unknown one.
    const payments = Array.from({ length: 12 }, (_, at) => ({
      time: new Date(now() - (at + 0.3) * 1.7 * day).toISOString(),
      merchant: shops[at % shops.length],
      size: Math.round(((at * 37) % 90) * 100 + 349) / 100,
      coin: 'USD',
      // The exchange may know states that the app does not.
      status: at === 7 ? 'in_review' : states[at % states.length],
    }));
    // Nobody has paid with a card before they had it.
    return ok(
      call,
      payments.filter(({ time }) => Date.parse(time) > Number(data.cardSince ?? 0)),
    );
  });

  signedIn.post('/api/swipe/show_number', (call) => {
    if (!statusOf(call.var.account).approved) refuse(404, 'No card');
    return ok(call, cardOf(call.var.account));
  });

  signedIn.post('/api/swipe/signup', (call) => {
    const { account, body } = call.var;
    if (region !== 'TOVRA_US') refuse(400, 'Cards are for American accounts');
    if (statusOf(account).submitted) refuse(400, 'You have applied for a card already');
    const missing = ['firstName', 'lastName', 'address', 'birthdate', 'city', 'state', 'phone', 'zipcode', 'nin'].find(
      (name) => !text(body[name]).trim(),
    );
    if (missing) refuse(400, `${missing} is missing`);
    if (text(body.nin).startsWith('000')) refuse(400, 'This Social Security Number is not valid');
    // Both start as the same time, but cardDue goes away when the card is issued, while cardSince
    // stays to hide payments from before it.
    const from = { cardDue: due(account), cardSince: due(account) };
    change(sandbox, call, { data: { ...account.data, [STATUS]: { submitted: true }, ...from } });
    return ok(call);
  });

  signedIn.post('/api/swipe/activate', (call) => {
    const { account, body } = call.var;
    const own = cardOf(account);
    if (body.cvv !== own.cvv) refuse(400, 'Incorrect CVV');
    if (!/^\d{4}$/.test(text(body.pin))) refuse(400, 'Invalid PIN');
    // Stores the whole card, not just the flag, so the account has its own copy from here on.
    keep(call, 'card', { ...own, physical: true });
    return ok(call, statusOf(account));
  });

  signedIn.post('/api/swipe/upgrade_to_new_card', (call) => {
    const { account } = call.var;
    const status = { ...statusOf(account), newCardInProgress: true };
    // needNewCard stays true until issue clears it, so the status is stored with both flags set in
    // the meantime.
    if (!status.needNewCard) refuse(400, 'This card keeps its number');
    // cardSince is not moved: payments made with the old number stay in the list.
    change(sandbox, call, { data: { ...account.data, [STATUS]: status, cardDue: due(account) } });
    return ok(call, status);
  });

  for (const [path, locked] of [
    ['/api/swipe/lock_card', true],
    ['/api/swipe/unlock_card', false],
  ] as const)
    signedIn.post(path, (call) => {
      keep(call, '/api/swipe/locked', locked);
      return ok(call, { locked: read(call, '/api/swipe/locked') });
    });
  signedIn.post('/api/swipe/set_card_pin', (call) => {
    const { account, user, body } = call.var;
    if (!/^\d{4}$/.test(text(body.pin))) refuse(400, 'Invalid PIN');
    // The password is asked for just when the account has set one; the second factor is checked
    // either way. The PIN itself is not stored.
    if (account.withdrawalPassword) checkPassword(call);
    checkFactor(sandbox, user, body.code);
    return ok(call);
  });

  /** Issues the card, or its new number. */
  const issue = ({ data: { cardDue: _, ...data }, ...account }: Account) => {
    const own = cardOf({ ...account, data });
    // A status is sure to be there, as both handlers that set cardDue write one in the same
    // change.
    const isNew = !!(data[STATUS] as Status).newCardInProgress;
    // Changes the last four digits: 7899 + 4321 = 12220, and modulo 10,000 that is 2220, so
    // 4000001234567899 becomes 4000001234562220. A first card keeps its number.
    const number = isNew ? `${own.number.slice(0, 12)}${(Number(own.number.slice(12)) + 4321) % 10_000}` : own.number;
    const status = { submitted: true, approved: true, needNewCard: false, newCardInProgress: false };
    db.put('account', '', { ...account, data: { ...data, card: { ...own, number }, [STATUS]: status } });
  };
  const waiting = () => db.all('account').filter((one) => one.region === region && one.data.cardDue !== undefined);
  sandbox.chores.set(`cards ${region}`, () => {
    for (const one of waiting()) if (Number(one.data.cardDue) <= now()) issue(one);
  });
  sandbox.office.set(`Cards ${region}`, () =>
    waiting().map((one) => ({
      id: one.id,
      accountId: one.id,
      text: statusOf(one).newCardInProgress ? 'waits for a new number' : 'has applied for a card',
      actions: { Issue: () => issue(one) },
    })),
  );
}
