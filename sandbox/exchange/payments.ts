/*
 * Takes dollar deposits by bank or card and keeps lists of records for an account. `pay` checks
 * the amount against the limits, counts it as used, and writes a ledger entry that is either
 * credited straight away or carries its credit as a next step. `proceed` carries out that step,
 * after the mailed link is opened or when the app has asked often enough. `listOf` stands apart:
 * it adds, changes and drops records in one stored list.
 */
import { found, refuse, type Sandbox } from '../context.ts';
import { enter, historyOf, proceed, type Told } from '../ledger.ts';
import { sendCode, takeCode } from '../mail.ts';
import type { Next } from '../records.ts';
import { type Exchange, type Here, kept, ok } from './api.ts';

const day = 86_400_000;
const limitsPath = '/api/wallet/deposit_limits';

type Kind = 'ach' | 'card';
const entryTypes: Record<Kind, string> = { ach: 'circleAchDeposit', card: 'circleCardDeposit' };
const isPayment = ({ type }: { type: string }) => Object.values(entryTypes).includes(type);

/** What becomes of a deposit. Its last digit says it, so that whoever tries the app out can choose: 20.03 has to be confirmed. */
export const endingOf = (size: number) => Math.round(size * 100) % 10;

/** Dollars from linked banks and cards: their limits, what became of each payment, and the mailed link that confirms one. */
export function payments(api: Exchange, sandbox: Sandbox): Pay {
  const { signedIn } = api;
  const { now } = sandbox;
  const limits = kept(api, sandbox, {
    [limitsPath]: {
      achDepositLimit: 5000,
      achRecentlyDeposited: 0,
      achSingleDepositLimit: 2500,
      achRecentPeriodDays: 10,
      achEarlyCreditLimit: 500,
      achEarlyCredited: 0,
      achDepositsNoFeesAbove: 10,
      haveReversedDeposits: false,
      cardDepositLimit: 3000,
      cardSingleDepositLimit: 1000,
      cardRecentlyDeposited: 0,
      cardRecentPeriodDays: 7,
      kyc1CardDepositLimit: 300,
    },
  });

  const paymentsOf = (call: Here) =>
    historyOf(sandbox, call.var.account.id)
      .filter(isPayment)
      .map(({ type, time, data }): Told['data'] => ({ ...data, type: type === entryTypes.ach ? 'ach' : 'card', time }));
  signedIn.get('/api/wallet/circle_payments', (call) => {
    // Each parameter must equal the field's text, and a field that is absent counts as `false`:
    // `credited=false` finds payments that have no `credited` yet. Without parameters all are
    // returned.
    const wanted = Object.entries(call.req.query());
    const isWanted = (payment: Record<string, unknown>) =>
      wanted.every(([key, value]) => String(payment[key] ?? false) === value);
    return ok(call, paymentsOf(call).filter(isWanted));
  });
  /** How often each was asked about: some are credited while the app waits. */
  const reads = new Map<number, number>();
  signedIn.get('/api/wallet/circle_payments/:id', (call) => {
    // A function, because `proceed` may change the payment between the first reading and the
    // answer.
    const read = () => paymentsOf(call).find(({ id }) => String(id) === call.req.param('id'));
    const { id, size, status } = found(read(), 'Payment') as { id: number; size?: number; status?: string };
    const count = (reads.get(id) ?? 0) + 1;
    reads.set(id, count);
    // A pending deposit of 20.01 is credited during the third request, whose answer already shows
    // it. Testing for exactly 3 keeps later requests from setting it off again.
    if (status === 'pending' && endingOf(size ?? 0) === 1 && count === 3) proceed(sandbox, id);
    return ok(call, read());
  });

  // The credit as data and moves, used at once or as a later step. `after` shifts `creditedAt` to
  // the moment when the step falls due.
  const credit = (size: number, early: boolean, after = 0): Omit<Next, 'after'> => ({
    data: {
      status: early ? 'earlyCredited' : 'complete',
      credited: true,
      earlyCredited: early,
      creditedAt: new Date(now() + after).toISOString(),
    },
    moves: { USD: size },
  });

  /** Checks the amount, and takes the money as `how` says. */
  const pay: Pay = (call, kind, size, wish, more) => {
    const told = limits.read<Record<string, number | boolean>>(call, limitsPath);
    const used = `${kind}RecentlyDeposited`;
    if (!(size > 0)) refuse(400, 'Invalid size');
    // The smaller of what is left for the period and the limit for one deposit. With 2500 of 3000
    // used by card, 500 passes and 501 is refused, though a single one may be 1000.
    if (
      size >
      Math.min(Number(told[`${kind}DepositLimit`]) - Number(told[used]), Number(told[`${kind}SingleDepositLimit`]))
    )
      refuse(400, 'Deposit limit exceeded');
    // A bank's money is lent until it comes, and no more than this.
    const isLent = kind === 'ach' && wish === 'atOnce';
    // With nothing lent so far and a limit of 500, a bank deposit of 499 is credited at once,
    // while 500 reaches the limit and is put off to `later`.
    const lent = Number(told.achEarlyCredited) + size;
    const how = isLent && lent >= Number(told.achEarlyCreditLimit) ? 'later' : wish;
    // The amount counts as used from here on, even if it still waits for a confirmation. It counts
    // as lent only if it was not put off. `told` is spread in because the limits are stored as a
    // whole.
    limits.keep(call, limitsPath, {
      ...told,
      [used]: Number(told[used]) + size,
      ...(isLent && how === wish && { achEarlyCredited: lent }),
    });

    const { account, user } = call.var;
    const data = { coin: 'USD', size, ...more };
    const write = (status: string, next: Next[]) =>
      enter(sandbox, account.id, { type: entryTypes[kind], data: { ...data, status }, next });
    // The money moves with the entry itself, so no next step is left. A bank deposit is marked
    // `earlyCredited`, one by card `complete`.
    if (how === 'atOnce') {
      const first = credit(size, kind === 'ach');
      return enter(sandbox, account.id, {
        type: entryTypes[kind],
        data: { ...data, ...first.data },
        moves: first.moves,
      });
    }
    if (how === 'later') return write('pending', [{ after: day, ...credit(size, false, day) }]);
    if (how === 'asked') return write('pending', [credit(size, false)]);
    sendCode(sandbox, { to: user.email, purpose: 'deposit', userId: user.id }, 'Confirm your deposit', {
      text: `Somebody wants to deposit $${size} to your account. Open the link to confirm it.`,
      link: `${sandbox.url}/www/user/confirm_deposit?code=@code@`,
    });
    return write('needsConfirmation', [credit(size, false)]);
  };
  signedIn.post('/api/wallet/approve_circle_deposit', (call) => {
    takeCode(sandbox, call.var.body.code, 'deposit');
    const waiting = paymentsOf(call).find((one) => one.status === 'needsConfirmation');
    // If nothing waits any more, the answer is still ok.
    if (waiting) proceed(sandbox, waiting.id);
    return ok(call);
  });
  return pay;
}

