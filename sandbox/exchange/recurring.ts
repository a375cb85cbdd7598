/*
 * Keeps plans that spend a fixed amount of one coin on another at a fixed interval. The routes
 * create, list and change plans in the database, while a chore looks for those that are due,
 * trades for them through createTrade and stores them again with their next date. The status and
 * the due time steer the chore, and the purchases kept within each plan feed the history route.
 */
import { refuse, type Sandbox } from '../context.ts';
import { balanceOf, enter } from '../ledger.ts';
import type { Plan } from '../records.ts';
import { type Exchange, ok } from './api.ts';
import { createTrade } from './quotes.ts';

const path = '/api/ach/recurring_plans';

/** Plans that buy by themselves whenever their period is over. */
export function recurring(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const { db, now } = sandbox;
  const { coins, work, carryOut } = createTrade(sandbox, api);
  // Leaves the owner, the next date and the purchases out of answers.
  const told = ({ accountId, due, buys, ...plan }: Plan) => ({
    ...plan,
    id: Number(plan.id),
    time: new Date(plan.time).toISOString(),
  });
  const plansOf = (accountId: string) => db.all('plan', accountId);

  // Makes one purchase, dated when it was due, and returns the changed plan without saving it.
  // With a linked bank, a deposit of the same size is booked first, so no balance is checked.
  // Otherwise too small a balance returns the plan disabled with its due time unchanged, which
  // also ends the loop in the chore.
  const buy = (plan: Plan) => {
    const { accountId, coin, convert_to_coin: to, size, due: time, achAccountId } = plan;
    // The money of a linked bank comes with each purchase.
    if (achAccountId)
      enter(sandbox, accountId, {
        type: 'circleAchDeposit',
        time,
        data: { coin, size, status: 'complete', credited: true, creditedAt: new Date(time).toISOString() },
        moves: { [coin]: size },
      });
    else if (balanceOf(sandbox, accountId, coin) < size) return { ...plan, status: 'disabled' };
    const { data } = carryOut(accountId, coin, to, work(coin, to, { size }, time), time);
    // The next date counts from the last due time and not from now, so a late run does not shift
    // the rhythm. The newest purchase goes first.
    return { ...plan, due: time + plan.period * 1000, buys: [{ id: data.id, time }, ...plan.buys] };
  };
  sandbox.chores.set(`recurring plans ${region}`, () => {
    for (let plan of db.all('plan')) {
      // A plan whose account no longer exists has no region to match and is skipped as well.
      if (db.get('account', plan.accountId)?.region !== region || plan.status !== 'enabled' || plan.due > now())
        continue;
      // Catches up on each period that has passed: with a period of 3600 and a due time of 10:00,
      // a run at 12:30 buys for 10:00, 11:00 and 12:00 and leaves the plan due at 13:00.
      while (plan.status === 'enabled' && plan.due <= now()) plan = buy(plan);
      db.put('plan', plan.accountId, plan);
    }
  });

  signedIn.post(path, (call) => {
    const { account, body } = call.var;
    const [coin, to, size, period] = [
      String(body.coin),
      String(body.convertToCoin),
      Number(body.size),
      Number(body.period),
    ];
    if (coin === to || !coins.has(coin) || !coins.has(to)) refuse(400, 'Invalid market');
    if (!(size > 0 && period > 0)) refuse(400, 'Invalid size');
    // The first plan is 301. Deleting a plan here only changes its status, so its number stays
    // taken.
    const id = String(Number(db.all('plan').at(-1)?.id ?? 300) + 1);
    const { achAccountId } = body;
    const banks = (account.data['/api/ach/accounts'] ?? []) as { id: unknown; name?: string }[];
    // Ids are compared as text, so 7 and "7" name the same bank account.
    const bank = banks.find((one) => String(one.id) === String(achAccountId));
    if (achAccountId && !bank) refuse(400, 'No such bank account');
    const time = now();
    // The period is in seconds and times are in milliseconds. The first purchase comes one period
    // after creation, not at once.
    const plan = db.put('plan', account.id, {
      id,
      accountId: account.id,
      name: String(body.name ?? ''),
      status: 'enabled',
      convert_to_coin: to,
      coin,
      size,
      period,
      time,
      ...(bank && { achAccountId, achAccount: bank.name ?? 'Bank account' }),
      due: time + period * 1000,
      buys: [],
    });
    return ok(call, told(plan));
  });
  signedIn.get(path, (call) => ok(call, plansOf(call.var.account.id).map(told)));
  signedIn.get(`${path}/recurring_buy_history`, (call) => {
    const all = plansOf(call.var.account.id).flatMap(({ id, buys }) =>
      buys.map((one) => ({ ...one, plan: { id: Number(id) } })),
    );
    // Sorting has to come before the times turn into text, as it subtracts them. Purchases of
    // deleted plans are part of the list.
    const newest = all.sort((a, b) => b.time - a.time);
    return ok(
      call,
      newest.map(({ time, ...one }) => ({ ...one, time: new Date(time).toISOString() })),
    );
  });
  signedIn.get(`${path}/recurring_deposit_history`, (call) => ok(call, []));
  signedIn.post(`${path}/:id`, (call) => {
    const { account, body } = call.var;
    const plan = plansOf(account.id).find(({ id }) => id === call.req.param('id')) ?? refuse(404, 'No such plan');
    if (plan.status === 'deleted') refuse(400, 'This plan has been deleted');
    const status = String(body.status ?? plan.status);
    if (!['enabled', 'disabled', 'deleted'].includes(status)) refuse(400, 'Invalid status');
    // What was missed while it rested is not made up for.
    const due = Math.max(plan.due, now());
    // Fields missing from the body keep their values. A plan due at 10:00 and changed at 12:30
    // becomes due at 12:30; one due at 13:00 keeps its time.
    const changes = { status, due, size: Number(body.size ?? plan.size), period: Number(body.period ?? plan.period) };
    return ok(call, told(db.put('plan', account.id, { ...plan, ...changes })));
  });
}
