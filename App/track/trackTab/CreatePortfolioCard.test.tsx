import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { setAccessToken } from '../../core/auth/actions.ts';
import { resetAppSettings } from '../../core/store/maintenance.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp, tokenOf } from '../../core/store/startApp.ts';
import { PortfolioLoader } from '../portfolios/PortfolioLoader.tsx';
import { CreatePortfolioCard } from './CreatePortfolioCard.tsx';

const Track = () => (
  <>
    <PortfolioLoader />
    <CreatePortfolioCard />
  </>
);

test('nobody is told to make a portfolio before it is known that there is none', async () => {
  const answers = [answer({}, 503), answer({ results: [] }), answer({}, 503)];
  const app = startApp(async (address) =>
    address.endsWith('/portfolios') ? (answers.shift() as Response) : answer({}),
  );
  app.dispatch(setAccessToken(tokenOf('DEVICE')));
  await showScreen(app, 'Track', { Track });
  const retry = await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText('Create New Portfolio')).toBeNull();
  fireEvent.click(retry);
  await screen.findByText('Create New Portfolio');
  expect(answers).toHaveLength(1);

  // The phone has forgotten them, and asks by itself.
  app.dispatch(resetAppSettings());
  await screen.findByRole('button', { name: 'Retry' });
  expect(answers).toEqual([]);
});
