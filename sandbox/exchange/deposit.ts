/*
 * Answers the calls about paying money in without moving any money itself. `kept` receives a table
 * of paths, each with its plain answer for an account, and the two handlers below it work without
 * the table.
 */
import type { Sandbox } from '../context.ts';
import { type Exchange, kept, ok } from './api.ts';

/** Ways to bring money in, but for linked banks and cards. */
export function deposit(api: Exchange, sandbox: Sandbox) {
  const { everyone, signedIn } = api;
  kept(api, sandbox, {
    '/api/wallet/v2/depositable_fiat_coins_by_region': ['USD', 'EUR'],
    '/api/paypal/supported_fiat': [],
    '/api/paysafe/offline/accounts': null,
    '/api/paysafe/rapid_transfer/accounts': [],
    '/api/wallet/japan_deposit_info': null,
    '/api/wallet/japan_bank_accounts': [],
    '/api/wallet/mobile_money_deposit_instructions': { carrier_instructions: [], implied_carrier: null },
  });

  everyone.get('/api/paypal/enabled', (call) => ok(call, false));
  // The memo comes from the account's id, so an account gets the same one at every call: an id
  // that begins with `ab12cd34` gives `AB12CD34`.
  signedIn.get('/api/wallet/:coin/v2/fiat_deposit_instructions', (call) =>
    ok(call, {
      memo: `VELLARIN ${call.var.account.id.slice(0, 8).toUpperCase()}`,
      shortMemo: call.var.account.id.slice(0, 8).toUpperCase(),
      instructions: {
        Wire: { 'Bank name': 'Sandbox Bank', 'Account number': '000123456789', 'Routing number': '021000021' },
      },
    }),
  );
}
