import type { Page } from '@playwright/test';
import type { Piece } from '../sandbox/records.ts';
import { expect, press, signIn, test } from './test.ts';

const shown = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
const open = (page: Page, link: string) => page.goto(`/?link=${encodeURIComponent(link)}`);
const key = async (page: Page, digits: string) => {
  for (const digit of digits) await press(page, digit);
};
const confirm = async (page: Page, name: string | RegExp, result: string) => {
  await page.getByRole('button', { name }).filter({ visible: true }).last().press('Enter');
  await shown(page, result);
  await press(page, 'Done');
};

test('an American finds an NFT, buys it, sells it on, and bids on another', async ({ page, sandbox }) => {
  sandbox.configure({ nftEnabledVersion: '99.0.0', featuredNftCollections: 'Paper Foxes' });
  await signIn(page, 'juno');
  await press(page, 'NFTs');
  await shown(page, '34 NFTs on sale');
  await press(page, 'See all collections');
  await press(page, 'All NFTs');
  await press(page, 'Sort by');
  await press(page, 'Price - highest first');
  await shown(page, '$125,000.00');
  await press(page, 'Filter');
  await press(page, 'Sale properties');
  await press(page, 'Price range');
  await page.getByPlaceholder('Max (USD)').fill('1000');
  await press(page, 'Apply');
  await expect(page.getByText('$125,000.00').filter({ visible: true })).toHaveCount(0);
  await press(page, 'Search');
  await page.getByRole('searchbox').fill('fox #1');
  await press(page, 'Paper Fox #1, Paper Foxes');

  await press(page, 'Buy');
  await shown(page, 'There are no refunds for NFTs, and we will not field customer complaints');
  await press(page, 'Continue');
  await confirm(page, 'Slide To Submit', 'NFT purchased!');

  await press(page, 'List');
  await press(page, 'Buy now');
  await key(page, '2.5');
  await press(page, 'Review');
  await shown(page, '2.45 SOL');
  await confirm(page, 'Slide To Submit', 'NFT listed for sale!');
  await press(page, 'Update listing');
  await press(page, 'Cancel sale');
  await press(page, 'Yes, cancel');
  await shown(page, 'Sale canceled!');
  await press(page, 'Done');
  await press(page, 'List');
  await press(page, 'Auction');
  await press(page, 'Review');
  await confirm(page, 'Slide To Submit', 'NFT listed for auction!');
  await shown(page, /^2d 23h/);

  await open(page, 'tovra://nfts/collection/Paper%20Foxes/Ida%20Marlow');
  await press(page, 'Paper Fox #2, Paper Foxes');
  await press(page, 'Place a bid');
  await press(page, /^Bid must be at least/);
  await press(page, 'Review');
  await confirm(page, 'Place a bid', 'Bid placed!');
  await shown(page, 'You currently have the highest bid');
  sandbox.decide('juno@example.com', 'Somebody bids', 'Paper Fox #2');

  // Two days old, and no auction has begun.
  const old = sandbox.db.all('piece').find(({ name }) => name === 'Paper Fox #5');
  await open(page, `tovra://nfts/nfts/${old?.id}`);
  await press(page, 'Cancel bid');
  await shown(page, 'Place a bid');
  await press(page, 'Ida Marlow');
  await shown(page, 'Collections (2)');
});

test.describe('in Germany', () => {
  test.use({ locale: 'de-DE' });

  test('somebody mints an NFT, bids with a comma, and redeems from the gallery', async ({ page, sandbox }) => {
    // The first who asks finds the market full.
    await page.request.get('/com/api/nft/nfts');
    const find = (name: string) => sandbox.db.all('piece').find((piece) => piece.name === name) as Piece;
    for (const name of ['Bloom #1', 'Pier #2']) sandbox.db.put('piece', 'mara', { ...find(name), ownerId: 'mara' });
    await signIn(page, 'mara');
    await open(page, 'tovra://nfts/pack/Glass%20Beetles/beetles');
    await shown(page, '10 / 12 gemintet');
    await press(page, 'Minten 1,5 SOL');
    await press(page, 'Minten');
    await shown(page, 'Dein frisch gemintetes NFT');
    await press(page, 'Fertig');

    await open(page, `tovra://nfts/nfts/${find('Paper Fox #1').id}`);
    await shown(page, '1,234 SOL');
    await press(page, 'Gib ein Gebot ab');
    await press(page, 'Weiter');
    await key(page, '0,5');
    await press(page, 'Prüfen');
    await shown(page, '0,5 SOL');
    await page.getByRole('button', { name: 'Gib ein Gebot ab' }).last().press('Enter');
    await shown(page, 'Gebot abgegeben!');
    await press(page, 'Fertig');
    expect(find('Paper Fox #1').bids).toMatchObject([{ by: 'mara', price: 0.5 }]);

    await page.goto('/');
    await press(page, 'Wallet');
    await press(page, /^Meine NFTs/);
    await press(page, 'Pier #2');
    await press(page, 'NFT an Ethereum auszahlen');
    await page.goBack();
    await open(page, `tovra://nfts/nfts/${find('Bloom #1').id}`);
    await press(page, 'NFT einlösen');
    await press(page, 'Weiter');
    await press(page, 'Einlösen');
    await shown(page, 'NFT eingelöst');
    expect(find('Bloom #1').redeemed).toBe(true);
  });
});
