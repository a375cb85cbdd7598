/*
 * Checks that the portfolio screen offers a retry after a portfolio's coins failed to load, and
 * that a successful retry replaces it with the invitation to add a transaction.
 */
import { fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { getCoinWatches } from '../../track/coinWatches/actions.ts';
import { portfolioOf, portfoliosArrived } from '../../track/coinWatches/testing.ts';
import { PortfolioDetailsScreen } from './PortfolioDetailsScreen.tsx';

test('a portfolio whose coins did not come can be asked for again, though those of another have come', async () => {
  let isDown = true;
  const app = startApp(async (address) =>
    isDown && address.includes('/portfolios/p/watches') ? answer({}, 503) : answer({ coinWatches: [] }),
  );
  app.dispatch(portfoliosArrived(portfolioOf('p'), portfolioOf('q')));
  // Awaited in turn, so the success for q arrives after the failure for p; a single failure flag
  // shared by both would be wiped by then.
  for (const portfolioId of ['p', 'q']) await app.dispatch(getCoinWatches({ portfolioId }));
  await showScreen(app, 'Chart', { Chart: PortfolioDetailsScreen as ComponentType });
  // The answering function reads this flag at each request, so the retry succeeds.
  isDown = false;
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await screen.findByText('Add your first transaction', { exact: false });
  expect(screen.queryByText('Retry')).toBeNull();
});
