// @vitest-environment node
import { expect, test } from 'vitest';
import { start } from '../app.ts';
import { signIn } from '../testing.ts';

/**
 * Each call starts a sandbox of its own, so trades and a clock moved forward in one test do not
 * reach the other.
 */
const open = async () => {
  const sandbox = await start();
  const [juno, kai] = [await signIn(sandbox, 'juno'), await signIn(sandbox, 'kai')];
  const { result } = await juno('GET /api/nft/nfts?include_not_for_sale=true');
  // Searches the list fetched at the start, so it gives ids and first prices, not what later
  // requests changed.
  const find = (name: string) => result.find((nft: { name: string }) => nft.name === name);
  const held = async (ask: typeof kai, coin: string) =>
    (await ask('GET /api/wallet/balances')).result.find((one: { coin: string }) => one.coin === coin)?.total;
  return { sandbox, juno, kai, find, held };
};

test('an NFT is bought once, at the price that it has', async () => {
  const { sandbox, juno, kai, find, held } = await open();
  const { id, offerPrice: price } = find('Paper Fox #4');
  const order = { nftId: id, price, quoteCurrency: 'SOL' };
  // The wrong price has to come before the purchase; afterwards the refusal would be for another
  // reason.
  expect((await kai('POST /api/nft/buy', { ...order, price: 2 })).error).toBe('Price has changed');
  expect((await kai('POST /api/nft/buy', order)).result.nft).toMatchObject({ id, hasOwner: true });
  expect((await kai('POST /api/nft/buy', order)).status).toBe(400);
  // The price is 3 and the seller's fee 2%: Kai goes from 14 to 11, Juno from 14 to 14 + 2.94.
  expect([await held(kai, 'SOL'), await held(juno, 'SOL')]).toEqual([11, 16.94]);
  expect((await kai('GET /api/nft/balances')).result).toMatchObject([{ id }]);
  expect((await juno('GET /api/nft/fills')).result).toMatchObject([{ price: 3, nft: { id } }]);
  expect((await juno('POST /api/nft/offer', { nftId: id })).error).toBe('You do not own this NFT');
  await sandbox.close();
});

test('an auction sells to the best bidder when its time is over, unless the reserve is not met', async () => {
  const { sandbox, juno, kai, find, held } = await open();
  const { id } = find('Paper Fox #3');
  const bid = (price: number) => kai('POST /api/nft/bids', { nftId: id, price, quoteCurrency: 'SOL' });
  const auction = { nftId: id, duration: 3600, initialPrice: 2, reservationPrice: 4 };
  await juno('POST /api/nft/auction', auction);
  expect((await bid(1)).error).toBe('Bid must be at least 2');
  await bid(3);
  expect((await kai('POST /api/nft/cancel_bid', { nftId: id })).status).toBe(400);
  // One second past the 3600 of the auction. The bid of 3 is below the reserve of 4, so nothing is
  // sold.
  sandbox.forward(3_601_000);
  expect((await kai('GET /api/nft/balances')).result).toEqual([]);
  // Works again because the unsold auction was cleared, together with its bid.
  await juno('POST /api/nft/auction', auction);
  await bid(5);
  sandbox.forward(3_601_000);
  expect((await kai('GET /api/nft/balances')).result).toMatchObject([{ id }]);
  // 14 less the winning 5; the earlier bid of 3 cost nothing.
  expect(await held(kai, 'SOL')).toBe(9);
  await sandbox.close();
});
