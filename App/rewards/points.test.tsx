import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { RewardHistory } from './claims/RewardHistory.tsx';
import { RewardsList } from './claims/RewardsList.tsx';
import { RewardPointsCard } from './home/RewardPointsCard.tsx';
import { getVellarinPoints } from './rewards/actions.ts';

test('points that did not load are not 0, and lock no level', async () => {
  // Logos.
  vi.stubGlobal('fetch', async () => new Response());
  const app = await startWithSandbox({ person: 'rita' });
  const { faults } = app.sandbox;
  faults.push({ match: '/api/vellarin/points', kind: 'fail' });
  const card = await showScreen(app, 'RewardPointsCard', { RewardPointsCard });
  await screen.findByText('Level —');
  expect(screen.queryByText('0')).toBeNull();
  card.unmount();

  const list = await showScreen(app, 'RewardsList', { RewardsList });
  const retry = await screen.findByText('Retry');
  expect(screen.queryByText('Locked')).toBeNull();
  faults.length = 0;
  fireEvent.click(retry);
  await screen.findByText('Redeemable');
  list.unmount();

  // What was known stays in view.
  faults.push({ match: '/api/vellarin/point', kind: 'fail' });
  await showScreen(app, 'RewardPointsCard', { RewardPointsCard });
  await act(async () => void (await app.dispatch(getVellarinPoints())));
  screen.getByText('600');
});

test('a history that is asked for again no longer says that it failed', async () => {
  vi.stubGlobal('fetch', async () => new Response());
  const app = await startWithSandbox({ person: 'rita' });
  app.sandbox.faults.push({ match: '/api/wallet/transactions', kind: 'fail' });
  await showScreen(app, 'RewardHistory', { RewardHistory });
  fireEvent.click(await screen.findByText('Retry'));
  expect(screen.queryByText('Retry')).toBeNull();
  await screen.findByText('Retry');
});
