/*
 * Shows the real screen on a started app whose server answers are held back, to see the total
 * before and after they arrive.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Deferred } from '../../core/Deferred.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { holdAppState } from '../../device/testing.ts';
import { portfolioOf, portfoliosArrived, pricesArrived, watchesArrived, watchOf } from '../coinWatches/testing.ts';
import { ManagePortfolios } from './ManagePortfolios.tsx';

/**
 * Strips all but digits and dots, so currency signs and thousands separators don't matter.
 */
const getTotal = () => Number(screen.getByText(/Total account value/).textContent?.replace(/[^\d.]/g, ''));

test('the total counts what each portfolio is worth now, also those that were opened before', async () => {
  const come = holdAppState();
  const held: Record<string, number> = { p: 1, q: 4 };
  const isAnswering = new Deferred<void>();
  const app = startApp(async (address) => {
    await isAnswering.promise;
    // Each portfolio gets its own quantity, picked by the one-character id in the address.
    const [, id = ''] = /portfolios\/(\w)\/watches/.exec(address) ?? [];
    return answer({ coinWatches: [watchOf('btc', { quantity: held[id] })] });
  });
  app.dispatch(portfoliosArrived(portfolioOf('p'), portfolioOf('q')));
  for (const id of ['p', 'q']) app.dispatch(watchesArrived(id, watchOf('btc', { quantity: 1 })));
  app.dispatch(pricesArrived({ 'btc-usd': 100 }));
  await showScreen(app, 'Manage Portfolios', { 'Manage Portfolios': ManagePortfolios });
  // Still the stored amounts: (1 + 1) × 100. The answers then make it (1 + 4) × 100.
  expect(getTotal()).toBe(200);
  isAnswering.resolve();
  await waitFor(() => expect(getTotal()).toBe(500));

  // Coming back to the foreground must fetch again: (2 + 4) × 100.
  held.p = 2;
  await come('background');
  await come('active');
  await waitFor(() => expect(getTotal()).toBe(600));
});
