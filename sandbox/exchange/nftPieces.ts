/*
 * Holds the catalogue of collections and works out the pieces the exchange starts with.
 * `firstPieces` numbers the pieces of a collection from 1, `makePiece` derives a plain one from
 * the collection's place in the list and the number, and an entry in `special` under the piece's
 * name then replaces single fields. Ids, addresses and prices hang on that place, so moving a
 * collection within `collections` changes its pieces; a new one is best added at the end.
 */
import type { Sandbox } from '../context.ts';
import { hash } from '../market/noise.ts';
import type { Piece } from '../records.ts';

export interface Collection {
  name: string;
  issuer: string;
  /** See `nftPictures.ts`. */
  style: string;
  /**
   * Decides which address a piece gets: a contract and token id for `eth`, a mint address for
   * `sol`, neither for `tovra`.
   */
  chain: 'sol' | 'eth' | 'tovra';
  currency: string;
  /** What a piece costs, about. */
  price: number;
  /**
   * How many pieces there are at the start. Above 100 the ids would run into those of the next
   * collection: number 101 of the first has the same seed as number 1 of the second.
   */
  count: number;
  /** What a piece is called, before its number. */
  piece: string;
  told: string;
  traits: Record<string, string[]>;
  verified?: boolean;
  /** It has a banner of its own. */
  banner?: boolean;
  /**
   * `size` may be larger than `count`: the beetles have 12 and 10, so numbers 11 and 12 are not
   * among the first pieces.
   */
  pack?: { id: string; size: number; price: number };
}

/**
 * A trait is picked by a fraction of the list's length, so adding a word here can change the mood
 * of pieces that exist already.
 */
const moods = ['Calm', 'Curious', 'Sleepy', 'Bold'];
const grounds = ['Dusk', 'Dawn', 'Noon'];

export const collections: Collection[] = [
  {
    name: 'Paper Foxes',
    issuer: 'Ida Marlow',
    style: 'fox',
    chain: 'sol',
    currency: 'SOL',
    price: 2,
    count: 34,
    piece: 'Paper Fox',
    told: 'Thirty-four foxes, folded from one sheet each.\nIda Marlow has folded paper since she was four. For this series she scanned every fox, threw the paper away, and kept the light that fell on it. No two foxes look the same way, and none of them looks at you for long.',
    traits: { Mood: moods, Background: grounds, sequence: ['1', '2'] },
    verified: true,
    banner: true,
  },
  {
    name: 'Harbor Lights',
    issuer: 'Ida Marlow',
    style: 'lights',
    chain: 'eth',
    currency: 'ETH',
    price: 0.4,
    count: 10,
    piece: 'Pier',
    told: 'Ten harbours at night, seen from the water.',
    traits: { Weather: ['Clear', 'Fog', 'Rain'] },
  },
  {
    name: 'Rivazedar in Bloom',
    issuer: 'Rivazedar',
    style: 'bloom',
    chain: 'tovra',
    currency: 'USD',
    price: 120,
    count: 12,
    piece: 'Bloom',
    told: 'Flowers of a desert that bloomed for one night. Some can be exchanged for a print.',
    traits: { Petals: ['Round', 'Narrow'], generation: ['1'] },
    verified: true,
    banner: true,
  },
  {
    name: 'Night / Day',
    issuer: 'Studio Okapi',
    style: 'day',
    chain: 'tovra',
    currency: 'USD',
    price: 45,
    count: 8,
    piece: 'Horizon',
    told: 'One horizon, eight times of the day.',
    traits: { Background: grounds },
  },
  {
    name: 'Glass Beetles',
    issuer: 'Studio Okapi',
    style: 'beetle',
    chain: 'sol',
    currency: 'SOL',
    price: 1.5,
    count: 10,
    piece: 'Beetle',
    told: 'Twelve beetles blown from glass. Two of them have yet to hatch.',
    traits: { Mood: moods },
    banner: true,
    pack: { id: 'beetles', size: 12, price: 1.5 },
  },
  {
    name: 'Tin Robots',
    issuer: 'Petra Quill',
    style: 'robot',
    chain: 'eth',
    currency: 'ETH',
    price: 0.15,
    count: 10,
    piece: 'Robot',
    told: 'They were built to sort screws, and dream of the sea.',
    traits: { Mood: moods },
    verified: true,
  },
  {
    name: 'Slow Clouds',
    issuer: 'Noor & Finch',
    style: 'clouds',
    chain: 'tovra',
    currency: 'USD',
    price: 800,
    count: 8,
    piece: 'Cloud',
    told: 'Clouds over one village, an hour apart.',
    traits: { Background: grounds },
  },
  {
    name: 'Tide Maps',
    issuer: 'Noor & Finch',
    style: 'tides',
    chain: 'sol',
    currency: 'SOL',
    price: 6,
    count: 8,
    piece: 'Tide',
    told: 'Where the water stood, drawn by the water.',
    traits: { Coast: ['North', 'West'] },
  },
];

const day = 86_400_000;
/**
 * Relies on `hash` staying below 1: at 1 the digit would be 16, which is written with two
 * characters.
 */
const hex = (seed: number, length: number) =>
  Array.from({ length }, (_, n) => Math.floor(hash(seed, n) * 16).toString(16)).join('');
const alphabet = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';
const letters = (seed: number, length: number) =>
  Array.from({ length }, (_, n) => alphabet[Math.floor(hash(seed, n) * alphabet.length)]).join('');

/** Two people without an account here: who owns what nobody here does, and who bids on it. */
const elsewhere = 'somebody';
export const stranger = 'another';

