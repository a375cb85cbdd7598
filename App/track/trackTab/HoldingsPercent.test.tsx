import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { portfolioOf, portfoliosArrived, pricesArrived, watchesArrived, watchOf } from '../coinWatches/testing.ts';
import { HoldingsPercent } from './HoldingsPercent.tsx';

test.each([
  { btc: 3, usd: -100, shares: ['150.00%', '-50.00%'] },
  { btc: 1, usd: -300, shares: ['50.00%', '-150.00%'] },
  { btc: 0, usd: -300, shares: ['0.00%', '-100.00%'] },
  { btc: 3, usd: -0.001, shares: ['100.00%', '0.00%'] },
])('with $btc coins for 100 dollars each and $usd dollars, the shares are $shares', ({ btc, usd, shares }) => {
  const store = startApp(async () => new Response());
  store.dispatch(portfoliosArrived(portfolioOf('p')));
  store.dispatch(watchesArrived('p', watchOf('btc', { quantity: btc }), watchOf('usd', { quantity: usd })));
  store.dispatch(pricesArrived({ 'btc-usd': 100 }));
  const shown = [btc * 100, usd].map((value) => {
    const { container } = render(
      <Provider store={store as unknown as Store}>
        <HoldingsPercent portfolioId="p" coinWatch={{ _forcedDisplayHoldingsCurrent: value }} />
      </Provider>,
    );
    return container.textContent;
  });
  expect(shown).toEqual(shares);
});
