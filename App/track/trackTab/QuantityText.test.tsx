/*
 * Renders QuantityText inside a store provider and compares the plain text it leaves.
 */
import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf } from '../coinWatches/testing.ts';
import { QuantityText } from './QuantityText.tsx';

// The rows cover numbers and typed text, with a coin and without one. A zero is a real quantity
// and keeps its symbol, "some" passes through without a symbol, and a missing quantity becomes a
// dash.
test.each([
  [0.5, undefined, '0.5'],
  [-2, coinOf('btc'), '-2 BTC'],
  ['1,234.5', coinOf('btc'), '1,234.5 BTC'],
  [0, coinOf('btc'), '0 BTC'],
  ['some', coinOf('btc'), 'some'],
  ['', coinOf('btc'), '—'],
  [undefined, coinOf('btc'), '—'],
])('a quantity of %j is written as people read it', (quantity, displayCoin, text) => {
  const { container } = render(
    <Provider store={startApp(async () => answer({})) as unknown as Store}>
      <QuantityText quantity={quantity} displayCoin={displayCoin} />
    </Provider>,
  );
  expect(container.textContent).toBe(text);
});
