import { waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { ApiKeysList } from '../../account/apiKeys/ApiKeysList.tsx';
import { CoinView } from '../../coin/coinView/CoinView.tsx';
import { CoinNewsPage } from '../../coin/news/CoinNewsPage.tsx';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { LinkedAccounts } from '../../deposit/ach/LinkedAccounts.tsx';
import { MarketsScreen } from '../../markets/marketsTab/MarketsScreen.tsx';
import { NewsFeed } from '../../news/more/NewsFeed.tsx';
import { SignalsFeed } from '../../news/signalItem/SignalsFeed.tsx';
import { NftGalleryList } from '../../nft/gallery/NftGalleryList.tsx';
import { RewardsList } from '../../rewards/claims/RewardsList.tsx';
import { YieldEarnedList } from '../../rewards/earning/YieldEarnedList.tsx';
import { ChooseCurrency } from '../../settings/preferences/ChooseCurrency.tsx';
import { ManageSignalNotifications } from '../../settings/preferences/ManageSignalNotifications.tsx';
import { SupportTicketMessages } from '../../settings/support/conversation/SupportTicketMessages.tsx';
import { SupportTickets } from '../../settings/support/conversation/SupportTickets.tsx';
import { bannerEvent } from '../banners/banner.ts';

const pages = {
  ApiKeysList,
  CoinNewsPage,
  CoinView,
  MarketsScreen,
  NewsFeed,
  SignalsFeed,
  LinkedAccounts,
  NftGalleryList,
  RewardsList,
  YieldEarnedList,
  ChooseCurrency,
  ManageSignalNotifications,
  SupportTickets,
  SupportTicketMessages,
} as never;

test.each(Object.keys(pages))('%s opens without a banner while nothing answers', async (name) => {
  const app = await startWithSandbox({ person: 'juno' });
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  // The tracker is asked for nothing before it knows the phone.
  app.sandbox.faults.push({ match: 'GET ', kind: 'fail' });
  app.actions.length = 0;
  await showScreen(app, name, pages, { id: 1, coinId: 'bitcoin' });
  const count = (end: string) => app.actions.filter(({ type }) => type.endsWith(end)).length;
  await waitFor(() => expect(count('_FAILURE')).toBeGreaterThan(0));
  await waitFor(() => expect(count('_FAILURE') + count('_SUCCESS')).toBe(count('_REQUEST')));
  expect(banners).toEqual([]);
});
