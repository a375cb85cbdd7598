import type { Sandbox } from '../context.ts';
import { checkFactor } from '../mail.ts';
import { type Exchange, kept, ok } from './api.ts';

/** The debit card. */
export function card(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  const { keep } = kept(api, sandbox, {
    '/api/swipe/signup/params': {},
    '/api/swipe/status': { submitted: false, approved: false, needNewCard: false, newCardInProgress: false },
    '/api/swipe/locked': false,
  });

  signedIn.post('/api/swipe/show_number', (call) =>
    ok(call, { number: '4000 0012 3456 7899', expiry: '12/29', cvv: '123', physical: true }),
  );
  for (const [path, locked] of [
    ['/api/swipe/lock_card', true],
    ['/api/swipe/unlock_card', false],
  ] as const)
    signedIn.post(path, (call) => {
      keep(call, '/api/swipe/locked', locked);
      return ok(call, { locked });
    });
  signedIn.post('/api/swipe/set_card_pin', (call) => {
    checkFactor(sandbox, call.var.user, call.var.body.code);
    return ok(call);
  });
}
