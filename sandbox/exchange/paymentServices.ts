/*
 * Brings money in by three separate ways that share the ledger and the trick of choosing an
 * outcome by the last cent. PayPal goes from an order through approval on the vendor page to
 * `register`, which alone credits it. A SEPA account is asked for, and becomes ready when the app
 * updates it after the waiting time. A linked bank ripens by itself, and then a deposit leads to a
 * portal whose Pay button credits the euros. Orders and portal payments live in memory, the
 * accounts in the user's record.
 */
import { found, refuse, type Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { enter, historyOf } from '../ledger.ts';
import { vendorPage } from '../vendorPage.ts';
import { type Exchange, type Here, kept, ok, text } from './api.ts';
import { endingOf } from './payments.ts';

const day = 86_400_000;
/**
 * In milliseconds, for SEPA accounts and linked banks alike.
 */
const setUpTime = 10_000;

/** Euros, dollars and pounds that PayPal brings, and euros by PaySafe: by SEPA, or from a linked bank at once. */
export function paymentServices(api: Exchange, sandbox: Sandbox) {
  const { everyone } = api;
  everyone.get('/api/paypal/enabled', (call) => ok(call, true));
  payPal(api, sandbox);
  sepaAccount(api, sandbox);
  linkedBanks(api, sandbox);
}

interface Order {
  accountId: string;
  coin: string;
  size: number;
  /**
   * Set on the PayPal page; until then `register` refuses the order.
   */
  isApproved?: boolean;
  isPaid?: boolean;
}

/** An amount that ends in 3 cents is approved, but PayPal does not get the money. */
function payPal(api: Exchange, sandbox: Sandbox) {
  const { everyone, signedIn, region } = api;
  const { now } = sandbox;
  const orders = new Map<string, Order>();
  const fees: Record<string, { fixed_fee: number }> = {
    USD: { fixed_fee: 0.49 },
    EUR: { fixed_fee: 0.39 },
    GBP: { fixed_fee: 0.29 },
  };
  const feeRate = 0.0349;
  kept(api, sandbox, {
    '/api/paypal/supported_fiat': Object.keys(fees),
    '/api/paypal/coin_info': { coinInfo: fees, feeRate },
  });

  const limitsOf = ({ var: { account } }: Here) => {
    const limit = Number(account.user.kycLevel) > 1 ? 500 : 100;
    // Adds up what was credited in the last 24 hours, whatever the coin and without the fees.
    // After one deposit that credited 18.81, a limit of 100 leaves 81.19.
    const exhausted = historyOf(sandbox, account.id)
      .filter(({ type, time }) => type === 'paypalDeposit' && Date.parse(time) > now() - day)
      .reduce((sum, { data }) => sum + Number(data.size), 0);
    return { limit, exhausted, remaining: Math.max(0, limit - exhausted) };
  };
  signedIn.get('/api/paypal/limits', (call) => ok(call, limitsOf(call)));

  /** Empty, as the app has seen enough once it is there. */
  everyone.get('/paypal/tovra-return', (call) => call.html(''));
  const approval = vendorPage(api, sandbox, '/vendors/paypal', (call) => {
    const id = text(call.req.query('token'));
    const order = found(orders.get(id), 'Order');
    const site = `${sandbox.url}${region === 'TOVRA_US' ? '/us' : '/com'}`;
    const back = (query: object) => ({
      goTo: `${site}/paypal/tovra-return?${new URLSearchParams({ token: id, ...query })}`,
    });
    return {
      title: 'PayPal',
      text: `Pay ${order.size} ${order.coin} to Tovra?`,
      endings: {
        'Pay now': () => {
          // Approving moves no money yet. The app comes back with a `PayerID`, which is absent
          // after a cancel, and has to call `register`.
          order.isApproved = true;
          return back({ PayerID: 'SANDBOX' });
        },
        'Cancel and return': () => back({}),
      },
    };
  });
  signedIn.post('/api/paypal/create_order', (call) => {
    const coin = text(call.var.body.coin);
    const size = Number(call.var.body.size);
    // The negation also refuses a size that is no number. The smallest order still credits
    // something: 1 USD costs 0.53 and leaves 0.47.
    if (!(size >= 1) || !fees[coin]) refuse(400, 'Invalid size');
    if (size > limitsOf(call).remaining) refuse(400, 'Amount exceeds what is left of your daily limit');
    const id = newId();
    orders.set(id, { accountId: call.var.account.id, coin, size });
    // Whose payment it is stands in the address, as on the real page.
    const href = approval({ token: id, merchant: 'tovra' });
    return ok(call, {
      id,
      links: [
        { rel: 'self', href: `${href}&self=1` },
        { rel: 'approve', href },
      ],
    });
  });
  signedIn.post('/api/paypal/register', (call) => {
    const { orderID, coin, size } = call.var.body;
    const order = found(orders.get(text(orderID)), 'Order');
    // Compared without conversion, so `size` has to arrive as a number here: the text "20" does
    // not equal the 20 that `create_order` stored.
    if (order.accountId !== call.var.account.id || order.coin !== coin || order.size !== size)
      refuse(400, 'This order is for another payment');
    if (!order.isApproved) refuse(400, 'This order has not been approved');
    // Tested before the order counts as paid, so an order of 20.03 is declined however often it is
    // registered.
    if (endingOf(order.size) === 3) return ok(call, { failureReason: 'PayPal declined this payment' });
    // Registering again is answered as a success, but credits nothing more.
    if (order.isPaid) call.set('repeated', true);
    else {
      order.isPaid = true;
      // Rounded up to a full cent: 20 USD cost 0.698 + 0.49 = 1.188, so 1.19, and 18.81 is
      // credited.
      const fee = Math.ceil((feeRate * order.size + (fees[order.coin]?.fixed_fee ?? 0)) * 100) / 100;
      const credited = Number((order.size - fee).toFixed(2));
      enter(sandbox, order.accountId, {
        type: 'paypalDeposit',
        data: { coin: order.coin, size: credited, status: 'completed' },
        moves: { [order.coin]: credited },
      });
    }
    return ok(call, {});
  });
}

interface GatewayAccount {
  id: number;
  status: string;
  iban?: string;
  bic?: string;
  /** When it is ready. */
  due?: number;
}

/** Ready once its time has come. */
const grown = ({ due, ...account }: GatewayAccount, now: number, more = {}) =>
  due !== undefined && due <= now ? { ...account, ...more, status: 'ready' } : account;

/**
 * Serves both as the route and as the key in the account's data, like `rapid` below; changing it
 * loses sight of accounts already stored.
 */
const offline = '/api/paysafe/offline/accounts';
const rapid = '/api/paysafe/rapid_transfer/accounts';

/** A SEPA account of one's own. It is ready ten seconds after somebody asked for it: the exchange knows once it updates it. */
function sepaAccount({ signedIn }: Exchange, sandbox: Sandbox) {
  const { db, now } = sandbox;
  const read = ({ var: { account } }: Here) => account.data[offline] as GatewayAccount | null | undefined;
  // Shows what is stored, so the account stays pending here, even after its time, until
  // `update_account` is called.
  signedIn.get(offline, (call) => ok(call, read(call) ?? null));
  signedIn.post(offline, (call) => {
    const { account } = call.var;
    if (!account.user.isTovraEu) refuse(400, 'Not available in your country');
    if (read(call)) refuse(400, 'You already have an account');
    const made: GatewayAccount = { id: 501, status: 'pending', due: now() + setUpTime };
    // The record is written as a whole, so the account's other fields and data have to be spread
    // in to survive.
    db.put('account', '', { ...account, data: { ...account.data, [offline]: made } });
    return ok(call);
  });
  signedIn.post('/api/paysafe/offline/update_account', (call) => {
    const { account } = call.var;
    const known = read(call);
    const latest = known && grown(known, now(), { iban: 'LU28 0019 4006 4475 0000', bic: 'BCIRLULL' });
    // Stored only when ready: `grown` has dropped `due`, and a pending account saved without it
    // would never become ready. With no account at all, nothing is written and the answer is still
    // ok.
    if (latest?.status === 'ready') db.put('account', '', { ...account, data: { ...account.data, [offline]: latest } });
    return ok(call);
  });
}

/** Linked for payments at once. An amount that ends in 9 cents fails before the portal opens. */
function linkedBanks(api: Exchange, sandbox: Sandbox) {
  const { everyone, signedIn } = api;
  const { db, now } = sandbox;
  const read = ({ var: { account } }: Here) => (account.data[rapid] as GatewayAccount[] | undefined) ?? [];
  // Readiness is worked out at each reading; the stored record keeps its `pending` and its `due`.
  const shown = (call: Here) => read(call).map((one) => grown(one, now()));
  signedIn.get(rapid, (call) => ok(call, shown(call)));
  signedIn.post(rapid, (call) => {
    const { account, body } = call.var;
    const iban = text(body.iban).replace(/\s/g, '').toUpperCase();
    if (!isIban(iban)) refuse(400, 'Invalid IBAN');
    const linked = read(call);
    // Counts on the list growing only at its end: the first bank gets 601, the second 602.
    // Removing one would lead to an id given twice.
    const made: GatewayAccount = { id: 601 + linked.length, iban, status: 'pending', due: now() + setUpTime };
    db.put('account', '', { ...account, data: { ...account.data, [rapid]: [...linked, made] } });
    return ok(call);
  });

  interface Payment {
    accountId: string;
    size: number;
    success: string;
    failure: string;
    isPaid?: boolean;
  }
  const payments = new Map<string, Payment>();
  everyone.get('/deposit/real-time-transfer-paysafe/:end', (call) => call.html(''));
  const portal = vendorPage(api, sandbox, '/vendors/paysafe', (call) => {
    const payment = found(payments.get(text(call.req.query('payment'))), 'Payment');
    return {
      title: 'PaySafe',
      text: `Pay ${payment.size} EUR from your bank to Tovra?`,
      endings: {
        Pay: () => {
          if (!payment.isPaid)
            enter(sandbox, payment.accountId, {
              type: 'fiatDeposit',
              data: { coin: 'EUR', size: payment.size, status: 'complete' },
              moves: { EUR: payment.size },
            });
          payment.isPaid = true;
          return { goTo: payment.success };
        },
        Decline: () => ({ goTo: payment.failure }),
      },
    };
  });
  signedIn.post('/api/paysafe/deposits', (call) => {
    const { paysafeAccountId, size: typed, linkSuccess, linkFailure } = call.var.body;
    // Compared as text, since the id may come as a number or a string. An unknown id and a bank
    // still pending are refused alike below.
    const bank = shown(call).find(({ id }) => String(id) === String(paysafeAccountId));
    if (bank?.status !== 'ready') refuse(400, 'This account cannot pay yet');
    // Takes the number at the start of a text, so "20 EUR" gives 20; what has none becomes NaN and
    // fails the next check.
    const size = Number.parseFloat(String(typed));
    if (!(size > 0)) refuse(400, 'Invalid size');
    // For 20.09, say: no payment is noted and `notes` is empty, so there is no portal to open.
    if (endingOf(size) === 9) return ok(call, { data: [{ status: 'failed', notes: [] }] });
    const id = newId();
    payments.set(id, {
      accountId: call.var.account.id,
      size,
      success: text(linkSuccess),
      failure: text(linkFailure),
    });
    return ok(call, {
      data: [{ status: 'pending', notes: [{ note: portal({ payment: id, back: text(linkSuccess) }) }] }],
    });
  });
}

/**
 * Checks the form and not the check digits: 15 to 34 characters in all. Blanks and small letters
 * fail, so callers remove and raise them first.
 */
export const isIban = (text: string) => /^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(text);
