import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { collections } from '../../sandbox/exchange/nftPieces.ts';
import type { Piece } from '../../sandbox/records.ts';
import { AuthModalContext } from '../account/AuthModalContext.ts';
import { sendTwice } from '../core/store/sendTwice.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../core/store/spoil.ts';
import { startWithSandbox } from '../core/store/startApp.ts';
import { closeAlert, getAlerts } from '../device/alert.web.ts';
import { getCoinsAndStonks } from '../invest/coins/actions.ts';
import { signIn } from '../shell/development/signIn.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { getUserBids } from './actions.ts';
import { NFTPlaceBidStack } from './bid/NFTPlaceBidStack.tsx';
import { BuyNFTStack } from './buy/BuyNFTStack.tsx';
import { loadNft } from './loadNft.ts';
import { MyNftsStack, NftStack } from './market/stacks.tsx';
import { NFTPackStack } from './mint/NFTPackStack.tsx';
import { NFTRedeemStack } from './redeem/NFTRedeemStack.tsx';
import { selectNFTMap } from './selectors.ts';
import { AuctionCanceledConfirmation, SaleCanceledConfirmation } from './sell/canceled.tsx';
import { NFTSellAuctionStack } from './sell/NFTSellAuctionStack.tsx';
import { NFTSellFixedPriceStack } from './sell/NFTSellFixedPriceStack.tsx';
import { types } from './types.ts';

vi.mock('expo-video', () => ({ useVideoPlayer: () => ({}), VideoView: () => null }));

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));

afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' });
});

const inPortal = (Stack: () => React.ReactNode) => () => (
  <PortalProvider>
    <Stack />
  </PortalProvider>
);
const stacks = {
  BuyNFTStack,
  NFTPlaceBidStack,
  NFTSellFixedPriceStack,
  NFTSellAuctionStack,
  NFTRedeemStack,
  NFTPackStack,
  MyNftsStack,
  NftStack,
  SaleCanceledConfirmation,
  AuctionCanceledConfirmation,
};
const screens = Object.fromEntries(Object.entries(stacks).map(([name, Stack]) => [name, inPortal(Stack as never)]));

/** As juno, who has NFTs, bids and money. */
async function start() {
  const app = await startWithSandbox({ person: 'juno' });
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await app.dispatch(getCoinsAndStonks());
  // The first that asks fills the market.
  await app.dispatch(loadNft('1000'));
  const find = (name: string) => app.sandbox.db.all('piece').find((piece) => piece.name === name);
  return { ...app, find };
}
type App = Awaited<ReturnType<typeof start>>;

async function open(app: App, stack: keyof typeof stacks, name: string, params?: object) {
  const id = app.find(name)?.id ?? '';
  await app.dispatch(loadNft(id));
  await showScreen(app, stack, screens, { id, ...params });
  banners.length = 0;
  return id;
}

const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
const isAt = (name: string) => vi.waitFor(() => expect(page()).toBe(name));
const press = async (name: string | RegExp) =>
  fireEvent.click((await screen.findAllByRole('button', { name })).at(-1) as HTMLElement);
const type = async (text: string) => {
  for (const key of text) await press(key);
};
/** A screen reader's double tap. */
const slide = () =>
  fireEvent.click(screen.getAllByRole('button', { name: /slide to submit|place a bid/i }).at(-1) as HTMLElement);

