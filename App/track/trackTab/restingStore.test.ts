/*
 * Drives the resting store through one cover and one return, on top of a real app store. The
 * percent mode stands for a change that may wait, the portfolio list for one that may not.
 */
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { updatePercentHoldingsMode } from '../../core/settings/actions.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import { portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { createRestingStore } from './restingStore.ts';

test('a covered screen sees nothing new but another list of portfolios, and all of it when it shows again', () => {
  const store = startApp(async () => answer({}));
  const { store: seen, rest } = createRestingStore(store as unknown as Store<RootState>);
  const showsPercent = () => seen.getState().settings.percentHoldingsMode;
  let calls = 0;
  seen.subscribe(() => {
    calls += 1;
  });

  rest(true);
  store.dispatch(updatePercentHoldingsMode());
  expect(showsPercent()).toBe(false);
  // The new list lets the whole state through, so the percent mode that was held back arrives with
  // it.
  store.dispatch(portfoliosArrived(portfolioOf('p')));
  expect([showsPercent(), seen.getState().portfolios.portfolioIds]).toEqual([true, ['p']]);

  store.dispatch(updatePercentHoldingsMode());
  expect(showsPercent()).toBe(true);
  // Reset here because dispatches still reach subscribers during the rest; what follows counts the
  // single wake-up call of rest(false).
  calls = 0;
  rest(false);
  expect([showsPercent(), calls]).toEqual([false, 1]);
});
