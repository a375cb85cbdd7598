import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { getUser } from '../../core/auth/actions.ts';
import { selectAccessTokenIsUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getInvestPageData } from '../../invest/pageData.ts';
import { signIn } from '../../shell/development/signIn.ts';
import { WalletTab } from './WalletTab.tsx';

test('somebody else signs in after the session was refused, and sees what is theirs and nothing else', async () => {
  // Logos.
  vi.stubGlobal('fetch', async () => new Response());
  const app = await startWithSandbox({ person: 'mara' });
  const { sandbox, dispatch } = app;
  sandbox.setAccount('nora@example.com', { balances: { XRP: 50 }, user: { kycLevel: 2 } });
  await showScreen(app, 'WalletTab', { WalletTab });
  await screen.findByText('Ethereum');

  // Nobody signs out: the tracker just does not know the session any more.
  sandbox.faults.push({ match: 'GET /platform/api/v1/users/self', kind: 'fail', status: 401, times: 1 });
  await act(async () => void (await dispatch(getUser())));
  expect(selectAccessTokenIsUser(app.getState())).toBe(false);
  await act(async () => void (await dispatch(signIn('nora', sandbox.codeFor))));
  expect(screen.queryByText('Ethereum')).toBeNull();
  await screen.findByText('50 XRP');
  await waitFor(() => expect(screen.queryByText('Ethereum')).toBeNull());
});

test('a wallet that did not load is neither empty nor worth nothing', async () => {
  vi.stubGlobal('fetch', async () => new Response());
  const app = await startWithSandbox({ person: 'mara' });
  const { faults } = app.sandbox;
  faults.push({ match: '/api/wallet/balances', kind: 'fail' }, { match: 'GET /com/api/markets', kind: 'fail' });
  await showScreen(app, 'WalletTab', { WalletTab });
  const retry = await screen.findByText('Retry');
  const readsEmpty = () => /\$0|0\.00%|Deposit/.test(document.body.textContent ?? '');
  expect(readsEmpty()).toBe(false);

  // What there is has come, but not what it is worth.
  faults.shift();
  fireEvent.click(retry);
  expect(screen.queryByText('Retry')).toBeNull();
  await screen.findByText('Ethereum');
  await act(async () => void (await app.dispatch(getInvestPageData())));
  expect(readsEmpty()).toBe(false);

  faults.length = 0;
  await act(async () => void (await app.dispatch(getInvestPageData())));
  await screen.findByText('Deposit Funds');
  screen.getByText(/^\$1\d,\d{3}/);
});
