import { act, fireEvent, screen } from '@testing-library/react';
import { test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { getNewsFeed } from '../feeds/actions.ts';
import { NewsSourceSelector } from './NewsSourceSelector.tsx';

test('news that come later do not hide that their sources could not be had', async () => {
  const results = [{ id: 'mint', name: 'The Mint Desk', subscribed: true }, { id: 'nameless' }];
  const sources = [answer({}, 500), answer({ results })];
  const app = startApp(async (address) =>
    new URL(address).pathname.endsWith('/news/feeds') ? (sources.shift() as Response) : answer({ results: [] }),
  );
  await showScreen(app, 'Sources', { Sources: NewsSourceSelector });
  await screen.findByText('Retry');
  await act(() => app.dispatch(getNewsFeed()));
  fireEvent.click(screen.getByText('Retry'));
  await screen.findByText('The Mint Desk');
});
