/*
 * Plays the card side of an exchange: linking a card, proving its ownership by a test payment, and
 * paying a deposit with it. One route hands out a public key, and the same lock opens the number
 * and code that come back with later requests. The code and the test amount stay in the account's
 * data, apart from the card that the routes return, and later steps compare against them. A digit
 * of the card number or of the amount picks the outcome. A deposit that the issuer checks waits
 * until the issuer's page proceeds with it or undoes it.
 */
import { refuse, type Sandbox } from '../context.ts';
import { proceed, undo } from '../ledger.ts';
import { send } from '../mail.ts';
import { vendorPage } from '../vendorPage.ts';
import { change, type Exchange, type Here, kept, ok, text } from './api.ts';
import { createCardLock } from './cardLock.ts';
import { endingOf, listOf, type Pay } from './payments.ts';

interface Card {
  id: number;
  name: string;
  status: string;
  depositVerificationStatus?: string;
  depositVerificationErrorCode?: string;
  errorCode?: string;
  data: { mask?: string; type?: string };
}
/** What the exchange knows of a card and tells nobody. */
interface Secret {
  cvv: string;
  /** Of the test payment. */
  charge?: number;
  /**
   * Wrong guesses at the test amount; absent until the first one.
   */
  tries?: number;
}

const secretsPath = 'secrets of cards';