/** What a collection's piece of that number is when nobody has touched it. */
export function makePiece(collection: Collection, number: number, time: number): Piece {
  // Found by identity, so the collection has to be the very object from the list. A copy gives -1,
  // and with it a seed of `number` - 100.
  const at = collections.indexOf(collection);
  // Number 3 of the second collection has seed 103, which makes its id 1103 and the id of its
  // trade 1030.
  const seed = at * 100 + number;
  // Traits begin at slot 10 to stay clear of slots 1 to 4, which settle the price, the offer and
  // the trade.
  const random = (n: number) => hash(seed, n, 5);
  const { chain, currency, price, style, piece } = collection;
  const whole = currency === 'USD';
  // Between 0.6 and 1.8 times the usual price: 120 USD becomes 72 to 216 in whole dollars, 2 SOL
  // becomes 1.20 to 3.60. `toFixed` gives text, hence the `Number` around it.
  const asked = Number((price * (0.6 + random(1) * 1.2)).toFixed(whole ? 0 : 2));
  return {
    id: String(1000 + seed),
    name: `${piece} #${number}`,
    collection: collection.name,
    currency,
    picture: `/media/nfts/${style}-${number}.svg`,
    traits: Object.entries(collection.traits).map(([trait_type, values], n) => ({
      trait_type,
      value: values[Math.floor(random(n + 10) * values.length)] ?? '',
    })),
    ownerId: elsewhere,
    offer: random(2) < 0.7 ? asked : undefined,
    bids: [],
    trades:
      random(3) < 0.6
        ? [
            {
              id: seed * 10,
              time: time - (4 + random(4) * 60) * day,
              price: Number((asked * 0.8).toFixed(2)),
              currency,
            },
          ]
        : [],
    ...(chain === 'eth' && { ethContractAddress: `0x${hex(at, 40)}`, ethTokenId: String(number) }),
    ...(chain === 'sol' && { solMintAddress: letters(seed, 44) }),
    resized: at % 2 === 0,
  };
}

/**
 * `hours` may be a fraction: 0.5 ends the auction 1,800,000 ms after `time`.
 */
const auction = (time: number, hours: number, initial: number, reserve = 0) => ({
  end: time + hours * 3_600_000,
  initial,
  reserve,
});

/** The pieces that something can be tried out on, by their name. */
const special: Record<string, (time: number, url: string) => Partial<Piece>> = {
  'Paper Fox #1': () => ({ offer: 1.234 }),
  'Paper Fox #2': (time) => ({
    offer: undefined,
    auction: auction(time, 51, 1),
    bids: [{ by: stranger, price: 1.5, time: time - 3_600_000 }],
  }),
  'Paper Fox #3': () => ({ ownerId: 'juno', offer: undefined }),
  'Paper Fox #4': () => ({ ownerId: 'juno', offer: 3 }),
  'Paper Fox #5': (time) => ({ offer: undefined, bids: [{ by: 'juno', price: 0.5, time: time - 2 * day }] }),
  'Paper Fox #6': (time) => ({
    offer: 9,
    auction: auction(time, 20, 2),
    bids: [{ by: 'juno', price: 2.5, time: time - 7_200_000 }],
  }),
  'Pier #1': () => ({ currency: 'USD', offer: 350, ratio: 2 }),
  'Pier #2': () => ({ ownerId: 'juno', offer: undefined, ratio: 2 }),
  'Pier #3': (time) => ({ offer: undefined, auction: auction(time, 0.5, 0.1, 5) }),
  'Bloom #1': () => ({ ownerId: 'juno', offer: undefined, redeemable: true }),
  'Bloom #2': () => ({ ownerId: 'juno', offer: undefined, redeemable: true, redeemed: true }),
  'Bloom #3': (_, url) => ({ offer: 99, videoUrl: `${url}/media/nfts/bloom` }),
  'Bloom #4': (_, url) => ({ offer: 80, animationUrl: `${url}/media/nfts/bloom.html` }),
  'Bloom #5': () => ({ offer: 85, animationUrl: 'bloom-without-an-address.html' }),
  'Bloom #6': (_, url) => ({ offer: 90, animationUrl: `${url}/media/nfts/the"bloom".html` }),
  'Horizon #1': (time) => ({
    ownerId: 'juno',
    offer: undefined,
    bids: [{ by: stranger, price: 60, time: time - 3_600_000 }],
  }),
  'Horizon #2': () => ({ ownerId: 'juno', offer: undefined, hidden: true }),
  'Horizon #3': () => ({ ownerId: undefined, offer: undefined }),
  'Cloud #1': () => ({ offer: 125_000 }),
  'Cloud #2': () => ({ ownerId: 'mara', offer: undefined }),
  'Tide #1': (time) => ({ ownerId: 'juno', offer: undefined, auction: auction(time, 70, 2, 4) }),
};

/** All of them as they are in the beginning. */
export const firstPieces = ({ url }: Sandbox, time: number): Piece[] =>
  collections.flatMap((collection) =>
    Array.from({ length: collection.count }, (_, n) => {
      // The name made here has to match a key of `special` letter for letter. If a collection's
      // `piece` word changes, its entries there silently stop applying.
      const piece = makePiece(collection, n + 1, time);
      // A name without an entry spreads undefined, which adds nothing. An entry with `offer:
      // undefined` does wipe out the derived price, since spreading copies a key even if its value
      // is undefined; without that key the piece might still be for sale.
      return { ...piece, ...special[piece.name]?.(time, url) };
    }),
  );
