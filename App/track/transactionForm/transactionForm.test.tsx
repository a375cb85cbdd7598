import { CommonActions, useRoute } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { CoinForm } from './CoinForm.tsx';
import { TAB_TYPES, type TransactionFormParams } from './types.ts';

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