interface Order {
  stack: keyof typeof stacks;
  nft: string;
  /** Leads to the page on which the order is given. */
  prepare?: () => Promise<void>;
  give: () => unknown;
  path: string;
  done: string;
  /** What the exchange then holds. */
  holds: object;
  params?: object;
}
const orders: Record<string, Order> = {
  purchase: {
    stack: 'BuyNFTStack',
    nft: 'Paper Fox #1',
    give: slide,
    path: '/api/nft/buy',
    done: 'BuyNFTConfirmation',
    holds: { ownerId: 'juno', trades: [{ price: 1.234 }] },
  },
  bid: {
    stack: 'NFTPlaceBidStack',
    nft: 'Paper Fox #2',
    prepare: async () => {
      await type('2.5');
      await press('Review');
      await isAt('NFTPlaceBidReview');
    },
    give: slide,
    path: '/api/nft/bids',
    done: 'NFTPlaceBidConfirmation',
    holds: { bids: [{ by: 'another' }, { by: 'juno', price: 2.5 }] },
  },
  listing: {
    stack: 'NFTSellFixedPriceStack',
    nft: 'Paper Fox #3',
    prepare: async () => {
      await type('0.75');
      await press('Review');
      await isAt('NFTSellFixedPriceReview');
    },
    give: slide,
    path: '/api/nft/offer',
    done: 'NFTSellFixedPriceConfirmation',
    holds: { offer: 0.75 },
  },
  auction: {
    stack: 'NFTSellAuctionStack',
    nft: 'Paper Fox #3',
    prepare: async () => {
      await press('Review');
      await isAt('NFTSellAuctionReview');
    },
    give: slide,
    path: '/api/nft/auction',
    done: 'NFTSellAuctionConfirmation',
    holds: { auction: { initial: 0, reserve: 0 } },
  },
  redemption: {
    stack: 'NFTRedeemStack',
    nft: 'Bloom #1',
    prepare: async () => {
      await press('Next');
      await isAt('NFTRedeemNotes');
    },
    give: () => fireEvent.click(screen.getByRole('button', { name: /redeem|submitting/i })),
    path: '/api/nft/redeem',
    done: 'NFTRedeemConfirmation',
    holds: { redeemed: true },
  },
};

type Ending = 'done' | 'refused' | 'unknown';
const days: [day: string, fault: BadDay | undefined, ends: Ending, carriedOut: number][] = [
  ['at once', undefined, 'done', 1],
  ['with an answer that gets lost', { kind: 'lose' }, 'done', 1],
  ['with a request that the network sent twice', 'twice', 'done', 1],
  ['with a fault of the server', { kind: 'fail', status: 502 }, 'unknown', 0],
  ['with a refusal', { kind: 'fail', status: 400, body: 'The market is closed' }, 'refused', 0],
];

const doubts: typeof days = [
  ['with a refusal that nobody can check', 'doubtful', 'unknown', 0],
  ['with the end of the session', 'signed out', 'refused', 0],
];

test.each([
  ...Object.keys(orders).flatMap((order) => days.map((day) => [order, ...day] as const)),
  ...doubts.map((day) => ['purchase', ...day] as const),
])('a %s that ends %s is given once, and the app says what is true', async (name, _, fault, ends, carriedOut) => {
  const { stack, nft, prepare, give, path, done, holds } = orders[name] as Order;
  const app = await start();
  await open(app, stack, nft);
  await prepare?.();
  const before = page() as string;
  if (fault) spoil(app, `POST /us${path}`, typeof fault === 'object' ? { times: 1, ...fault } : fault);
  give();
  give();
  // Nobody gets away while it runs.
  act(() => mainNavRef.goBack());
  expect(page()).toBe(before);
  const end = { done, refused: before, unknown: 'Home' }[ends];
  await vi.waitFor(() => {
    expect(page()).toBe(end);
    expect(getAlerts().map(({ title }) => title)).toEqual(ends === 'unknown' ? ['No answer'] : []);
    expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
    const says = ends === 'refused' && fault !== 'signed out';
    expect(banners).toEqual(says ? [expect.stringMatching(/market is closed/)] : []);
  });
  const piece = app.find(nft);
  if (carriedOut) expect(piece).toMatchObject(holds);
  else expect(piece).not.toMatchObject(holds);
  if (ends !== 'done') return;
  // Back leads out, not to the slide.
  act(() => mainNavRef.goBack());
  expect(page()).toBe('Home');
});

test('a price that changes while the page is open is not paid unseen', async () => {
  const app = await start();
  const id = await open(app, 'BuyNFTStack', 'Paper Fox #1');
  const shown = async (price: string) => expect((await screen.findAllByText(price)).length).toBeGreaterThan(0);
  await shown('1.234 SOL');
  app.sandbox.db.put('piece', 'somebody', { ...(app.find('Paper Fox #1') as Piece), offer: 2.5 });
  // Somebody else's page may bring it in.
  await act(() => app.dispatch(loadNft(id)));
  await shown('1.234 SOL');
  slide();
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/^Price has changed/)]));
  await shown('2.5 SOL');
  expect(app.find('Paper Fox #1')?.ownerId).toBe('somebody');
  slide();
  await isAt('BuyNFTConfirmation');
  expect(app.find('Paper Fox #1')).toMatchObject({ ownerId: 'juno', trades: [{ price: 2.5 }] });
});

