import { CommonActions, useRoute } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { CoinForm } from './CoinForm.tsx';
import { TAB_TYPES, type TransactionFormParams } from './types.ts';
import { useTransactionRequests } from './useTransactionRequests.ts';

const Modal = () => (
  <DismissContext value={useLeaveScreen()}>
    <CoinForm route={useRoute()} />
  </DismissContext>
);

const params: TransactionFormParams = {
  coinId: 'sol',
  mode: 'EDIT',
  currentTab: TAB_TYPES.TRANSFER,
  transaction: {
    id: 't1',
    transactionType: 'TRANSFER',
    coin: coinOf('sol'),
    dateTransacted: '2026-03-05T10:20:30',
    originSource: 'WALLET',
    destinationSource: 'EXTERNAL',
    quantity: 2,
  },
};

test('a transfer that is answered late closes its own form, and nothing that was opened since', async () => {
  let reply = (_response: Response) => {};
  const app = startApp((_address, { method }) =>
    method === 'PATCH' || method === 'PUT'
      ? new Promise((resolve) => {
          reply = resolve;
        })
      : Promise.resolve(answer({ results: [], coinWatches: [] })),
  );
  app.dispatch(portfoliosArrived(portfolioOf('p')));
  await showScreen(app, 'Form', { Form: Modal, News: () => null }, params);
  fireEvent.click(await screen.findByText('Update'));
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('News')));
  await act(async () => reply(answer({})));
  await waitFor(() => expect(mainNavRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'News']));
});

test('a trade that a broken line has stored is found behind a hundred newer ones, and seen when the form is gone', async () => {
  const time = Date.parse('2026-03-05T10:20:30Z');
  const stored = Array.from({ length: 150 }, (_, index) => ({ id: `${index}`, quantity: 2, time: time + 9e6 - index }));
  const sent: string[] = [];
  const app = startApp(async (address, { method }) => {
    const { pathname, searchParams } = new URL(address);
    sent.push(`${method} ${pathname.split('/').slice(5).join('/')}`);
    if (method === 'POST') {
      stored.push({ id: 'new', quantity: Number(searchParams.get('quantity')), time });
      return answer({ error: 'Bad gateway' }, 502);
    }
    if (method === 'PUT') {
      for (const one of stored) if (one.id === 'new') one.quantity = Number(searchParams.get('quantity'));
      const isFirst = sent.filter((request) => request.startsWith('PUT')).length === 1;
      return answer({ portfolioTransaction: { id: 'new', coin: coinOf('sol') } }, isFirst ? 502 : 200);
    }
    const from = Number(searchParams.get('cursor') ?? 0);
    const results = stored.slice(from, from + 100).map((one) => ({
      ...one,
      coin: coinOf('sol'),
      dateTransacted: new Date(one.time).toISOString(),
    }));
    const cursor = { next: String(from + 100), hasMore: from + 100 < stored.length };
    return answer({ results, cursor, coinWatches: [] });
  });
  app.dispatch(portfoliosArrived(portfolioOf('p')));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={app as unknown as Store}>{children}</Provider>
  );
  const open = () => renderHook(() => useTransactionRequests({ coinId: 'sol' }), { wrapper });
  const { result } = open();
  const fields = { coinId: 'sol', quantity: 2, transactionType: 'BUY', dateTransacted: new Date(time).toISOString() };
  const changes = () => sent.filter((request) => !request.startsWith('GET'));
  await act(async () => result.current.save(fields, () => {}));
  await waitFor(() => expect(result.current.isSaving).toBe(false));
  // Each time something else is to be stored, and the answer to the first change is lost, too.
  for (const quantity of [3, 4]) {
    await act(async () => result.current.save({ ...fields, quantity }, () => {}));
    await waitFor(() => expect(result.current.isSaving).toBe(quantity === 4));
  }
  expect(changes()).toEqual(['POST transactions', 'PUT transactions/new', 'PUT transactions/new']);

  sent.length = 0;
  const closed = open();
  act(() => void closed.result.current.save(fields, () => {}));
  closed.unmount();
  await waitFor(() => expect(sent).toEqual(['POST transactions', 'GET watches']));
});

test('a trade for a portfolio that was deleted on another phone goes into no other one', async () => {
  const sent: string[] = [];
  const app = startApp(async (address, { method }) => {
    const { pathname } = new URL(address);
    if (method === 'POST') sent.push(pathname);
    return answer({ results: [], coinWatches: [] }, pathname.includes('/portfolios/p/') ? 404 : 200);
  });
  app.dispatch(portfoliosArrived(portfolioOf('p'), portfolioOf('q')));
  await showScreen(app, 'Form', { Form: Modal }, { coinId: 'sol', mode: 'CREATE' });
  const path = '/api/v1/portfolios/p/transactions';
  for (const tries of [[path], [path, path]]) {
    fireEvent.click((await screen.findAllByText('Save'))[0] as HTMLElement);
    await waitFor(() => expect(sent).toEqual(tries));
    await waitFor(() => expect(app.getState().portfolios.selectedPortfolioId).toBe('q'));
  }
});