/** Debit and credit cards that pay, and the issuer's page that asks whether it was their owner. */
export function linkedCards(api: Exchange, sandbox: Sandbox, pay: Pay) {
  const { everyone, signedIn } = api;
  // Shared by the routes below, because what was sealed for the key handed out here has to be
  // opened by the same lock later.
  const lock = createCardLock();
  const cards = listOf<Card>(api, sandbox, '/api/cards');
  kept(api, sandbox, {
    '/api/cards/fees': { fixed: 0.3, variable: 0.029 },
    '/api/cards/credit_cards_enabled': { default: false, blacklist: [], whitelist: ['USA', 'GBR'] },
  });
  signedIn.get('/api/cards/public_key', async (call) =>
    ok(call, { keyId: lock.keyId, publicKey: await lock.publicKey() }),
  );

  // An account that has linked no card has no entry yet, and the empty record lets a lookup give
  // undefined instead of throwing.
  const secretsOf = ({ var: { account } }: Here) => (account.data[secretsPath] ?? {}) as Record<string, Secret>;
  // Copies both levels, so the account's other data and its other cards survive. The card's own
  // secret is replaced as a whole: a caller that changes one field must pass the rest along.
  const keepSecret = (call: Here, id: number, secret: Secret) =>
    change(sandbox, call, {
      data: { ...call.var.account.data, [secretsPath]: { ...secretsOf(call), [id]: secret } },
    });

  // The last digit of the number: 2 is refused for its code, 3 takes its time, 4 is verified by a test payment.
  signedIn.post('/api/cards', async (call) => {
    const { data, name, expiryMonth, expiryYear, billingInfo } = call.var.body;
    const { number = '', cvv = '' } = await lock.open(call.var.body);
    const told = data as Card['data'];
    // Months count from 0 in a Date but from 1 on a card, so this is the first day after the
    // expiry month: 12 and 2025 give 1 January 2026. The card works through its last month.
    const isOver = new Date(Number(expiryYear), Number(expiryMonth), 1).getTime() <= sandbox.now();
    // The mask is sent in the open beside the sealed number, so the two must agree before the mask
    // is stored and shown.
    if (!/^\d{13,16}$/.test(number) || number.slice(-4) !== told.mask) refuse(400, 'Invalid card number');
    if (!/^\d{3}$/.test(cvv)) refuse(400, 'Invalid card code');
    if (!(billingInfo as { line1?: string } | undefined)?.line1) refuse(400, 'A billing address is required');
    const ending = number.slice(-1);
    const states: Record<string, Partial<Card>> = {
      2: { status: 'rejected', errorCode: 'card_cvv_invalid' },
      3: { status: 'pending' },
      4: { status: 'needsDepositVerification', depositVerificationStatus: 'awaitingVerification' },
    };
    // Expiry goes before the digit, so an expired card ending in 3 is rejected and not pending.
    // Digits without an entry mean approved.
    const state = isOver
      ? { status: 'rejected', errorCode: 'card_expired' }
      : (states[ending] ?? { status: 'approved' });
    // The empty status only fills the required field; the state spread after it overwrites it.
    const card = cards.add(call, { name: text(name), data: told, status: '', ...state });
    // Between 1.00 and 1.89, taken from the id: card 7 gives 1.07, card 95 gives 1.05. It cannot
    // be 0, so the test for a charge below holds for each card ending in 4.
    const charge = ending === '4' ? 1 + (card.id % 90) / 100 : undefined;
    // The code is kept for cards without a charge too, since a deposit compares it.
    keepSecret(call, card.id, { cvv, charge });
    if (charge)
      send(sandbox, call.var.user.email, 'Your card statement', {
        text: `Card ending in ${told.mask}: a temporary payment of $${charge.toFixed(2)} to the exchange.`,
      });
    return ok(call, card);
  });
  signedIn.get('/api/cards/:id', (call) => ok(call, cards.get(call, call.req.param('id'))));
  signedIn.delete('/api/cards/:id', (call) => {
    cards.drop(call, call.req.param('id'));
    return ok(call);
  });
  signedIn.post('/api/cards/:id/deposit_verify_attempt', (call) => {
    const { id } = cards.get(call, call.req.param('id'));
    const secret = secretsOf(call)[id] ?? refuse(400, 'Nothing to verify');
    // Without a test payment the charge is undefined, which no number equals, so such a card
    // cannot be approved here.
    if (Number(call.var.body.size) === secret.charge)
      return ok(call, cards.change(call, id, { status: 'approved', depositVerificationStatus: 'successful' }));
    const tries = (secret.tries ?? 0) + 1;
    // Stored before the refusal, which ends the request; the other way round the count would stay
    // at 0. Wrong guesses one and two get an error, the third gets the card back marked as failed.
    keepSecret(call, id, { ...secret, tries });
    if (tries < 3) refuse(400, 'That is not the amount of the test transaction');
    const failed = { depositVerificationStatus: 'failed', depositVerificationErrorCode: 'verification_failed' };
    return ok(call, cards.change(call, id, failed));
  });

  const issuer = vendorPage(api, sandbox, '/vendors/issuer', (call) => {
    // These three come from the address that the deposit route below builds: the id of the waiting
    // deposit and the two places to return to.
    const { deposit = '', success, failure } = call.req.query();
    return {
      title: 'Your card issuer',
      text: 'Was it you who wants to pay Tovra?',
      endings: {
        Yes: () => {
          proceed(sandbox, deposit);
          return { goTo: success };
        },
        No: () => {
          undo(sandbox, deposit, 'failed');
          return { goTo: failure };
        },
        // Approved on the phone; the page does not hear of it.
        "Yes, in the bank's app": () => {
          proceed(sandbox, deposit);
          return undefined;
        },
      },
    };
  });
  // Where the issuer sends people back to. The app closes the page before anybody reads it.
  for (const path of ['/success', '/failure']) everyone.get(path, (call) => call.html(''));

  // The last digit of the amount: 1 takes its time, 2 is refused, 3 has to be confirmed, 4 is checked by the issuer.
  signedIn.post('/api/cards/deposit', async (call) => {
    const { cardId, coin, verify3ds, verificationSuccessUrl3ds, verificationFailureUrl3ds } = call.var.body;
    const size = Number(call.var.body.size);
    const { cvv } = await lock.open(call.var.body);
    const card = cards.get(call, cardId);
    if (coin !== 'USD') refuse(400, 'Invalid coin');
    if (card.status !== 'approved') refuse(400, 'This card cannot be used yet');
    // A wrong code is answered as a failed payment and not as a refused request, and it returns
    // before pay is called.
    if (secretsOf(call)[card.id]?.cvv !== cvv) return ok(call, { status: 'failed', errorCode: 'card_cvv_invalid' });
    const ending = endingOf(size);
    if (ending === 2) return ok(call, { status: 'failed', errorCode: 'payment_denied' });
    // Without verify3ds an amount ending in 4 falls through to the ordinary payment below and goes
    // through at once.
    if (ending === 4 && verify3ds) {
      const { data } = pay(call, 'card', size, 'asked', { cardId });
      const [success, failure] = [text(verificationSuccessUrl3ds), text(verificationFailureUrl3ds)];
      return ok(call, { ...data, redirectUrl3ds: issuer({ deposit: String(data.id), success, failure }) });
    }
    const { data } = pay(call, 'card', size, ending === 1 ? 'later' : ending === 3 ? 'confirmed' : 'atOnce', {
      cardId,
    });
    // A pending deposit is called processing in this answer; other statuses pass unchanged.
    return ok(call, { id: data.id, status: data.status === 'pending' ? 'processing' : data.status });
  });
}
