/*
 * Checks how answers change the NFT state and what the action creators send. The window functions
 * are called directly on small objects, while the reducer is driven through `run`, which starts
 * from `initialState` every time, with `arrive` building the answers. The table at the end passes
 * each request to `whatIsSent` and compares the method, the path and, for a POST, the body.
 */
import { describe, expect, it } from 'vitest';
import type { Action } from '../core/requests/types.ts';
import { stateOf, whatIsSent } from '../core/tovraUser/testing.ts';
import {
  createAuction,
  editNFTOffer,
  getCollection,
  getNFTCollectionNames,
  getNFTs,
  getNFTTrades,
  redeemNFT,
} from './actions.ts';
import { initialState, reducer } from './reducer.ts';
import { selectOwnedNFTs } from './selectors.ts';
import { types } from './types.ts';
import { mergeNames, mergeWindow } from './windows.ts';

/**
 * Applies the actions from left to right, so the order of the arguments is the order of arrival.
 */
const run = (...actions: Action[]) => actions.reduce(reducer, initialState);
/**
 * `meta` carries what belongs to the request, such as the id of an NFT that the answer itself does
 * not name.
 */
const arrive = (type: string, result: unknown, meta?: object): Action => ({ type, payload: { result }, meta });

describe('windows of NFTs', () => {
  // Both lists start filled, so a case that changes one also proves that the other stays as it
  // was.
  const before = { filteredNfts: ['1', '2'], nftsByCollection: { 'Ann-Apes': ['3'] } };
  const plain = { searchStringFilter: '' };
  // The columns are the title, the filter, the start of the window, the ids that arrive, and only
  // those fields that should differ from `before`.
  it.each<[string, object, number, string[], Partial<typeof before>]>([
    ['a first window replaces the list', plain, 0, ['4'], { filteredNfts: ['4'] }],
    ['an empty first window empties it', plain, 0, [], { filteredNfts: [] }],
    ['a later one is added', plain, 30, ['4'], { filteredNfts: ['1', '2', '4'] }],
    ['a search replaces the list', { searchStringFilter: 'a' }, 30, ['4'], { filteredNfts: ['4'] }],
    ['its empty later window changes nothing', { searchStringFilter: 'a' }, 30, [], {}],
    ['a creator must have a name', { ...plain, collection: 'Apes', issuer: '' }, 0, ['4'], { filteredNfts: ['4'] }],
    [
      'a collection goes on under its key',
      { collection: 'Apes', issuer: 'Ann' },
      30,
      ['4'],
      { nftsByCollection: { 'Ann-Apes': ['3', '4'] } },
    ],
    [
      'another one takes its place',
      { collection: 'Cats', issuer: 'Bob' },
      0,
      ['4'],
      { nftsByCollection: { 'Bob-Cats': ['4'] } as never },
    ],
  ])('%s', (_, filter, startInclusive, ids, changed) => {
    // The filter goes in as JSON text because `mergeWindow` parses it itself.
    const meta = { nft_filter_string: JSON.stringify(filter), startInclusive };
    // The spread is shallow: an expected `nftsByCollection` replaces the whole record, so the case
    // with 'Bob-Cats' fails if 'Ann-Apes' is still there.
    expect(mergeWindow(before, ids, meta)).toEqual({ ...before, ...changed });
  });

  it('keeps the names of one creator out of the list of all', () => {
    const names = { collectionNames: ['A', 'B'], collectionNamesByIssuer: {} };
    // From 30 on, names are added and the repeated 'B' is kept once. Without a start the window
    // counts as the first and replaces the list.
    expect(mergeNames(names, ['B', 'C'], { startInclusive: 30 }).collectionNames).toEqual(['A', 'B', 'C']);
    expect(mergeNames(names, ['C'], {}).collectionNames).toEqual(['C']);
    expect(mergeNames(names, ['C'], { issuer: 'Ann' })).toEqual({
      collectionNames: ['A', 'B'],
      collectionNamesByIssuer: { Ann: ['C'] },
    });
  });
});

describe('the slice', () => {
  it('lays what only the user may know over a record that is there', () => {
    const info = arrive(types.GET_NFT_ACCOUNT_INFO_SUCCESS, { isBestBid: true }, { id: '7' });
    const nft = arrive(types.GET_NFT_SUCCESS, { id: '7', name: 'Lynx' });
    // Account info alone must not create a record that lacks everything else.
    expect(run(info).nftMap).toEqual({});
    expect(run(nft, info).nftMap['7']).toEqual({ id: '7', name: 'Lynx', isBestBid: true });
    // A full record replaces the one before it, so `isBestBid` is gone until the account info
    // arrives again.
    expect(run(nft, info, nft).nftMap['7']).not.toHaveProperty('isBestBid');
  });

  it('files what comes of orders', () => {
    const nft = { id: '7' };
    // The same purchase arrives twice, yet the NFT may be listed as owned only once.
    const bought = run(arrive(types.BUY_NFT_SUCCESS, { nft }), arrive(types.BUY_NFT_SUCCESS, { nft }));
    expect(selectOwnedNFTs(stateOf({ nft: bought }))).toEqual([nft]);
    expect(run(arrive(types.CANCEL_BID_SUCCESS, nft), arrive(types.PLACE_BID_SUCCESS, nft)).nftBidsList).toEqual(['7']);
    // The two answers differ in shape: one holds the fill and the NFT side by side, the other is
    // the fill itself, with the NFT inside. Both must file the same fill and record.
    const fill = { id: 1, nft };
    expect(run(arrive(types.ACCEPT_BID_SUCCESS, { fill, nft }))).toMatchObject({ fills: [fill], nftMap: { 7: nft } });
    expect(run(arrive(types.BUY_NFT_PACK_SUCCESS, fill))).toMatchObject({ fills: [fill], nftMap: { 7: nft } });
  });

  it('survives answers without a body', () => {
    for (const type of Object.values(types)) expect(reducer(initialState, { type })).toMatchObject({ nftMap: {} });
  });
});

// A slash in a collection's name has to be sent as %2F, or it would split the path. An offer
// without a price sends the id alone, which is how `useListing` withdraws one.
it.each([
  [getNFTs(), ['GET nft/nfts?only_usd=false']],
  [getNFTCollectionNames({ issuer: 'Ann' }), ['GET nft/collection_names?issuer=Ann']],
  [getCollection('Cats / Dogs'), ['GET nft/collection/Cats%20%2F%20Dogs']],
  [getNFTTrades('7'), ['GET nft/nft/7/trades']],
  [editNFTOffer('7'), ['POST nft/offer', { nftId: '7' }]],
  [editNFTOffer('7', 1.234, 'SOL'), ['POST nft/offer', { nftId: '7', price: 1.234, quoteCurrency: 'SOL' }]],
  [
    createAuction({ id: '7', duration: 86400, initialPrice: 1, reservationPrice: 2 }),
    ['POST nft/auction', { nftId: '7', duration: 86400, initialPrice: 1, reservationPrice: 2 }],
  ],
  [redeemNFT({ id: '7', notes: '' }), ['POST nft/redeem', { nftId: '7', notes: '' }]],
])('asks the exchange: %#', async (request, sent) => expect(await whatIsSent(request)).toEqual(sent));
