/*
 * Renders the settings screen for an existing portfolio against a fake server and checks which
 * name a save sends. The handler records the name of each PATCH request, so the assertion is about
 * the request and not about what the screen shows.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { PortfolioSettings } from './PortfolioSettings.tsx';

test('a portfolio that is saved while its name is being typed keeps one', async () => {
  const names: (string | null)[] = [];
  const app = startApp(async (address, { method }) => {
    if (method === 'PATCH') names.push(new URL(address).searchParams.get('name'));
    return answer({ portfolio: portfolioOf('p') });
  });
  app.dispatch(portfoliosArrived(portfolioOf('p', { name: 'New Portfolio' })));
  const screens = { 'Portfolio Settings': PortfolioSettings as ComponentType };
  await showScreen(app, 'Portfolio Settings', screens, { isEdit: true, portfolioId: 'p' });
  // Focusing a field that holds the default name empties it, so the click saves while nothing is
  // typed.
  fireEvent.focus(screen.getByDisplayValue('New Portfolio'));
  fireEvent.click(screen.getByRole('button', { name: 'Save Settings' }));
  await waitFor(() => expect(names).toEqual(['New Portfolio']));
});
