import type { Sandbox } from '../context.ts';
import { takeCode } from '../mail.ts';
import { type Exchange, kept, ok } from './api.ts';

/** Linked banks and cards, and the dollars that come from them. */
export function circle(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  kept(api, sandbox, {
    '/api/ach/accounts': [],
    '/api/cards': [],
    '/api/cards/fees': { fixed: 0.3, variable: 0.029 },
    '/api/cards/credit_cards_enabled': { default: false, blacklist: [], whitelist: [] },
  });
  signedIn.post('/api/wallet/approve_circle_deposit', (call) => {
    takeCode(sandbox, call.var.body.code, 'deposit');
    return ok(call);
  });
}