test('a bid stays in the currency in which it was typed', async () => {
  const app = await start();
  const id = await open(app, 'NFTPlaceBidStack', 'Paper Fox #2');
  await type('2.5');
  await press('Review');
  await isAt('NFTPlaceBidReview');
  const piece = { ...(app.find('Paper Fox #2') as Piece), currency: 'ETH' };
  app.sandbox.db.put('piece', 'somebody', piece);
  await act(() => app.dispatch(loadNft(id)));
  // On the page beneath it no longer stands.
  screen.getByText('2.5 SOL');
  slide();
  await isAt('NFTPlaceBidAmount');
  expect(app.find('Paper Fox #2')?.bids).toEqual(piece.bids);
  await screen.findByText('0 ETH');
});

test('a German reads and types prices as they are, whatever the region becomes under way', async () => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'de', deviceCountry: 'DE' });
  const app = await start();
  app.sandbox.db.put('piece', 'juno', { ...(app.find('Paper Fox #4') as Piece), offer: 1.234 });
  await open(app, 'NFTSellFixedPriceStack', 'Paper Fox #4', { edit: true });
  await screen.findByText('1,234 SOL');
  await press('Review');
  await isAt('NFTSellFixedPriceReview');
  act(() => LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' }));
  slide();
  await isAt('NFTSellFixedPriceConfirmation');
  expect(app.find('Paper Fox #4')?.offer).toBe(1.234);
});

test('an auction is edited only once its reserve price is known, and keeps it', async () => {
  const app = await start();
  app.sandbox.faults.push({ match: '/account_info', kind: 'fail', status: 502, times: 2 });
  // The lists of other screens come in at any time, and know nothing of it.
  app.subscribe(() => {
    const { auctionReservationPrice, ...nft } = selectNFTMap(app.getState())[app.find('Tide #1')?.id ?? ''] ?? {};
    if (auctionReservationPrice) app.dispatch({ type: types.GET_NFTS_SUCCESS, payload: { result: [nft] } });
  });
  await open(app, 'NFTSellAuctionStack', 'Tide #1', { edit: true });
  await press('Retry');
  const field = await screen.findByRole('textbox', { name: /Reserve price/ });
  expect((field as HTMLInputElement).value).toBe('4');
  // What is no number would withdraw an offer.
  const buyNow = screen.getByRole('textbox', { name: /Buy now/ });
  fireEvent.change(buyNow, { target: { value: 'abc' } });
  await press('Review');
  expect(page()).toBe('NFTSellAuctionAmount');
  fireEvent.change(buyNow, { target: { value: '7.5' } });
  await press('Review');
  await isAt('NFTSellAuctionReview');
  const row = (label: string) => screen.getByText(label).parentElement?.parentElement?.textContent;
  expect([row('Reserve price'), row('Buy now price')]).toEqual(['Reserve price4 SOL', 'Buy now price7.5 SOL']);
  slide();
  await isAt('NFTSellAuctionConfirmation');
  expect(app.find('Tide #1')).toMatchObject({ offer: 7.5, auction: { reserve: 4 } });

  act(() => mainNavRef.goBack());
  await act(async () => mainNavRef.navigate('NFTSellAuctionStack', { id: app.find('Tide #1')?.id ?? '', edit: true }));
  for (const name of [/Reserve price/, /Buy now/])
    fireEvent.change(await screen.findByRole('textbox', { name }), { target: { value: '' } });
  await press('Review');
  await isAt('NFTSellAuctionReview');
  expect([row('Reserve price'), row('Buy now price')]).toEqual(['Reserve price—', 'Buy now price—']);
});

test('an auction without a price to buy at leaves none from a try that was refused', async () => {
  const app = await start();
  await open(app, 'NFTSellAuctionStack', 'Paper Fox #3');
  const buyNow = () => screen.findByRole('textbox', { name: /Buy now/ });
  fireEvent.change(await buyNow(), { target: { value: '5' } });
  await press('Review');
  await isAt('NFTSellAuctionReview');
  app.sandbox.faults.push({ match: 'POST /us/api/nft/auction', kind: 'fail', status: 400, times: 1 });
  slide();
  await vi.waitFor(() => expect(banners).toHaveLength(1));
  expect(app.find('Paper Fox #3')?.offer).toBe(5);
  act(() => mainNavRef.goBack());
  fireEvent.change(await buyNow(), { target: { value: '' } });
  await press('Review');
  await isAt('NFTSellAuctionReview');
  slide();
  await isAt('NFTSellAuctionConfirmation');
  expect(app.find('Paper Fox #3')).toMatchObject({ auction: { reserve: 0 } });
  expect(app.find('Paper Fox #3')?.offer).toBeUndefined();
});

