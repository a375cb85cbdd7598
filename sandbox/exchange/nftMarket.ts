/*
 * Holds the rules by which NFTs change hands and by which the ledger follows. Reading a piece
 * first creates the starting set if needed and then settles an auction whose end has passed, so
 * time takes effect when somebody looks. The buying methods check owner, price and funds first and
 * then hand over to one function that enters the money and saves the piece under its new owner.
 * That function checks nothing itself. Pieces are replaced and not edited, so one read before a
 * save does not show the change.
 */
import { found, refuse, type Sandbox } from '../context.ts';
import { balanceOf, checkFunds, enter } from '../ledger.ts';
import type { Piece } from '../records.ts';
import { type Collection, collections, firstPieces, makePiece } from './nftPieces.ts';

const day = 86_400_000;
/**
 * Taken from what the seller receives; the buyer pays the full price.
 */
const sellerFee = 0.02;
/** Without an auction. */
const leastBids: Record<string, number> = { ETH: 0.01, SOL: 0.01, USD: 1 };

/**
 * Cuts the noise of floating point: 3 * 1.05 is 3.1500000000000004 and becomes 3.15, so a bid of
 * exactly 3.15 is enough.
 */
const even = (price: number) => Number(price.toPrecision(12));
/**
 * The cast relies on each piece naming a listed collection; callers take the result apart without
 * a check.
 */
export const collectionOf = ({ collection }: Piece) =>
  collections.find(({ name }) => name === collection) as Collection;

/** What a bid must reach now. */
export const getLeast = ({ auction, bids, currency }: Piece) => {
  const best = bids.at(-1);
  // Five percent above the last bid, with or without an auction. The other cases are for a first
  // bid: in SOL, an auction that starts at 2 asks 2, one that starts at 0 asks 0.01.
  if (best) return even(best.price * 1.05);
  return auction ? Math.max(auction.initial, leastBids[currency] ?? 0) : (leastBids[currency] ?? 0);
};

/**
 * The market of NFTs, the same for both regions. Whoever bids pays when the bid is accepted or the auction ends. People
 * without an account always can.
 */
