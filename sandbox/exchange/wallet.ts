import { number, refuse, type Sandbox } from '../context.ts';
import { balancesOf, historyOf, undo, valuesOf } from '../ledger.ts';
import { type Exchange, type Here, ok } from './api.ts';

const hour = 3_600_000;

/** What an account holds and held, and what became of each deposit and withdrawal. */
export function wallet({ signedIn }: Exchange, sandbox: Sandbox) {
  const { market, now } = sandbox;
  const worth = (coin: string, time?: number) => market.price(coin.toLowerCase(), 'usd', undefined, time);

  signedIn.get('/api/wallet/balances', (call) =>
    ok(
      call,
      Object.entries(balancesOf(sandbox, call.var.account.id))
        .filter(([coin]) => coin !== 'VL_POINT')
        .map(([coin, total]) => ({
          coin,
          total,
          free: total,
          availableWithoutBorrow: total,
          spotBorrow: 0,
          usdValue: total * worth(coin),
        })),
    ),
  );
  signedIn.get('/api/wallet/transactions', (call) => {
    const { coin, limit, end_time: end } = call.req.query();
    // Seconds with fractions; an entry of exactly that time is told again.
    const last = end ? Math.round(Number(end) * 1000) : Number.POSITIVE_INFINITY;
    const all = historyOf(sandbox, call.var.account.id, coin).filter(({ time }) => Date.parse(time) <= last);
    return ok(
      call,
      all.slice(0, number(limit, 50)).map(({ next, ...entry }) => entry),
    );
  });
  signedIn.get('/api/wallet/usd_value_snapshots', (call) => {
    const count = Math.min(number(call.req.query('limit'), 25), 10_000);
    const newest = Math.floor(now() / hour) * hour;
    const times = Array.from({ length: count }, (_, i) => newest - (count - 1 - i) * hour);
    const values = valuesOf(sandbox, call.var.account.id, times, worth);
    const records = values.map((usdValue, i) => ({ usdValue, time: new Date(times[i] as number).toISOString() }));
    return ok(call, { records: records.reverse() });
  });

  // A deposit can be called off while nothing has arrived, and only once.
  const cancel = (call: Here, id: unknown, types: string[], states: string[]) => {
    const entry = historyOf(sandbox, call.var.account.id).find(
      ({ type, data }) => types.includes(type) && String(data.id) === String(id),
    );
    if (!entry) return refuse(404, 'No such deposit');
    if (!states.includes(String(entry.data.status))) refuse(400, 'This deposit can no longer be cancelled');
    undo(sandbox, entry.data.id, 'cancelled');
    return ok(call);
  };
  signedIn.delete('/api/wallet/fiat_deposits/:id', (call) =>
    cancel(call, call.req.param('id'), ['fiatDeposit'], ['initiated', 'pending_review']),
  );
  signedIn.delete('/api/wallet/circle_deposit', (call) =>
    cancel(call, call.var.body.id, ['circleAchDeposit', 'circleCardDeposit'], ['needsConfirmation']),
  );
}
