/*
 * Tells an account where to send money and books what it says it has sent. The instructions are
 * built afresh for each request from the account's own data, and their currencies double as the
 * list of what can be deposited outside the USA and Japan. Both deposit routes check what is
 * peculiar to them and then call announce, which enters a deposit as initiated together with the
 * later step that completes it and moves the money.
 */
import { refuse, type Sandbox } from '../context.ts';
import { enter } from '../ledger.ts';
import type { Account } from '../records.ts';
import { type Exchange, type Here, ok, text } from './api.ts';

const minute = 60_000;

type Rows = Record<string, string>;
/**
 * Turns a record into named rows in the order in which its keys were written, so the order of the
 * literals below is the order of the answer.
 */
const section = (rows: Rows) => Object.entries(rows).map(([name, value]) => ({ name, value }));

/** Where money goes, by currency and way. An account's `wireAccount` stands for a bank account that was changed. */
const waysOf = ({ data }: Account, url: string): Record<string, Record<string, object>> => {
  // An empty wireAccount counts as none and gives the default number. Every currency below uses
  // this one value, the IBAN included, so a changed account shows everywhere at once.
  const account = text(data.wireAccount) || '000123456789';
  const beneficiary = section({ 'Account holder': 'Tovra Trading Ltd', 'Account number': account });
  const bank = section({ Name: 'Sandbox Bank', 'Routing number': '021000021', Address: '1 Harbor Street, New York' });
  const abroad = section({ Name: 'Sandbox Bank', 'SWIFT/BIC': 'SANDUS33', Address: '1 Harbor Street, New York' });
  const between = section({ Name: 'Channel Bank', 'SWIFT/BIC': 'CHANGB2L' });
  const iban = section({ 'Account holder': 'Tovra Trading Ltd', IBAN: `DE89 3704 0044 ${account}`, BIC: 'SANDDEFF' });
  // The caller's rows follow the account holder, and its transferInfo is spread last, so it can
  // add fields or override disabled.
  const local = (rows: Rows, transferInfo: object = {}) => ({
    Beneficiary: section({ 'Account holder': 'Tovra Trading Ltd', ...rows }),
    transferInfo: { disabled: false, ...transferInfo },
  });
  // A currency added here is also offered by the route that lists depositable coins, since that
  // takes the keys of this record.
  return {
    USD: {
      'Wire transfer': { Beneficiary: beneficiary, Bank: bank, transferInfo: { disabled: false } },
      'International wire': {
        Beneficiary: beneficiary,
        Bank: abroad,
        'Intermediary bank': between,
        transferInfo: {
          disabled: false,
          requiresProof: true,
          collapse: ['Intermediary bank'],
          partner: { text: 'Handled by Channel Bank', url: `${url}/media/page/channel-bank` },
        },
      },
      'Telegraphic transfer': { Beneficiary: beneficiary, transferInfo: { disabled: true } },
    },
    EUR: {
      'SEPA Transfer': {
        Beneficiary: iban,
        transferInfo: { disabled: false, listAsBank: true, titleNote: 'wireTransfers.sepaHighlyRecommended' },
      },
    },
    GBP: {
      'Faster Payments': local({ 'Sort code': '04-00-04', 'Account number': account }, { memoOverride: 'TOVRA' }),
    },
    AUD: { 'Bank transfer': local({ BSB: '082-001', 'Account number': account }) },
    BRL: {
      'TED Transfer': local(
        { Branch: '0001', 'Account number': account },
        {
          requiresTaxId: true,
          memoOverride: '',
          longNote: 'Send the money from an account that belongs to your own CPF or CNPJ.',
        },
      ),
    },
    ARS: { 'CBU Transfer': local({ CBU: `01709922 ${account}` }, { requiresTaxId: true }) },
  };
};