export function nftMarket(sandbox: Sandbox) {
  const { db, now } = sandbox;
  const hasAccount = (id: string | undefined) => !!db.get('account', id);
  const save = (piece: Piece) => db.put('piece', piece.ownerId ?? '', piece);

  // The time can be given because an auction is often settled after its end.
  const trade = (piece: Piece, buyer: string, price: number, time = now()): Piece => {
    const { currency, ownerId: seller, name } = piece;
    const data = { coin: currency, size: price, nft: name, status: 'complete' };
    if (hasAccount(buyer)) enter(sandbox, buyer, { type: 'nftPurchase', data, moves: { [currency]: -price }, time });
    if (seller && hasAccount(seller))
      enter(sandbox, seller, { type: 'nftSale', data, moves: { [currency]: even(price * (1 - sellerFee)) }, time });
    // Piece 12 with two earlier trades gives 1203. The ids of two pieces stay apart as long as
    // each has fewer than 100 trades.
    const id = Number(piece.id) * 100 + piece.trades.length + 1;
    // Offer, auction and bids belonged to the old owner's sale, so the new owner starts without
    // them.
    return save({
      ...piece,
      ownerId: buyer,
      offer: undefined,
      auction: undefined,
      bids: [],
      trades: [{ id, time, price, currency, buyer, seller }, ...piece.trades],
    });
  };
  const canPay = (id: string, { currency }: Piece, price: number) =>
    !hasAccount(id) || balanceOf(sandbox, id, currency) >= price;

  /** As time has left it: an auction that is over has sold the piece, or not. */
  const settle = (piece: Piece): Piece => {
    const { auction, bids } = piece;
    if (!auction || auction.end > now()) return piece;
    const best = bids.at(-1);
    // A bid reserves no money, so the funds are looked at again now. Only the best bid is tried:
    // if it misses the reserve or cannot be paid, the piece stays with its owner and the lower
    // bids are dropped too. With a reserve of 4, a bid of 3 ends unsold and one of 5 sells.
    if (best && best.price >= auction.reserve && canPay(best.by, piece, best.price))
      return trade(piece, best.by, best.price, auction.end);
    return save({ ...piece, auction: undefined, bids: [] });
  };
  const begin = () => {
    // The marker tells that the starting pieces were made, so later calls do not put them back
    // over pieces that have changed.
    if (!db.get('meta', 'pieces')) {
      db.together(() => {
        for (const piece of firstPieces(sandbox, now())) save(piece);
        db.put('meta', '', { id: 'pieces', value: 'there' });
      });
    }
  };
  const all = () => {
    begin();
    // Pieces are settled one after another. Somebody who wins two auctions but can pay for one
    // gets the one that comes first here.
    return db.all('piece').map(settle);
  };
  const get = (id: unknown) => {
    begin();
    return settle(found(db.get('piece', String(id)), 'NFT'));
  };
  const ownedBy = (accountId: string) => all().filter(({ ownerId }) => ownerId === accountId);
  const getOwn = (accountId: string, id: unknown) => {
    // Settled before the owner is compared, so a seller whose auction has just sold the piece is
    // refused.
    const piece = get(id);
    return piece.ownerId === accountId ? piece : refuse(400, 'You do not own this NFT');
  };

  // Here now is the present price and hides the clock of the same name outside.
  const checkPrice = (piece: Piece, price: unknown, currency: unknown, now: number | undefined) => {
    if (Number(price) !== now || currency !== piece.currency) refuse(400, 'Price has changed');
  };

  return {
    all,
    get,
    getOwn,
    ownedBy,
    save,
    trade,
    buy(accountId: string, id: unknown, price: unknown, currency: unknown) {
      const piece = get(id);
      if (piece.ownerId === accountId) refuse(400, 'You already own this NFT');
      if (!piece.ownerId || !piece.offer) refuse(400, 'This NFT is not for sale');
      // The buyer sends the price they saw, so an offer changed in the meantime is refused instead
      // of charged.
      checkPrice(piece, price, currency, piece.offer);
      checkFunds(sandbox, accountId, piece.currency, Number(price));
      return trade(piece, accountId, Number(price));
    },
    bid(accountId: string, id: unknown, price: unknown, currency: unknown) {
      const piece = get(id);
      if (!piece.ownerId || piece.ownerId === accountId) refuse(400, 'You cannot bid on this NFT');
      if (currency !== piece.currency) refuse(400, 'Price has changed');
      if (!(Number(price) >= getLeast(piece))) refuse(400, `Bid must be at least ${getLeast(piece)}`);
      if (hasAccount(accountId)) checkFunds(sandbox, accountId, piece.currency, Number(price));
      // A bidder has one bid at a time: the old one goes and the new one is put last, which keeps
      // the highest at the end. Raising one's own bid of 3 still takes 3.15.
      const others = piece.bids.filter(({ by }) => by !== accountId);
      return save({ ...piece, bids: [...others, { by: accountId, price: Number(price), time: now() }] });
    },
    cancelBid(accountId: string, id: unknown) {
      const piece = get(id);
      const bid = found(
        piece.bids.find(({ by }) => by === accountId),
        'Bid',
      );
      if (piece.auction) refuse(400, 'Bids cannot be cancelled while an auction runs');
      if (now() - bid.time < day) refuse(400, 'Bids cannot be cancelled within 24 hours');
      // Compares the objects themselves, which works because the bid was found in this same array.
      return save({ ...piece, bids: piece.bids.filter((one) => one !== bid) });
    },
    acceptBid(accountId: string, id: unknown, price: unknown, currency: unknown) {
      const piece = getOwn(accountId, id);
      const best = piece.bids.at(-1) ?? refuse(400, 'There is no bid');
      // The owner names the price they accept. If a higher bid has come in since, this refuses and
      // the owner can look again.
      checkPrice(piece, price, currency, best.price);
      if (!canPay(best.by, piece, best.price)) refuse(400, 'The bidder cannot pay');
      return trade(piece, best.by, best.price);
    },
    /** The next piece of a pack that still has some. */
    mint(accountId: string, packId: string) {
      const collection = found(
        collections.find(({ pack }) => pack?.id === packId),
        'Pack',
      );
      const { name, pack, currency } = collection as Collection & Required<Pick<Collection, 'pack'>>;
      // Counts hidden and withdrawn pieces too, since those stay stored. With 4 there, the next is
      // number 5, and no number is given out twice.
      const minted = all().filter((piece) => piece.collection === name).length;
      if (minted >= pack.size) refuse(400, 'Everything has been minted');
      checkFunds(sandbox, accountId, currency, pack.price);
      // No owner means no seller, so the trade charges the buyer and pays nobody.
      const piece = { ...makePiece(collection, minted + 1, now()), trades: [], ownerId: undefined };
      return trade(piece, accountId, pack.price);
    },
    /** Out of the exchange, over its own chain. */
    withdraw(accountId: string, id: unknown, coin: string, method: string) {
      const piece = getOwn(accountId, id);
      const chain = piece.ethContractAddress ? 'eth' : piece.solMintAddress ? 'sol' : '';
      if (!chain || method !== chain || coin !== chain.toUpperCase()) refuse(400, 'Invalid method');
      // The checks run now, but the piece leaves only when the caller runs the returned function.
      // Afterwards it has no owner, so it can be neither bought nor bid on.
      return () => save({ ...piece, ownerId: undefined, offer: undefined, auction: undefined, bids: [] });
    },
  };
}
