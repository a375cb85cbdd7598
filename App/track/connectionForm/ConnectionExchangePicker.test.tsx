import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { getExchanges } from '../../markets/exchanges/actions.ts';
import { ConnectionExchangePicker } from './ConnectionExchangePicker.tsx';

test('a list that did not come can be asked for again, whatever else has come since', async () => {
  const server = { status: 500 };
  const kraken = { exchange: { id: 'kraken', name: 'Kraken' }, exchangeIntegration: { credentialParameters: [] } };
  const app = startApp(async (address) =>
    address.includes('/integration')
      ? answer({ results: [kraken], cursor: {} }, server.status)
      : answer({ results: [], cursor: {} }),
  );
  await showScreen(app, 'Picker', { Picker: ConnectionExchangePicker as ComponentType });
  await screen.findByText('Retry');
  await act(() => app.dispatch(getExchanges({})));
  server.status = 200;
  fireEvent.click(screen.getByText('Retry'));
  expect(await screen.findByText('Kraken')).toBeTruthy();
});
