/*
 * Registers the signed-in routes through which an account reads its money and its history.
 * Balances, entries and hourly values come from the ledger and are priced by one shared worth
 * function, while addresses, networks and fees are worked out from the coins of the region. Most
 * routes only read; the two deletions at the end share cancel, which looks up a deposit in the
 * history, checks its status and then has the ledger undo it. Settings that need no logic are
 * handed to kept as plain answers by path.
 */
import { number, refuse, type Sandbox } from '../context.ts';
import { balancesOf, historyOf, undo, valuesOf } from '../ledger.ts';
import { type Exchange, type Here, kept, ok } from './api.ts';
import { coinsOf, depositAddress, fitsNetwork, worthOf } from './coins.ts';

const hour = 3_600_000;

/** What an account holds and held, and what became of each deposit and withdrawal. */
export function wallet(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const { now } = sandbox;
  const worth = (coin: string, time?: number) => worthOf(sandbox, coin, time);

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
    // Without end_time the bound is infinite and nothing is filtered out. Text that is no number
    // makes it NaN, every comparison fails and the list is empty.
    const all = historyOf(sandbox, call.var.account.id, coin).filter(({ time }) => Date.parse(time) <= last);
    return ok(
      call,
      all.slice(0, number(limit, 50)).map(({ next, ...entry }) => entry),
    );
  });
  signedIn.get('/api/wallet/usd_value_snapshots', (call) => {
    const count = Math.min(number(call.req.query('limit'), 25), 10_000);
    // Snapshots lie on whole hours. With a limit of 3 at 10:20 UTC the times are 08:00, 09:00 and
    // 10:00, oldest first.
    const newest = Math.floor(now() / hour) * hour;
    const times = Array.from({ length: count }, (_, i) => newest - (count - 1 - i) * hour);
    const values = valuesOf(sandbox, call.var.account.id, times, worth);
    // Values and times are paired by index, so both must stay in the same order until the reversal
    // below puts the newest first.
    const records = values.map((usdValue, i) => ({ usdValue, time: new Date(times[i] as number).toISOString() }));
    return ok(call, { records: records.reverse() });
  });

  // Addresses: one's own, and what can be said of another's
  const coins = new Map(coinsOf(sandbox, region).map((coin) => [coin.id, coin]));
  signedIn.get('/api/wallet/deposit_address/:coin', (call) => {
    const coin = coins.get(call.req.param('coin')) ?? refuse(404, 'No such coin');
    const method = call.req.query('method') ?? coin.methods[0] ?? '';
    if (!coin.methods.includes(method)) refuse(400, 'Invalid method');
    const { id } = call.var.account;
    // Eight hex digits are squeezed into nine decimal ones: ffffffff is 4294967295, modulo 9e8
    // leaves 694967295, and adding 1e8 gives 794967295. The lower bound of 1e8 rules out shorter
    // tags.
    const tag = coin.hasTag
      ? String(1e8 + (Number.parseInt(depositAddress(id, 'tag', 'eth').slice(2, 10), 16) % 9e8))
      : undefined;
    return ok(call, { address: depositAddress(id, coin.id, method), tag, method });
  });
  signedIn.get('/api/wallet/validate_address', (call) => {
    const { address = '', coin = '', method } = call.req.query();
    if (!fitsNetwork(address, method ?? coins.get(coin)?.methods[0] ?? '')) refuse(400, 'Invalid address');
    return ok(call);
  });
  signedIn.get('/api/wallet/withdrawal_fee', (call) => {
    const { coin = '', method } = call.req.query();
    const worthOne = worth(coin);
    const dollars = ['eth', 'erc20', 'btc', 'omni'].includes(method ?? coins.get(coin)?.methods[0] ?? '') ? 4 : 0;
    // Four dollars are told in the coin itself: at 3000 dollars each, 4 / 3000 becomes 0.00133. A
    // coin worth nothing costs nothing, which also avoids a division by zero.
    return ok(call, { fee: worthOne ? Number((dollars / worthOne).toPrecision(3)) : 0 });
  });

  // What an account may do, and what it has told of itself. A test or the page of its owner says it differently.
  kept(api, sandbox, {
    '/api/wallet/withdrawal_limits': {
      achWithdrawableAfterCreditedDays: 3,
      cardsWithdrawableAfterCreditedDays: 7,
      maxSingleAchWithdrawalSize: 25_000,
      feesWaivedForNextAchWithdrawal: true,
    },
    '/api/wallet/returned_wire_fees': { USD: 35, EUR: 15 },
    '/api/wallet/video_required_for_deposit': false,
    '/api/wallet/tax_id': null,
    '/api/wallet/argentinian_cbu_cvu': {},
    '/api/wallet/argentinian_cuit_cuil': {},
  });

  // A deposit can be called off while nothing has arrived, and only once.
  const cancel = (call: Here, id: unknown, types: string[], states: string[]) => {
    // Ids are compared as text because one route takes them from the path and the other from the
    // body.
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
