/*
 * Plays lost answers against the two forms that add through `addOnce`. The fake server carries out
 * each change before it drops the answer, so its list may hold an entry that the app knows nothing
 * of. Each `begin()` stands for one open form and returns its press; the tests then compare what
 * was sent and how many banners appeared.
 */
import { expect, test } from 'vitest';
import { addAlert } from '../../coin/alerts/addAlert.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../../track/coinWatches/testing.ts';
import { addPortfolio } from '../../track/portfolios/addPortfolio.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { answer, startApp } from '../store/startApp.ts';
import type { Attempts } from './addOnce.ts';

/**
 * Shared by all tests, because the listener is added once; `start` empties it.
 */
const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));

/** Stores what it gets, but its answers get lost: so many to changes, and then so many to readings. */
function start(lost: { changes: number; readings: number }) {
  // The old portfolio bears the very name that is added later, so only its known id keeps it from
  // being taken for the new one.
  const held = { portfolios: [portfolioOf('old', { name: 'New' })], alerts: [alertOf('old', 5)] };
  const sent: string[] = [];
  const app = startApp(async (address, { method }) => {
    const { pathname, searchParams } = new URL(address);
    const isAlert = pathname.includes('/alerts');
    const values = { target: Number(searchParams.get('target')), name: searchParams.get('name') ?? '' };
    const id = `new${sent.length}`;
    if (method !== 'GET') sent.push(`${method} ${isAlert ? values.target : values.name}`);
    if (method !== 'GET') {
      // A change is one of the newest.
      const of = <Entry extends { id: string }>(list: Entry[]) => (method === 'POST' ? id : (list.pop()?.id ?? ''));
      // For a change, `of` takes the last entry off and returns its id, so the push puts the new
      // version in its place under the same id.
      if (isAlert) held.alerts.push(alertOf(of(held.alerts), values.target));
      else held.portfolios.push(portfolioOf(of(held.portfolios), { name: values.name }));
    }
    // Comes after the lists were changed: a 504 hides what was done, it does not undo it. With
    // `readings: 2` the first two readings fail and the third is answered.
    if (method === 'GET' ? lost.readings-- > 0 : lost.changes-- > 0) return answer({}, 504);
    const made = { portfolio: held.portfolios.at(-1), alert: held.alerts.at(-1) };
    return answer(method === 'GET' ? { results: isAlert ? held.alerts : held.portfolios } : made);
  });
  app.dispatch(portfoliosArrived(...held.portfolios));
  banners.length = 0;
  return { ...app, sent };
}

function alertOf(id: string, thresholdPrice: number) {
  const triggerCondition = { type: 'GreaterThanAlertCondition', thresholdPrice };
  return { id, coin: coinOf('btc'), base: coinOf('usd'), portfolioId: 'old', persistent: false, triggerCondition };
}

type App = ReturnType<typeof start>;
const newPortfolio = () => {
  // Made once for each form, outside the press, so that a later press finds what an earlier one
  // left unanswered.
  const attempts: Attempts<Parameters<typeof addPortfolio>[1]> = {};
  return async ({ dispatch, getState }: App, isSecond: boolean) => {
    const name = isSecond ? 'Savings' : 'New';
    const { isAdded, portfolioId } = await dispatch(addPortfolio(attempts, { name, defaultFiatCoinId: 'usd' }));
    if (isAdded) expect(selectSelectedPortfolioId(getState())).toBe(portfolioId);
    return isAdded;
  };
};
const newAlert = () => {
  const attempts: Attempts<Parameters<typeof addAlert>[2]> = {};
  const fields = { coinId: 'btc', baseCoinId: 'usd', frequency: 'ONE_TIME', type: 'GREATER_THAN_THRESHOLD' } as const;
  return ({ dispatch }: App, isSecond: boolean) =>
    dispatch(addAlert(attempts, 'old', { ...fields, target: isSecond ? 6 : 7 }));
};

test.each([
  ['portfolio', newPortfolio, 'POST New', 'PATCH Savings'],
  ['alert', newAlert, 'POST 7', 'PUT 6'],
])('a new %s whose answer was lost is found on the list, and never made twice', async (_what, begin, post, change) => {
  // The list is read at once after the lost answer and shows the entry, so the press succeeds
  // without a banner or a second change.
  const lucky = start({ changes: 1, readings: 0 });
  expect(await begin()(lucky, false)).toBe(true);
  expect([lucky.sent, banners]).toEqual([[post], []]);

  // The first press loses its answer and the reading after it. The second cannot read the list
  // either, so it sends nothing and only shows a banner. The third finds the entry by the fields
  // of the first press and changes it to its own.
  const unlucky = start({ changes: 1, readings: 2 });
  const press = begin();
  expect(await press(unlucky, false)).toBe(false);
  expect(banners).toHaveLength(1);
  expect(await press(unlucky, false)).toBe(false);
  expect(banners).toHaveLength(2);
  expect(await press(unlucky, true)).toBe(true);
  expect(unlucky.sent).toEqual([post, change]);

  // The second press finds the entry, but the answer to its change is lost. By then the entry no
  // longer has the first fields, so a new search would miss it and add another; the third press
  // uses the remembered `foundId` and repeats the change.
  const unluckier = start({ changes: 2, readings: 1 });
  const pressAgain = begin();
  expect(await pressAgain(unluckier, false)).toBe(false);
  expect(await pressAgain(unluckier, true)).toBe(false);
  expect(await pressAgain(unluckier, true)).toBe(true);
  expect(unluckier.sent).toEqual([post, change, change]);
});
