import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '../account/testing.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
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
])('nobody is told that there are no %s because an answer got lost', async (_, place, lost, never, found) => {
  const app = await startWithSandbox({ person: 'juno' });
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  // The first that asks fills the market.
  await app.dispatch(loadNft('1000'));
  app.sandbox.faults.push({ match: lost, kind: 'fail' });
  await showScreen(app, 'NftStack', { NftStack: Stack }, place);
  await screen.findByText('Retry');
  expect(document.body.textContent).not.toMatch(never);
  app.sandbox.faults.length = 0;
  await press('Retry');
  await screen.findByText(found);
});
