import { renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { pricesArrived } from '../coinWatches/testing.ts';
import { useMarketPrice } from './useMarketPrice.ts';

test('who comes back to a form finds the price of now', async () => {
  let price = 50000;
  const store = startApp(async () => answer(pricesArrived({ 'btc-usd': price }).payload));
  const { result } = renderHook(() => useMarketPrice({ coinId: 'btc', baseCoinId: 'usd' }, true), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store as unknown as Store}>{children}</Provider>
    ),
  });
  await waitFor(() => expect(result.current).toBe(50000));
  price = 60000;
  for (const visibility of ['hidden', 'visible']) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility as DocumentVisibilityState);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  await waitFor(() => expect(result.current).toBe(60000));
});
