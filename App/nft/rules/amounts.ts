import { lookUp } from '../../core/data.ts';
import { NFTTradeFees, type NftRecord } from '../types.ts';

/** Without an auction, and when the exchange names none. */
const DEFAULT_MIN_BIDS: Readonly<Partial<Record<string, number>>> = { ETH: 0.01, SOL: 0.01, USD: 1 };

const mostDecimals = 9;
export const getDecimals = (isFiat: boolean | undefined) => (isFiat ? 2 : mostDecimals);

/** How the price of an NFT is written, everywhere: with all its digits, as the region writes numbers. */
export const priceFormat = (isFiat: boolean | undefined): Intl.NumberFormatOptions => ({
  minimumFractionDigits: isFiat ? 2 : 0,
  maximumFractionDigits: mostDecimals,
});

export const getQuoteCurrency = (nft: Pick<NftRecord, 'quoteCurrency'> | undefined) => nft?.quoteCurrency || 'USD';

/** What a price field starts with, and what "Max" writes. Never more than there is. */
export const roundDown = (amount: number, decimals: number) => {
  const power = 10 ** decimals;
  // 0.29 × 100 is a little less than 29.
  return Math.floor(Number((amount * power).toPrecision(15))) / power;
};

/** Never less than is asked for: a last digit that no page shows would have the bid refused. */
export const roundUp = (amount: number, decimals: number) => {
  const rounded = Number(amount.toFixed(decimals));
  return rounded < amount ? Number((rounded + 10 ** -decimals).toFixed(decimals)) : rounded;
};

/** What a text of this region says as a number: NaN for none. */
type Parse = (text: string) => number;

/** An empty field is 0. What cannot be read is NaN, and must not be sent: it would withdraw an offer. */
export const readPrice = (text: string, parse: Parse) => (text.trim() ? parse(text) : 0);

/** A price that is a whole number of cents, or of what the coin has. */
export const isPrice = (price: number) => Number.isFinite(price) && price >= 0;

/** What a bid must reach, as it is shown. An auction says it itself. */
export const getMinBid = (nft: NftRecord | undefined): number | undefined =>
  nft?.auction?.minNextBid || nft?.minNextBid || lookUp(DEFAULT_MIN_BIDS, getQuoteCurrency(nft));

export type BidProblem = 'insufficientFunds' | 'belowMinimum' | 'unreadable';

/** Without an auction the owner decides which bid will do. */
export function findBidProblem(
  amount: number,
  available: number,
  auction: NftRecord['auction'],
): BidProblem | undefined {
  if (!(amount > 0)) return 'unreadable';
  if (amount > available) return 'insufficientFunds';
  return amount < (auction?.minNextBid ?? 0) ? 'belowMinimum' : undefined;
}

/** What the exchange keeps of a price, and what its owner gets, to the cent. */
export function splitSale(price: number, isFiat: boolean | undefined) {
  const decimals = getDecimals(isFiat);
  const fee = Number((price * NFTTradeFees.SELLER_FEE).toFixed(decimals));
  return { fee, proceeds: Number((price - fee).toFixed(decimals)) };
}

/** A dollar is no price for an NFT: it must be more. */
export const isSalePrice = (price: number, isFiat: boolean | undefined) => price > (isFiat ? 1 : 0);

export interface AuctionPrices {
  initialPrice: number;
  reservationPrice: number;
  /** At which it can be bought at once. */
  price: number;
}
export type AuctionProblem = 'unreadable' | 'reserveTooLow';

/** The owner must not have to sell below the first bid that he asks for. */
export function findAuctionProblem(prices: AuctionPrices): AuctionProblem | undefined {
  if (!Object.values(prices).every(isPrice)) return 'unreadable';
  return prices.reservationPrice < prices.initialPrice ? 'reserveTooLow' : undefined;
}