test.each(['Paper Fox #4', 'Tide #1'])('%s that was sold meanwhile is not called canceled', async (name) => {
  const app = await start();
  await open(app, 'MyNftsStack', '', { screen: 'NftDetails', params: { nftId: app.find(name)?.id } });
  for (const button of ['Update listing', 'Cancel sale']) await press(button);
  await screen.findByRole('button', { name: 'Yes, cancel' });
  const sold = { ownerId: 'another', offer: undefined, auction: undefined, bids: [] };
  app.sandbox.db.put('piece', 'another', { ...(app.find(name) as Piece), ...sold });
  await press('Yes, cancel');
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/do not own/)]));
  expect(page()).toBe('NftDetails');
});

test('half an address redeems nothing', async () => {
  const app = await start();
  await open(app, 'NFTRedeemStack', 'Bloom #1');
  fireEvent.change(await screen.findByPlaceholderText('City'), { target: { value: 'Reno' } });
  await press('Next');
  expect(page()).toBe('NFTRedeemAddress');
  fireEvent.change(screen.getByPlaceholderText('City'), { target: { value: '' } });
  await press('Next');
  await isAt('NFTRedeemNotes');
  await press('Redeem');
  await isAt('NFTRedeemConfirmation');
  expect(app.sandbox.carriedOut('/nft/redeem')).toMatchObject([{ fields: { notes: '' } }]);
});

test('nothing is minted at a price that was not shown, and silence is no "no"', async () => {
  const app = await start();
  app.sandbox.faults.push({ match: '/packs/beetles', kind: 'late', ms: 300, times: 1 });
  await open(app, 'NFTPackStack', '', { collection: 'Glass Beetles', nftPackId: 'beetles' });
  const button = await screen.findByRole('button', { name: /^Mint/ });
  fireEvent.click(button);
  expect(screen.queryByRole('dialog')).toBeNull();
  await screen.findByText('Mint 1.5 SOL');
  await vi.waitFor(() => expect(button.hasAttribute('disabled')).toBe(false));
  const mint = async () => {
    fireEvent.click(button);
    await press('Mint');
  };
  const pack = collections.find((collection) => collection.pack?.id === 'beetles')?.pack as { price: number };
  pack.price = 2;
  onTestFinished(() => {
    pack.price = 1.5;
  });
  await mint();
  await screen.findByText('Mint 2 SOL');
  await vi.waitFor(() => expect(banners).toEqual(['The price has changed']));
  expect(app.sandbox.carriedOut('/packs/beetles/buy')).toEqual([]);

  app.sandbox.faults.push({ match: 'POST /us/api/nft/packs', kind: 'lose', times: 1 });
  await mint();
  await isAt('Home');
  expect(getAlerts().map(({ title }) => title)).toEqual(['No answer']);
  expect(app.sandbox.carriedOut('/packs/beetles/buy')).toHaveLength(1);
});

test('a piece that is paid for is not called refused when the network sends the order twice', async () => {
  const app = await start();
  app.sandbox.setAccount('juno@example.com', { balances: { SOL: 2 } });
  await open(app, 'NFTPackStack', '', { collection: 'Glass Beetles', nftPackId: 'beetles' });
  const button = await screen.findByRole('button', { name: 'Mint 1.5 SOL' });
  await vi.waitFor(() => expect(button.hasAttribute('disabled')).toBe(false));
  sendTwice(app, '/packs/beetles/buy');
  fireEvent.click(button);
  await press('Mint');
  await isAt('Home');
  expect(getAlerts().map(({ title }) => title)).toEqual(['No answer']);
  expect(banners).toEqual([]);
});

test('an owner accepts the bid that he was shown, once', async () => {
  const app = await start();
  const nftId = app.find('Horizon #1')?.id;
  await open(app, 'MyNftsStack', '', { screen: 'NftDetails', params: { nftId } });
  await press('Accept bid');
  await screen.findByText(/bid is \$60\.00$/);
  const piece = app.find('Horizon #1') as Piece;
  const better = { by: 'another', price: 70, time: app.sandbox.now() };
  app.sandbox.db.put('piece', 'juno', { ...piece, bids: [...piece.bids, better] });
  await press('Accept');
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/^Price has changed/)]));
  expect(app.find('Horizon #1')?.ownerId).toBe('juno');

  await press('Accept bid');
  await screen.findByText(/bid is \$70\.00$/);
  app.sandbox.faults.push({ match: 'POST /us/api/nft/accept_bid', kind: 'lose', times: 1 });
  await press('Accept');
  await screen.findByRole('button', { name: 'Place a bid' });
  expect(app.find('Horizon #1')?.trades[0]).toMatchObject({ buyer: 'another', price: 70 });
  expect(getAlerts()).toEqual([]);
  expect(page()).toBe('NftDetails');
});

