import { refuse, type Sandbox } from './context.ts';
import type { Entry, Next } from './records.ts';

/** An entry as it stands now, and what is still to come. */
export interface Told {
  type: string;
  time: string;
  data: Record<string, unknown> & { id: number };
  next: Next[];
}

/** Sums of small fractions come out even. */
const even = (size: number) => (Math.abs(size) < 1e-12 ? 0 : Number(size.toPrecision(14)));

/** The steps that were reached by this time, and those that were not. */
function walk({ steps, next }: Entry, time: number) {
  const reached = steps.filter(({ at }) => at <= time);
  let at = steps.at(-1)?.at ?? 0;
  let count = 0;
  for (const { after, ...step } of next) {
    if (after === undefined || at + after > time) break;
    at += after;
    reached.push({ at, ...step });
    count++;
  }
  return { reached, next: next.slice(count) };
}

const tell = (entry: Entry, time: number): Told => {
  const { reached, next } = walk(entry, time);
  const data = Object.assign({ id: Number(entry.id) }, ...reached.map((step) => step.data));
  return { type: entry.type, time: new Date(entry.steps[0]?.at ?? 0).toISOString(), data, next };
};

interface New {
  /** As the wallet's history calls it. "opening" moves money without a word. */
  type: string;
  data?: Record<string, unknown>;
  /** What it adds to the balances, by coin: what leaves is negative. */
  moves?: Record<string, number>;
  /** What becomes of it by itself. */
  next?: Next[];
  time?: number;
}

/**
 * Writes something into an account's ledger: balances, history and value follow from it. Check the funds before.
 *
 *     enter(sandbox, account.id, {
 *       type: 'deposit',
 *       data: { coin: 'BTC', size: 0.1, status: 'unconfirmed' },
 *       next: [{ after: 60_000, data: { status: 'confirmed' }, moves: { BTC: 0.1 } }],
 *     });
 */
export function enter(sandbox: Sandbox, accountId: string, { type, data, moves, next = [], time }: New): Told {
  const { db, now } = sandbox;
  const id = String(Number(db.get('meta', 'entries')?.value ?? 1000) + 1);
  db.put('meta', '', { id: 'entries', value: id });
  const entry = db.put('entry', accountId, { id, accountId, type, steps: [{ at: time ?? now(), data, moves }], next });
  return tell(entry, now());
}

/** What becomes of an entry now, in place of what was still to come; unless told, its next step. */
export function proceed({ db, now }: Sandbox, id: number | string, step?: Omit<Next, 'after'>, then: Next[] = []) {
  const entry = db.get('entry', String(id)) ?? refuse(404, 'Not found');
  const { reached, next } = walk(entry, now());
  const [{ after: _, ...first } = {} as Next, ...rest] = step ? [step as Next, ...then] : next;
  return tell(
    db.put('entry', entry.accountId, { ...entry, steps: [...reached, { at: now(), ...first }], next: rest }),
    now(),
  );
}

/** Ends an entry and moves back what it has moved so far: "cancelled", "failed", "reversed" ... */
export function undo(sandbox: Sandbox, id: number | string, status: string) {
  const entry = sandbox.db.get('entry', String(id)) ?? refuse(404, 'Not found');
  const moves: Record<string, number> = {};
  for (const step of walk(entry, sandbox.now()).reached)
    for (const [coin, size] of Object.entries(step.moves ?? {})) moves[coin] = even((moves[coin] ?? 0) - size);
  return proceed(sandbox, id, { data: { status }, moves });
}

const coinsOf = ({ coin, baseCurrency, quoteCurrency }: Told['data']) => [coin, baseCurrency, quoteCurrency];

/** Everything an account ever did, newest first; `coin` leaves what touched this coin. */
export function historyOf({ db, now }: Sandbox, accountId: string, coin?: string): Told[] {
  const time = now();
  return db
    .all('entry', accountId)
    .filter(({ type, steps }) => type !== 'opening' && (steps[0]?.at ?? 0) <= time)
    .map((entry) => tell(entry, time))
    .filter(({ data }) => !coin || coinsOf(data).includes(coin))
    .sort((a, b) => b.time.localeCompare(a.time) || b.data.id - a.data.id);
}

