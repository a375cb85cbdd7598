/*
 * Keeps price alerts for portfolios and sends a message when one fires. The routes store an alert
 * together with met, which says whether its condition holds at that moment. checkAlerts compares
 * the condition with the stored met and acts on a change, so both sides must keep that field
 * current.
 */
import type { Context as Call } from 'hono';
import {
  coinRecord,
  type Env,
  exchangeRecord,
  type Fields,
  fields,
  flag,
  number,
  type Platform,
  page,
  refuse,
  type Sandbox,
} from './context.ts';
import { newId } from './db.ts';
import { send } from './mail.ts';
import { utc } from './market/market.ts';
import { ownPart, ownPortfolio } from './portfolios.ts';
import type { Alert } from './records.ts';

const path = '/api/v1/portfolios/:id/alerts';
/**
 * The keys are also the list of types that asked accepts; the values are the names given in
 * answers.
 */
const conditions = {
  GREATER_THAN_THRESHOLD: 'GreaterThanAlertCondition',
  LESS_THAN_THRESHOLD: 'LessThanAlertCondition',
  PRICE_CHANGE: 'PriceChangeAlertCondition',
} as const;

const priceOf = ({ market }: Sandbox, alert: Alert, time = market.now()) =>
  market.price(alert.coinId, alert.baseId, alert.exchangeId, time);

/**
 * Without a price the condition does not hold. A change counts in both directions: from 100 to 94
 * is 6 percent, which meets a target of 5.
 */
function isMet(sandbox: Sandbox, alert: Alert): boolean {
  const price = priceOf(sandbox, alert);
  if (!price) return false;
  if (alert.type === 'GREATER_THAN_THRESHOLD') return price >= alert.target;
  if (alert.type === 'LESS_THAN_THRESHOLD') return price <= alert.target;
  const before = priceOf(sandbox, alert, sandbox.now() - alert.seconds * 1000);
  return !!before && Math.abs(price / before - 1) * 100 >= alert.target;
}

/** An alert fires when its condition becomes true, not for as long as it is. */
export function checkAlerts(sandbox: Sandbox) {
  const { db, market, now } = sandbox;
  for (const alert of db.all('alert')) {
    const met = isMet(sandbox, alert);
    if (met === alert.met) continue;
    // An alert that is not persistent fires once until triggered is cleared. With a threshold of
    // 100, a price of 101 fires; 99 clears met, and 102 sets it again without a message.
    const fires = met && !alert.paused && (alert.persistent || !alert.triggered);
    const time = now();
    // met is stored even when nothing fires, for example while paused; otherwise the next check
    // would see the same change again.
    db.put('alert', alert.portfolioId, {
      ...alert,
      met,
      ...(fires && { triggered: true, fired: time, updated: time }),
    });
    if (!fires) continue;
    const { profileId = '' } = db.get('portfolio', alert.portfolioId) ?? {};
    const owner = db.all('user').find((user) => user.profileId === profileId);
    const [coin, base] = [alert.coinId, alert.baseId].map((id) => market.coins.get(id)?.symbol);
    send(sandbox, owner?.email ?? 'Notification', `Price alert: ${coin}`, {
      text: `${coin} is now at ${priceOf(sandbox, alert)} ${base}.`,
    });
  }
}

export function alerts(api: Platform, sandbox: Sandbox) {
  const { db, market, now } = sandbox;
  // The stored names stay inside: ids become records and times become dates. What is left in rest,
  // such as paused and triggered, goes out unchanged.
  const record = (alert: Alert) => {
    const { coinId, baseId, exchangeId, type, target, seconds, met, created, updated, fired, ...rest } = alert;
    return {
      ...rest,
      coin: coinRecord(sandbox, coinId),
      base: coinRecord(sandbox, baseId),
      exchange: exchangeRecord(sandbox, exchangeId) ?? null,
      dateCreated: utc(created),
      dateUpdated: utc(updated),
      dateTriggered: fired && utc(fired),
      triggerCondition: {
        type: conditions[type],
        ...(type === 'PRICE_CHANGE'
          ? { changePercentage: target, changeDurationInSeconds: seconds }
          : { thresholdPrice: target }),
      },
    };
  };
  /** What is asked for; a change counts as a new alert that has not fired yet. */
  const asked = (given: Fields) => {
    const type = given.type as keyof typeof conditions;
    const target = number(given.target, Number.NaN);
    if (!(type in conditions)) refuse(400, 'No such alert type');
    // Written as a negation because of NaN, which stands for a missing target: NaN > 0 is false,
    // so it is refused, while target <= 0 would let it through.
    if (!(target > 0)) refuse(400, 'target must be above 0');
    if (!market.coins.has(given.baseCoinId ?? '')) refuse(400, 'No such base coin');
    return {
      type,
      target,
      baseId: given.baseCoinId as string,
      exchangeId: given.exchangeId || undefined,
      seconds: number(given.changeDuration),
      persistent: given.frequency === 'PERSISTENT',
      triggered: false,
      updated: now(),
    };
  };
  const one = (call: Call<Env>) => ownPart(sandbox, call, 'alert');
  // Works out met anew before storing. An alert above 100 made at a price of 120 starts as met, so
  // it first fires after the price has fallen below 100 and come back.
  const answer = (call: Call<Env>, alert: Alert) =>
    call.json({ alert: record(db.put('alert', alert.portfolioId, { ...alert, met: isMet(sandbox, alert) })) });

  api.get(path, (call) => {
    const { id } = ownPortfolio(sandbox, call);
    const { coinId, ...query } = call.req.query();
    const all = db.all('alert', id).filter((alert) => !coinId || alert.coinId === coinId);
    return call.json(page(all.map(record), query));
  });
  api.post(path, async (call) => {
    const { id } = ownPortfolio(sandbox, call);
    const given = await fields(call);
    if (!market.coins.has(given.coinId ?? '')) refuse(400, 'No such coin');
    const rest = {
      id: newId(),
      portfolioId: id,
      coinId: given.coinId as string,
      paused: false,
      met: false,
      created: now(),
    };
    return answer(call, { ...rest, ...asked(given) });
  });
  // The coin and the paused state stay as they were, since asked does not return them. The other
  // conditions must be sent in full.
  api.put(`${path}/:alert`, async (call) => answer(call, { ...one(call), ...asked(await fields(call)) }));
  api.put(`${path}/:alert/pause`, async (call) =>
    answer(call, { ...one(call), paused: flag((await fields(call)).status), updated: now() }),
  );
  // Lets an alert fire again, though not at once if its condition still holds: answer stores met
  // as true, and checkAlerts waits for a change.
  api.put(`${path}/:alert/reset`, (call) => answer(call, { ...one(call), triggered: false, updated: now() }));
  api.delete(`${path}/:alert`, (call) => {
    db.drop('alert', one(call).id);
    return call.json({});
  });
}