/** `atOnce` is credited, `later` within a day, `asked` when somebody says so, `confirmed` by a mailed link. */
export type Pay = (
  call: Here,
  kind: Kind,
  size: number,
  how: 'atOnce' | 'later' | 'confirmed' | 'asked',
  more?: object,
) => Told;

/** A list of an account that changes one record at a time. */
export function listOf<Item extends { id: number }>(api: Exchange, sandbox: Sandbox, path: string) {
  const { read, keep } = kept(api, sandbox, { [path]: [] });
  const all = (call: Here) => read<Item[]>(call, path);
  // Ids are compared as text, so one taken from an address finds its numeric record. An unknown
  // one is turned down by `found`, which `change` and `drop` rely on.
  const get = (call: Here, id: unknown) =>
    found(
      all(call).find((one) => String(one.id) === String(id)),
      'Account',
    );
  return {
    all,
    get,
    add(call: Here, item: Omit<Item, 'id'>): Item {
      // The first record gets 101, since 100 is the floor even for an empty list. Once the highest
      // is dropped, its id is given out again.
      const id = Math.max(100, ...all(call).map((one) => one.id)) + 1;
      const added = { ...item, id } as Item;
      keep(call, path, [...all(call), added]);
      return added;
    },
    change(call: Here, id: unknown, changes: Partial<Item>): Item {
      // `changes` must not bring another id: the record to replace is looked for below by the id
      // after merging, so the old one would stay as it was.
      const changed = { ...get(call, id), ...changes };
      keep(
        call,
        path,
        all(call).map((one) => (one.id === changed.id ? changed : one)),
      );
      return changed;
    },
    drop(call: Here, id: unknown) {
      const { id: dropped } = get(call, id);
      keep(
        call,
        path,
        all(call).filter((one) => one.id !== dropped),
      );
    },
  };
}