test('who was outbid can go on, whatever other screens load', async () => {
  const app = await start();
  const nftId = app.find('Paper Fox #5')?.id ?? '';
  const piece = app.find('Paper Fox #5') as Piece;
  const better = { by: 'another', price: 0.7, time: app.sandbox.now() };
  app.sandbox.db.put('piece', 'somebody', { ...piece, bids: [...piece.bids, better] });
  await open(app, 'MyNftsStack', '', { screen: 'NftDetails', params: { nftId } });
  await screen.findByRole('button', { name: 'Cancel bid' });
  await act(() => app.dispatch(getUserBids()));
  await vi.waitFor(() => expect(screen.queryByText('You currently have the highest bid')).toBeNull());
  // The lock of a day is that of the better bid.
  await press('Cancel bid');
  await screen.findByRole('button', { name: 'Place a bid' });
  expect(app.find('Paper Fox #5')?.bids).toEqual([better]);
});

test('who is signed out is asked to sign in before anything is minted', async () => {
  const app = await startWithSandbox();
  const askToSignIn = vi.fn();
  const page = inPortal(() => (
    <AuthModalContext value={askToSignIn}>
      <NFTPackStack />
    </AuthModalContext>
  ));
  await showScreen(app, 'NFTPackStack', { NFTPackStack: page }, { nftPackId: 'beetles' });
  await press('Mint 1.5 SOL');
  expect(askToSignIn).toHaveBeenCalled();
  expect(screen.queryByRole('dialog')).toBeNull();
});

test.each(
  [
    ['Paper Fox #5', ['Cancel bid'], 'cancel_bid', 'Place a bid'],
    ['Paper Fox #4', ['Update listing', 'Cancel sale', 'Yes, cancel'], 'offer', 'Sale canceled!'],
    ['Tide #1', ['Update listing', 'Cancel sale', 'Yes, cancel'], 'cancel_auction', 'Auction canceled!'],
  ].flatMap((order) =>
    ['lose', 'twice'].map((fault) => [...order, fault] as [string, string[], string, string, string]),
  ),
)('for %s, %j is believed although the network troubles /%s', async (name, presses, path, shown, fault) => {
  const app = await start();
  const nftId = app.find(name)?.id;
  await open(app, 'MyNftsStack', '', { screen: 'NftDetails', params: { nftId } });
  if (fault === 'twice') sendTwice(app, `/nft/${path}`);
  else app.sandbox.faults.push({ match: `POST /us/api/nft/${path}`, times: 1, kind: 'lose' });
  for (const button of presses) await press(button);
  await screen.findByText(shown);
  // Whoever asks how it ended has heard.
  await vi.waitFor(() => expect(document.querySelector('button:disabled')).toBeNull());
  const { offer, auction, bids } = app.find(name) as Piece;
  expect({ offer, auction, bids }).toEqual({ offer: undefined, auction: undefined, bids: [] });
  expect([getAlerts(), banners]).toEqual([[], []]);
});

test.each([
  ['that does not exist', undefined, 'No results found'],
  ['that nobody could look up', { kind: 'fail', status: 429 }, 'Retry'],
] as const)('of an NFT %s the page says so', async (_, fault, shown) => {
  const app = await startWithSandbox();
  if (fault) app.sandbox.faults.push({ match: '/nft/4711', ...fault });
  await showScreen(app, 'NftStack', screens, { screen: 'NftDetails', params: { nftId: '4711' } });
  await screen.findByText(shown);
});

test('whoever signs in on the way finds the marketplace as it was', async () => {
  const app = await startWithSandbox();
  await showScreen(app, 'NftStack', { NftStack: inPortal(NftStack) }, {});
  fireEvent.click(await screen.findByRole('tab', { name: 'All NFTs' }));
  await screen.findByText('Paper Fox #1');
  await act(() => app.dispatch(signIn('juno', app.sandbox.codeFor)));
  await screen.findByText('Paper Fox #1');
});