/** What an account holds of each coin, in the order in which it first held them. */
export function balancesOf({ db, now }: Sandbox, accountId: string, time = now()): Record<string, number> {
  const balances: Record<string, number> = {};
  for (const entry of db.all('entry', accountId))
    for (const { moves = {} } of walk(entry, time).reached)
      for (const [coin, size] of Object.entries(moves)) balances[coin] = even((balances[coin] ?? 0) + size);
  return balances;
}
export const balanceOf = (sandbox: Sandbox, accountId: string, coin: string) =>
  balancesOf(sandbox, accountId)[coin] ?? 0;

/** Refuses what cannot be paid, in the words of the exchange. */
export function checkFunds(sandbox: Sandbox, accountId: string, coin: string, size: number) {
  if (!(size > 0)) refuse(400, 'Invalid size');
  if (size > balanceOf(sandbox, accountId, coin)) refuse(400, 'Account does not have enough balances');
}

/** Makes a balance what it should be, as if it had always been there. */
export function setBalances(sandbox: Sandbox, accountId: string, balances: Record<string, number>) {
  const held = balancesOf(sandbox, accountId);
  const moves = Object.fromEntries(
    Object.entries(balances).map(([coin, size]) => [coin, even(size - (held[coin] ?? 0))]),
  );
  // From the first day on: the value chart would show a jump that nothing explains.
  const time = Math.min(sandbox.now(), ...sandbox.db.all('entry', accountId).map(({ steps }) => steps[0]?.at ?? 0));
  if (Object.values(moves).some(Boolean)) enter(sandbox, accountId, { type: 'opening', moves, time });
}

/** What an account's balances were worth at each of these times, which rise. */
export function valuesOf(
  { db }: Sandbox,
  accountId: string,
  times: number[],
  price: (coin: string, time: number) => number,
): number[] {
  const last = times.at(-1) ?? 0;
  const steps = db
    .all('entry', accountId)
    .flatMap((entry) => walk(entry, last).reached)
    .sort((a, b) => a.at - b.at);
  const held: Record<string, number> = {};
  let done = 0;
  return times.map((time) => {
    for (let step = steps[done]; step && step.at <= time; step = steps[++done])
      for (const [coin, size] of Object.entries(step.moves ?? {})) held[coin] = even((held[coin] ?? 0) + size);
    return Object.entries(held).reduce((sum, [coin, size]) => sum + (size && size * price(coin, time)), 0);
  });
}

const minute = 60_000;

/** Something leaves: it is requested, processed and complete within two minutes, unless it is stopped. */
export function payOut(
  sandbox: Sandbox,
  accountId: string,
  type: 'withdrawal' | 'fiatWithdrawal' | 'circleAchWithdrawal' | 'outgoingTransfer',
  data: { coin: string; size: number } & Record<string, unknown>,
  balance = data.coin,
) {
  const txid = type === 'withdrawal' ? { txid: sandbox.tokens.sign({ type, at: sandbox.now() }).slice(-43) } : {};
  return enter(sandbox, accountId, {
    type,
    data: { ...data, status: 'requested' },
    moves: { [balance]: -data.size },
    next: [
      { after: minute / 2, data: { status: 'processing' } },
      { after: minute, data: { status: 'complete', ...txid } },
    ],
  });
}

/** Coins arrive from outside: they count once the network has confirmed them, within a minute. */
export const receive = (sandbox: Sandbox, accountId: string, coin: string, size: number, more = {}) =>
  enter(sandbox, accountId, {
    type: 'deposit',
    data: { coin, size, status: 'unconfirmed', ...more },
    next: [{ after: minute, data: { status: 'confirmed' }, moves: { [coin]: size } }],
  });