/** Money that people send by themselves: by wire, from a Japanese bank, or by phone from Ghana. */
export function wires(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const depositable = '/api/wallet/v2/depositable_fiat_coins_by_region';

  signedIn.get(depositable, (call) => {
    // This comes before the look at the region, so a Japanese user gets yen alone wherever the
    // exchange runs. Yen has no entry in waysOf; its bank details have a route of their own.
    if (call.var.account.user.isTovraJp) return ok(call, ['JPY']);
    return ok(call, region === 'TOVRA_US' ? ['USD'] : Object.keys(waysOf(call.var.account, sandbox.url)));
  });
  signedIn.get('/api/wallet/:coin/v2/fiat_deposit_instructions', (call) => {
    const { account } = call.var;
    // An id that begins with a1b2c3d4 gives the short memo A1B2C3D4 and the memo VELLARIN
    // A1B2C3D4.
    const shortMemo = account.id.slice(0, 8).toUpperCase();
    // A currency without instructions is answered with an empty record, not refused.
    const instructions = waysOf(account, sandbox.url)[call.req.param('coin')] ?? {};
    return ok(call, { memo: `VELLARIN ${shortMemo}`, shortMemo, instructions });
  });

  /** The exchange waits for the money, and credits it when it has come. */
  const announce = (call: Here, coin: string, more: object, after?: number) => {
    const size = Number(call.var.body.size);
    // Written as a negation so that NaN, from a missing or unreadable size, is refused along with
    // zero and negative amounts.
    if (!(size > 0)) refuse(400, 'Invalid size');
    const { account } = call.var;
    // The entry itself moves nothing; the balance changes only with the step in next. For 100 BRL
    // the entry keeps the coin BRL, and completion adds 100 BRZ.
    return enter(sandbox, account.id, {
      type: 'fiatDeposit',
      data: { coin, size, status: 'initiated', ...more },
      // Reais become a coin on their way.
      next: [{ after, data: { status: 'complete' }, moves: { [coin === 'BRL' ? 'BRZ' : coin]: size } }],
    });
  };
  signedIn.post('/api/wallet/fiat_deposits_formdata', (call) => {
    const { currency, notes, proofOfWire: proof } = call.var.body;
    // The proof may be left out, but a field that is there must be a named image with content.
    // This is settled before announce, so a refused form leaves no entry behind.
    const isPicture = proof instanceof File && proof.name && proof.type.startsWith('image/') && proof.size > 0;
    if (proof !== undefined && !isPicture) refuse(400, 'proofOfWire is not a picture');
    announce(call, text(currency), notes ? { notes } : {});
    return ok(call);
  });

  signedIn.get('/api/wallet/japan_deposit_info', (call) => {
    const { id, user } = call.var.account;
    if (!user.isTovraJp) return ok(call);
    const name = id.toUpperCase();
    const account = { bank: 'みなと銀行', bankCode: '0999', branchName: '本店', branch: '001', type: '普通' };
    return ok(call, { ...account, number: '1234567', lastName: `${name} 20417`, firstName: 'サンドボックス' });
  });

  signedIn.post('/api/wallet/ghs_deposits', (call) => {
    // Exactly 5000 still passes. A size that is no number also gets past this comparison and is
    // refused by announce.
    if (Number(call.var.body.size) > 5000) refuse(400, 'Amount exceeds the daily limit');
    // Read straight from the account's data, so an account that has stored no phone is refused
    // like one with a foreign number.
    const phone = call.var.account.data['/api/kyc/phone'] as { fullPhone?: string } | undefined;
    if (!phone?.fullPhone?.startsWith('+233')) refuse(400, 'Ghanaian phone number required');
    announce(call, 'GHS', {}, minute);
    return ok(call);
  });
  signedIn.get('/api/wallet/mobile_money_deposit_instructions', (call) =>
    ok(call, {
      carrier_instructions: [
        'Dial *170# on the phone that is on record.',
        'Choose "Transfer money", then "Tovra".',
        'Type the amount of your deposit, and confirm it with your PIN.',
      ],
      implied_carrier: 'MTN Mobile Money',
    }),
  );
}
