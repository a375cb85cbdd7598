/*
 * Plays a deposit by open banking, from the exchange through an outside gateway to the bank and
 * back. `get_session_token` notes a payment under a new token, the gateway's two routes look it up
 * by that token, offer banks and answer with the address of the bank page, and Pay on that page
 * enters the credit in the ledger. The `payments` map ties these steps together; it lives in
 * memory, apart from the ledger.
 */
import { refuse, type Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { enter, historyOf } from '../ledger.ts';
import { vendorPage } from '../vendorPage.ts';
import { type Exchange, ok, text } from './api.ts';
import { isIban } from './paymentServices.ts';

const day = 86_400_000;
const path = '/open-banking/ppp/api/v1';
const method = 'apmgw_Instant_Open_Banking';

/** Who pays what; what it costs is paid on top of what is credited. */
interface Payment {
  accountId: string;
  coin: string;
  size: number;
  /**
   * Goes to the ledger, while `size` is what the bank page asks for: with size 102 and credited
   * 100, the balance rises by 100.
   */
  credited: number;
  country: string;
  isPaid?: boolean;
}

/** By country. The second one asks for the account to pay from. */
const banksOf = (country: string) =>
  ['Sandbox Bank', 'Savings Bank', 'Cooperative Bank'].map((name, index) => ({
    caption: `${name} ${country}`,
    code: `${country}-${index + 1}`,
    mandatoryFields: index === 1 ? ['ob_iban'] : [],
  }));

/** Payments from the user's own bank: the exchange begins one, and a gateway of somebody else's leads to the bank. */
export function openBanking(api: Exchange, sandbox: Sandbox) {
  const { everyone, signedIn } = api;
  const { now } = sandbox;
  const payments = new Map<string, Payment>();

  signedIn.get('/api/nuvei/get_eur_deposit_limits', (call) => {
    // The windows roll, 24 hours or 30 days back from now, and don't follow the calendar. What is
    // summed are credited amounts without the costs, as Pay enters `credited` as the size.
    const since = (days: number) =>
      historyOf(sandbox, call.var.account.id, 'EUR')
        .filter(({ type, time }) => type === 'nuveiDeposit' && Date.parse(time) > now() - days * day)
        .reduce((sum, { data }) => sum + Number(data.size), 0);
    return ok(call, { pastDay: since(1), pastDayLimit: 50_000, pastMonth: since(30), pastMonthLimit: 200_000 });
  });
  signedIn.get('/api/nuvei/verify_iban', (call) => {
    if (!isIban(text(call.req.query('iban')).replace(/\s/g, '').toUpperCase())) refuse(400, 'Invalid IBAN');
    return ok(call);
  });
  signedIn.post('/api/nuvei/get_session_token', (call) => {
    const { size = '', sizeToCredit = '', coin = '', country = '' } = call.req.query();
    // Written as a negation so that a credit that is no number is refused too, since NaN > 0 is
    // false. Equal amounts pass: such a payment costs nothing extra.
    if (!(Number(sizeToCredit) > 0) || Number(size) < Number(sizeToCredit)) refuse(400, 'Invalid size');
    const sessionToken = newId();
    const accountId = call.var.account.id;
    payments.set(sessionToken, { accountId, coin, size: Number(size), credited: Number(sizeToCredit), country });
    return ok(call, { sessionToken, billingAddress: { country, email: `${accountId}@example.com` } });
  });

  const bank = vendorPage(api, sandbox, '/vendors/bank', (call) => {
    const payment = payments.get(text(call.req.query('payment'))) ?? refuse(404, 'Payment not found');
    const back = (end: string) => ({ goTo: `${sandbox.appUrl ?? sandbox.url}/www/nuvei-${end}` });
    return {
      title: 'Your bank',
      text: `Pay ${payment.size} ${payment.coin} to Tovra?`,
      endings: {
        Pay: () => {
          const { accountId, coin, credited } = payment;
          // The bank page can be opened again after paying. The flag keeps a second Pay from
          // crediting twice; it merely leads to the success page again.
          if (!payment.isPaid)
            enter(sandbox, accountId, {
              type: 'nuveiDeposit',
              data: { coin, size: credited, status: 'complete' },
              moves: { [coin]: credited },
            });
          payment.isPaid = true;
          return back('success');
        },
        'Pay later': () => back('pending'),
        Cancel: () => back('failed'),
      },
    };
  });

  // The gateway. It is no part of the exchange, and nobody shall bring the exchange's token along.
  everyone.use(`${path}/*`, async (call, next) => {
    // Stands before both gateway routes, which are reached through `next` when none of these
    // headers came. Otherwise the first one found is named in the answer.
    const own = ['authorization', 'x-device-id', 'x-vellarin-accesstoken'].find((name) => call.req.header(name));
    if (own) return call.json({ error: `The header "${own}" is none of the gateway's business` });
    return next();
  });
  everyone.post(`${path}/getMerchantPaymentMethods.do`, async (call) => {
    const { countryCode, merchantId, sessionToken } = await call.req.json<Record<string, string>>();
    if (!countryCode || !merchantId || !payments.has(sessionToken ?? ''))
      return call.json({ error: 'Unknown session' });
    const listValues = banksOf(countryCode);
    const fields = [{ name: 'ob_iban' }, { name: 'instantOb_bankId', listValues }];
    return call.json({ paymentMethods: [{ paymentMethod: 'cc_card' }, { paymentMethod: method, fields }] });
  });
  everyone.post(`${path}/clientPayment.do`, async (call) => {
    const { sessionToken, paymentOption } = await call.req.json<{
      sessionToken: string;
      paymentOption?: { alternativePaymentMethod?: { instantOb_bankId?: string; ob_iban?: string | null } };
    }>();
    const payment = payments.get(sessionToken);
    const { instantOb_bankId: id, ob_iban: iban } = paymentOption?.alternativePaymentMethod ?? {};
    // The banks are built anew from the country kept with the payment, not from what the gateway
    // was asked for. With country DE the codes are DE-1 to DE-3, so AT-1 finds nothing and is
    // answered like an unknown token. DE-2 is the one that goes on to need an IBAN.
    const chosen = payment && banksOf(payment.country).find(({ code }) => code === id);
    if (!chosen) return call.json({ error: 'Unknown session' });
    if (chosen.mandatoryFields.length && !iban) return call.json({ paymentMethodErrorReason: 'IBAN is missing' });
    return call.json({ paymentOption: { redirectUrl: bank({ payment: sessionToken }) } });
  });
}
