/*
 * Checks what reaches the widget's storage, and in which order, when one state follows another.
 * The storage and reload calls are replaced by spies that write their names into one list;
 * mirror() empties that list, compares two states and returns what was noted.
 */
import { expect, it, vi } from 'vitest';
import { SharedGroupStorage, WidgetCenter } from '../../device/sharedGroup.web.ts';
import { changeAppTheme, updatePriceDeltaType } from '../settings/actions.ts';
import { type RootState, rootReducer } from '../store/rootReducer.ts';
import { stateOf } from '../tovraUser/testing.ts';
import { mirrorToWidget } from './widgetSyncMiddleware.ts';

const told: string[] = [];
/**
 * The promise resolves to undefined, which matters for reloads chained straight after a write:
 * they receive that result as their argument and are noted by name alone.
 */
const note = (what: string) => (key?: string) => {
  told.push(key ? `${what} ${key}` : what);
  return Promise.resolve();
};
vi.spyOn(SharedGroupStorage, 'setItem').mockImplementation(note('write'));
vi.spyOn(SharedGroupStorage, 'removeItem').mockImplementation(note('remove'));
vi.spyOn(WidgetCenter, 'reloadTimelines').mockImplementation(note('reload'));
vi.spyOn(WidgetCenter, 'reloadAllTimelines').mockImplementation(note('reload all'));

async function mirror(before: RootState, after: RootState) {
  // Emptied in place because the spies hold this same array. A returned list is therefore good
  // only until the next call.
  told.length = 0;
  mirrorToWidget(before, after);
  // The writes run in promise chains that nobody returns; a timer fires after those have been
  // worked off.
  await new Promise((resolve) => setTimeout(resolve));
  return told;
}

/** Portfolios by id, each with the coins that it watches, in the user's order. */
const withPortfolios = (portfolios: Record<string, string>) => {
  const ids = Object.keys(portfolios);
  // Each letter is one coin, so 'abc' stands for three coins in that order.
  const watches = (coins: string) => ({
    coinWatchIds: [...coins],
    coinWatchMap: Object.fromEntries([...coins].map((id) => [id, { id, coin: { id, symbol: id }, order: 0 }])),
    positions: {},
  });
  return stateOf({
    portfolios: { portfolioIds: ids, portfoliosMap: Object.fromEntries(ids.map((id) => [id, { id } as never])) },
    coinWatches: { byPortfolioId: Object.fromEntries(ids.map((id) => [id, watches(portfolios[id] ?? '')])) },
  });
};

it('writes the first six coins of a portfolio when they change', async () => {
  const before = withPortfolios({ p: 'abcdefg' });
  // An eighth coin leaves the first six, a to f, as they were. Below, f goes and g moves up to
  // sixth place, which does count.
  expect(await mirror(before, withPortfolios({ p: 'abcdefgh' }))).toEqual([]);
  expect(await mirror(before, withPortfolios({ p: 'abcdeg' }))).toEqual([
    'write watchlist_p',
    'reload WatchlistWidget',
  ]);
  expect(await mirror(before, withPortfolios({ p: '' }))).toEqual([]);
});

it('forgets portfolios that are gone, even when as many came', async () => {
  const before = withPortfolios({ p: 'a', q: 'a' });
  const after = withPortfolios({ q: 'a', r: '' });
  // Two portfolios before and two after, so the count alone would miss this change. The new one
  // has no coins and gets no list of its own.
  expect(await mirror(before, after)).toEqual(['remove watchlist_p', 'write portfolios', 'reload WatchlistWidget']);
  expect(await mirror(before, withPortfolios({ q: 'a', p: 'a' }))).toEqual([]);
});

it('reloads only what shows the change', async () => {
  const before = stateOf();
  expect(await mirror(before, rootReducer(before, changeAppTheme('light')))).toEqual([
    'write widgetMetaData',
    'reload all',
  ]);
  expect(await mirror(before, rootReducer(before, updatePriceDeltaType()))).toEqual([
    'write priceDeltaType',
    'reload WatchlistWidget',
  ]);
  expect(await mirror(before, stateOf({ auth: { accessToken: 'new' } }))).toEqual(['write accessToken']);
});
