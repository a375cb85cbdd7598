/*
 * Checks on several lists that the words for "nothing here" wait for an answer that really was
 * empty. Each list first meets a failing request, must offer a retry without claiming to be empty,
 * and may say so only after the retry has succeeded.
 */
import { fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { ApiKeysScreen } from '../account/apiKeys/ApiKeysScreen.tsx';
import { SwipeTransactionList } from '../card/overview/SwipeTransactionList.tsx';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { LinkedAccounts } from '../deposit/ach/LinkedAccounts.tsx';
import { NftGalleryList } from '../nft/gallery/NftGalleryList.tsx';
import { NftHistoryList } from '../nft/gallery/NftHistoryList.tsx';
import { GenericDocuments } from '../settings/documents/GenericDocuments.tsx';
import { SupportTickets } from '../settings/support/conversation/SupportTickets.tsx';

/**
 * The table below renders its components without props, so the header is filled in here.
 */
const CardHistory = () => <SwipeTransactionList header={<View />} />;

test.each<[string, ComponentType, path: string, none: RegExp]>([
  ['the list of API keys', ApiKeysScreen, 'api_keys', /no .*keys/i],
  ['the documents', GenericDocuments, 'user_document', /no documents/i],
  ['the support desk', SupportTickets, 'support/tickets', /No support tickets/],
  ['the card', CardHistory, 'swipe/', /history will/i],
  ['the list of linked accounts', LinkedAccounts, '/cards', /to deposit/],
  ['the NFT gallery', NftGalleryList, 'nft/balances', /gallery is empty/],
  ['the history of NFTs', NftHistoryList, 'nft/', /any active bids/],
])('%s says that there is nothing only once it is known', async (_, Screen, path, none) => {
  // Whatever calls the global fetch gets an empty answer instead of reaching the network.
  vi.stubGlobal('fetch', async () => new Response());
  const app = await startWithSandbox({ person: 'kai' });
  // Set before the screen is rendered, so that the very first load fails.
  app.sandbox.faults.push({ match: path, kind: 'fail' });
  await showScreen(app, 'Screen', { Screen });
  // Looked at twice: here right after rendering, and again once the failure is on the screen.
  expect(screen.queryByText(none)).toBeNull();
  const retry = await screen.findByText('Retry');
  expect(screen.queryByText(none)).toBeNull();
  // Emptied in place, so the sandbox keeps its array and the retry gets through.
  app.sandbox.faults.length = 0;
  fireEvent.click(retry);
  await screen.findByText(none);
});
