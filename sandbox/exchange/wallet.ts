import type { Sandbox } from '../context.ts';
import { type Exchange, ok } from './api.ts';

/** What an account holds. */
export function wallet({ signedIn }: Exchange, sandbox: Sandbox) {
  const { market } = sandbox;
  signedIn.get('/api/wallet/balances', (call) =>
    ok(
      call,
      Object.entries(call.var.account.balances).map(([coin, total]) => ({
        coin,
        total,
        free: total,
        availableWithoutBorrow: total,
        spotBorrow: 0,
        usdValue: total * market.price(coin.toLowerCase(), 'usd'),
      })),
    ),
  );
}
