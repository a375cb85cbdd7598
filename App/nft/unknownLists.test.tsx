import { screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { press } from '../account/testing.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { getNFTCollectionNames, getUserBids } from './actions.ts';
import { NftHistoryList } from './gallery/NftHistoryList.tsx';
import { loadNft } from './loadNft.ts';
import { NftStack } from './market/stacks.tsx';

vi.mock('expo-video', () => ({ useVideoPlayer: () => ({}), VideoView: () => null }));

const Stack = () => (
  <PortalProvider>
    <NftStack />
  </PortalProvider>
);

test.each<[string, { screen: string; params?: object }, lost: string, never: RegExp, found: RegExp]>([
  ['creators', { screen: 'SelectCreatorScreen' }, '/nft/collections', /No results/, /Studio Okapi/],
  [
    'collections',
    { screen: 'NftIssuer', params: { issuer: 'Studio Okapi' } },
    '/collection_names',
    /\(0\)/,
    /Collections \([1-9]/,
  ],
  ['trades', { screen: 'NftDetails', params: { nftId: '1002' } }, '/trades', /not been traded/, /^\w+ \d+, 20\d\d$/],
  [
    'pieces',
    { screen: 'NftCollection', params: { collection: 'Paper Foxes', issuer: 'Ida Marlow' } },
    '/api/nft',
    /No pieces/,
    /^Paper Fox #/,
  ],
])('nobody is told that there are no %s because an answer got lost', async (_, place, lost, never, found) => {
  const app = await startWithSandbox({ person: 'juno' });
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  // The first that asks fills the market.
  await app.dispatch(loadNft('1000'));
  app.sandbox.faults.push({ match: lost, kind: 'fail' });
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  await showScreen(app, 'NftStack', { NftStack: Stack }, place);
  await screen.findByText('Retry');
  expect(document.body.textContent).not.toMatch(never);
  // "Retry" says it already.
  expect(banners).toEqual([]);
  app.sandbox.faults.length = 0;
  await press('Retry');
  await screen.findAllByText(found);
});

test('names that came before the line was lost are no list of collections: their cards are missing', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  await app.dispatch(getNFTCollectionNames({ startInclusive: 0, endExclusive: 30, collectionType: 'sol' }));
  app.sandbox.faults.push({ match: '/api/nft', kind: 'fail' });
  await showScreen(app, 'NftStack', { NftStack: Stack });
  await screen.findByText('Retry');
  app.sandbox.faults.length = 0;
  await press('Retry');
  await screen.findByText('Paper Foxes');
});

test('below the bids that are known, the history says that the trades have not come', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  await app.dispatch(getUserBids());
  app.sandbox.faults.push({ match: '/nft/fills', kind: 'fail' });
  await showScreen(app, 'History', { History: NftHistoryList });
  await screen.findByText('Retry');
  await screen.findByText('Active bids');
  app.sandbox.faults.length = 0;
  await press('Retry');
  await screen.findByText(/^Your NFT trades will appear/);
});
