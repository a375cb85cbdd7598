import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { portfolioOf, portfoliosArrived } from '../../track/coinWatches/testing.ts';
import { useAmountText } from './useAmountText.ts';

test('the chart of a portfolio that is below zero names its lowest point with a minus', () => {
  const app = startApp(async () => new Response());
  app.dispatch(portfoliosArrived(portfolioOf('p')));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={app as unknown as Store}>{children}</Provider>
  );
  const { result } = renderHook(useAmountText, { wrapper });
  expect([16517.84, -16517.84].map((value) => result.current(value).join(''))).toEqual(['16,517.84', '-16,517.84']);
});
