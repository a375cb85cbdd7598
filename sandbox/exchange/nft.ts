/*
 * Answers the requests of the NFT marketplace: anybody may browse, while offers, bids and auctions
 * need a signed-in account. The handlers read pieces through the market, which settles finished
 * auctions on the way, so what they show is up to date without a timer here. They check the
 * request, then save a changed copy of the piece or call one of the market's trading methods. One
 * function shapes a piece for the answer, so that lists and orders describe it alike. A map in
 * memory remembers who opened which piece last, and the sandbox's office offers actions on those.
 */
import { found, number, refuse, type Sandbox } from '../context.ts';
import type { Piece } from '../records.ts';
import { type Exchange, type Here, ok, text } from './api.ts';
import { worthOf } from './coins.ts';
import { collectionOf, getLeast, nftMarket } from './nftMarket.ts';
import { type Collection, collections, stranger } from './nftPieces.ts';

/**
 * Arrives as JSON in a query parameter. For the price limits and the traits, null means the same
 * as leaving them out.
 */
interface Filter {
  collection?: string;
  issuer?: string;
  nftAuctionFilter?: string;
  minPriceFilter?: number | null;
  maxPriceFilter?: number | null;
  searchStringFilter?: string;
  traitsFilter?: Record<string, string[]> | null;
  include_not_for_sale?: boolean;
}

const time = (ms: number) => new Date(ms).toISOString();

/** The NFT marketplace. */
export function nft({ everyone, signedIn, region }: Exchange, sandbox: Sandbox) {
  const { now, office } = sandbox;
  const market = nftMarket(sandbox);

  /** What everybody may know. */
  const tell = (piece: Piece) => {
    // The reserve, the owner's id and the bidders' ids stay out of the answer; the owner can read
    // the reserve from account_info.
    const { id, name, offer, auction, bids, currency, traits, resized, redeemable, redeemed, hidden } = piece;
    const { issuer, told, chain } = collectionOf(piece);
    // The last bid is the highest, because the market takes a new one only if it beats the last.
    const best = bids.at(-1);
    const picture = `${sandbox.url}${piece.picture}${piece.ratio ? `?ratio=${piece.ratio}` : ''}`;
    return {
      id,
      name,
      description: told,
      issuer,
      collection: piece.collection,
      quoteCurrency: currency,
      offerPrice: offer,
      minNextBid: piece.ownerId ? getLeast(piece) : undefined,
      auction:
        auction || best
          ? {
              bestBid: best?.price,
              minNextBid: getLeast(piece),
              endTime: auction && time(auction.end),
              bidTime: best && time(best.time),
            }
          : undefined,
      hasOwner: !!piece.ownerId,
      redeemable,
      redeemed,
      hidden,
      withdrawalMethods: chain === 'tovra' ? [] : [chain],
      ethContractAddress: piece.ethContractAddress,
      ethTokenId: piece.ethTokenId,
      solMintAddress: piece.solMintAddress,
      attributesList: traits,
      imageUrl: picture,
      thumbnailUrl: picture,
      videoUrl: piece.videoUrl,
      animationUrl: piece.animationUrl,
      useCloudflare: resized,
    };
  };
  // Price and time are those of the trade, but the piece is described as it is now, perhaps with a
  // new offer.
  const fillOf = (piece: Piece, { id, price, time: at }: Piece['trades'][number]) => ({
    id,
    nft: tell(piece),
    price,
    time: time(at),
  });
  const accountOf = (call: Here) => call.var.account.id;

  // Collections

  const isOf =
    ({ name }: Collection) =>
    ({ collection }: Piece) =>
      collection === name;
  // Gives undefined for a collection without a pack, which is why the lookup by pack id below
  // reads the id with a question mark.
  const packOf = ({ name, told, currency, pack }: Collection) =>
    pack && {
      id: pack.id,
      name: `${name} pack`,
      description: told,
      price: pack.price,
      quoteCurrency: currency,
      initialSize: pack.size,
      collection: { name },
    };
  // The first picture of the style stands for the whole collection, cut to the ratio that is asked
  // for.
  const pictureOf = ({ style }: Collection, ratio = 1) => `${sandbox.url}/media/nfts/${style}-1.svg?ratio=${ratio}`;
  const named = (name: string | undefined) =>
    found(
      collections.find((one) => one.name === name),
      'Collection',
    );

  everyone.get('/api/nft/collections', (call) =>
    ok(call, [
      ...collections.map((one) => ({ collection: one.name, issuer: one.issuer, imageUrl: pictureOf(one) })),
      { collection: null, issuer: null, imageUrl: null },
    ]),
  );
  everyone.get('/api/nft/collections_and_stats', (call) => ok(call));
  everyone.get('/api/nft/collection_names', (call) => {
    const { startInclusive, endExclusive, collectionType = 'all', searchTerm = '', issuer } = call.req.query();
    const names = collections
      .filter((one) => !issuer || one.issuer === issuer)
      .filter((one) => collectionType === 'all' || one.chain === collectionType)
      .filter(({ name }) => name.toLowerCase().includes(searchTerm.toLowerCase()))
      .map(({ name }) => name);
    // The range is cut after filtering, so positions count matching names. Without an end the list
    // runs to its last name.
    return ok(call, { collections: names.slice(number(startInclusive), number(endExclusive, names.length)) });
  });
  everyone.get('/api/nft/collection/:name', (call) => {
    const one = named(call.req.param('name'));
    // Hidden pieces stay in this list: they do not count in the total but do use up the pack. With
    // a pack of 10 and 4 pieces, one of them hidden, the total is 3 and 6 remain.
    const pieces = market.all().filter(isOf(one));
    // Only offers in the collection's own currency can set the floor, as the bare numbers of two
    // currencies cannot be compared. The volume below can mix them because it converts each price
    // first.
    const offers = pieces.flatMap(({ offer, currency }) => (offer && currency === one.currency ? [offer] : []));
    const sold = pieces.flatMap(({ trades }) => trades);
    return ok(call, {
      collection: one.name,
      total: pieces.filter(({ hidden }) => !hidden).length,
      isVerified: !!one.verified,
      volume: Math.round(sold.reduce((sum, { price, currency }) => sum + price * worthOf(sandbox, currency), 0)),
      floor_price: offers.length ? Math.min(...offers) : undefined,
      floor_price_currency: one.currency,
      open_auctions: pieces.filter(({ auction }) => auction).length,
      nftPack: packOf(one),
      nftPackRemaining: one.pack && one.pack.size - pieces.length,
      collectionDict: {
        description: one.told,
        ...(one.banner && {
          cardImageUrl: pictureOf(one, 1.6),
          bannerImageUrl: pictureOf(one, 2.5),
          avatarImageUrl: pictureOf(one),
          homepageUrl: `${sandbox.url}/media/page/nft/${one.style}`,
          twitterUrl: `${sandbox.url}/media/page/twitter/${one.style}`,
          discordUrl: one.verified ? `${sandbox.url}/media/page/discord/${one.style}` : undefined,
        }),
      },
    });
  });
  everyone.get('/api/nft/example_nft', (call) => {
    const name = call.req.query('collection');
    const example = market.all().find(({ collection, hidden }) => collection === name && !hidden);
    // A collection with nothing to show gives null and not an error, unlike a piece asked for by
    // its id.
    return ok(call, example ? tell(example) : null);
  });
  everyone.get('/api/nft/nft_traits', (call) => {
    // Flattened to pairs: one trait with three possible values becomes three entries.
    const { traits } = named(call.req.query('collection'));
    return ok(
      call,
      Object.entries(traits).flatMap(([trait_type, values]) => values.map((value) => ({ trait_type, value }))),
    );
  });
  everyone.get('/api/nft/packs/:id', (call) =>
    ok(
      call,
      found(
        collections.map(packOf).find((pack) => pack?.id === call.req.param('id')),
        'Pack',
      ),
    ),
  );

  // NFTs

  const priceOf = ({ offer, bids, auction }: Piece) => offer ?? bids.at(-1)?.price ?? auction?.initial;
  /** In dollars; those without a price come last, whichever way they are sorted. */
  const worth = (piece: Piece) => {
    // An offer goes before the last bid, and that before the auction's initial price. An auction
    // may start at 0, and 0 is a price too, so the next line compares with undefined instead of
    // testing for a falsy value.
    const price = priceOf(piece);
    return price === undefined ? undefined : price * worthOf(sandbox, piece.currency);
  };
  // The first part puts a piece without a value last and is not multiplied by the sign. With sign
  // -1, 5 against nothing gives -1, so 5 comes first; 5 against 8 gives (5 - 8) * -1 = 3, so 8
  // comes first.
  const by = (value: (piece: Piece) => number | undefined, sign: number) => (a: Piece, b: Piece) =>
    (value(a) === undefined ? 1 : 0) - (value(b) === undefined ? 1 : 0) || ((value(a) ?? 0) - (value(b) ?? 0)) * sign;
  // Numeric comparison puts #4 before #10; plain text order would turn them round.
  const byName = (sign: number) => (a: Piece, b: Piece) => sign * a.name.localeCompare(b.name, 'en', { numeric: true });
  // The keys are the values that sortFunc may have. With another value the pieces keep the
  // market's order.
  const orders: Record<string, (a: Piece, b: Piece) => number> = {
    price_asc: by(worth, 1),
    price_desc: by(worth, -1),
    auction_end_asc: by(({ auction }) => auction?.end, 1),
    name_asc: byName(1),
    name_desc: byName(-1),
  };
  // The keys are the values of nftAuctionFilter. Unlike an unknown sort order, an unknown status
  // is not ignored: no piece fits it.
  const statuses: Record<string, (piece: Piece) => boolean> = {
    auction: ({ auction }) => !!auction,
    buyNow: ({ offer }) => !!offer,
    new: ({ trades }) => !trades.length,
    hasOffers: ({ bids }) => !!bids.length,
  };
  const fits = (filter: Filter) => (piece: Piece) => {
    const { minPriceFilter: least, maxPriceFilter: most, searchStringFilter = '', traitsFilter } = filter;
    // In dollars, so the two price limits are in dollars as well, whatever the piece's currency. A
    // piece without a price drops out as soon as either limit is set.
    const value = worth(piece);
    const isPriced = value !== undefined;
    const wanted = searchStringFilter.toLowerCase();
    // Conditions left empty let every visible piece through. Traits must all match, each with one
    // of its listed values: {Hat: [Red, Blue], Eyes: [Green]} wants green eyes and a hat that is
    // red or blue. A trait with an empty list matches nothing.
    return (
      !piece.hidden &&
      (!filter.collection || piece.collection === filter.collection) &&
      (!filter.issuer || collectionOf(piece).issuer === filter.issuer) &&
      (!filter.nftAuctionFilter || !!statuses[filter.nftAuctionFilter]?.(piece)) &&
      (least == null || (isPriced && value >= least)) &&
      (most == null || (isPriced && value <= most)) &&
      `${piece.name} ${piece.collection}`.toLowerCase().includes(wanted) &&
      Object.entries(traitsFilter ?? {}).every(([type, values]) =>
        piece.traits.some(({ trait_type, value: own }) => trait_type === type && values.includes(own)),
      )
    );
  };
  everyone.get('/api/nft/nfts', (call) => {
    const everything = call.req.query('include_not_for_sale') === 'true';
    const shown = market.all().filter((piece) => !piece.hidden && (everything || priceOf(piece) !== undefined));
    return ok(call, shown.map(tell));
  });
  everyone.get('/api/nft/nfts_filtered', (call) => {
    const { startInclusive, endExclusive, sortFunc = '', nft_filter_string = '{}' } = call.req.query();
    const order = orders[sortFunc];
    const pieces = market.all().filter(fits(JSON.parse(nft_filter_string)));
    // Sorts in place, which touches only the new array that filter has made.
    if (order) pieces.sort(order);
    // The end is a position and not a page size: without it the list stops at 30, so a request
    // that starts at 30 must send one to get anything.
    return ok(call, { nfts: pieces.slice(number(startInclusive), number(endExclusive, 30)).map(tell) });
  });

  /** The pieces that somebody has looked at last: others can meddle with these. */
  const opened = new Map<string, string>();
  everyone.get('/api/nft/nft/:id', (call) => {
    const piece = market.get(call.req.param('id'));
    const viewer = call.var.session?.userId;
    if (viewer) {
      // Setting a key that a Map already has leaves it at its old place. Deleting it first moves
      // the piece to the end, where the office looks for the latest ten.
      opened.delete(piece.id);
      opened.set(piece.id, viewer);
    }
    return ok(call, tell(piece));
  });
  everyone.get('/api/nft/nft/:id/trades', (call) =>
    ok(
      call,
      market.get(call.req.param('id')).trades.map((trade) => ({
        id: trade.id,
        time: time(trade.time),
        price: trade.price,
        quoteCurrency: trade.currency,
      })),
    ),
  );
  signedIn.get('/api/nft/nft/:id/account_info', (call) => {
    const piece = market.get(call.req.param('id'));
    // The reserve and the notification limit are given to the owner alone; for others both are
    // undefined.
    const owned = piece.ownerId === accountOf(call);
    return ok(call, {
      owned,
      isBestBid: piece.bids.at(-1)?.by === accountOf(call),
      minBidNotification: owned ? piece.minBidNotification : undefined,
      auctionReservationPrice: owned ? piece.auction?.reserve : undefined,
    });
  });
  // Asking for balances is enough to receive a won auction: ownedBy settles the pieces before it
  // compares owners.
  signedIn.get('/api/nft/balances', (call) => ok(call, market.ownedBy(accountOf(call)).map(tell)));
  signedIn.get('/api/nft/bids', (call) =>
    ok(
      call,
      market
        .all()
        .filter(({ bids }) => bids.some((bid) => bid.by === accountOf(call)))
        .map(tell),
    ),
  );
  // Holds both purchases and sales of the account, newest first. The times are ISO strings of one
  // format, so comparing them as text orders them by time.
  signedIn.get('/api/nft/fills', (call) =>
    ok(
      call,
      market
        .all()
        .flatMap((piece) =>
          piece.trades
            .filter(({ buyer, seller }) => [buyer, seller].includes(accountOf(call)))
            .map((trade) => fillOf(piece, trade)),
        )
        .sort((a, b) => b.time.localeCompare(a.time)),
    ),
  );

  // Orders

  const post = (path: string, work: (accountId: string, body: Record<string, unknown>, call: Here) => unknown) =>
    signedIn.post(`/api/nft/${path}`, (call) => ok(call, work(accountOf(call), call.var.body, call)));
  // The market puts new trades in front, so after a sale the first one is the sale just made.
  const sold = (piece: Piece) => ({
    nft: tell(piece),
    fill: piece.trades[0] && fillOf(piece, piece.trades[0]),
  });

  // The values of the body go on unchecked; the market compares them with the piece before
  // anything moves.
  post('buy', (me, { nftId, price, quoteCurrency }) => ({ nft: tell(market.buy(me, nftId, price, quoteCurrency)) }));
  post('bids', (me, { nftId, price, quoteCurrency }) => tell(market.bid(me, nftId, price, quoteCurrency)));
  post('cancel_bid', (me, { nftId }) => tell(market.cancelBid(me, nftId)));
  post('accept_bid', (me, { nftId, price, quoteCurrency }) => sold(market.acceptBid(me, nftId, price, quoteCurrency)));
  post('offer', (me, { nftId, price, quoteCurrency }) => {
    const piece = market.getOwn(me, nftId);
    // Leaving the price out withdraws the offer. The negated comparison also catches text that is
    // no number: "abc" becomes NaN, NaN > 0 is false, and the request is refused.
    if (price !== undefined && (!(Number(price) > 0) || quoteCurrency !== piece.currency)) refuse(400, 'Invalid price');
    market.save({ ...piece, offer: price === undefined ? undefined : Number(price) });
    return null;
  });
  post(':id/go_live', (me, _, call) =>
    tell(market.save({ ...market.getOwn(me, call.req.param('id')), hidden: undefined })),
  );
  post('auction', (me, { nftId, duration, initialPrice, reservationPrice }) => {
    const piece = market.getOwn(me, nftId);
    // getOwn has already settled the piece, so an auction whose time is over does not stand in the
    // way of a new one.
    if (piece.auction) refuse(400, 'This NFT is already being auctioned');
    const [initial, reserve] = [Number(initialPrice), Number(reservationPrice)];
    // The initial price may be 0 and the reserve may equal it. Written as negations so that NaN is
    // refused too.
    if (!(initial >= 0) || !(reserve >= initial) || !(Number(duration) > 0)) refuse(400, 'Invalid auction');
    // The duration is in seconds and the clock in milliseconds: 3600 adds 3,600,000.
    const auction = { end: now() + Number(duration) * 1000, initial, reserve };
    // Older bids are dropped, otherwise the first bid of the auction would be measured against the
    // last of them and not against the initial price.
    return tell(market.save({ ...piece, auction, bids: [] }));
  });
  post('edit_auction', (me, { nftId, reservationPrice }) => {
    const piece = market.getOwn(me, nftId);
    const auction = piece.auction ?? refuse(400, 'There is no auction');
    if (!(Number(reservationPrice) >= 0)) refuse(400, 'Invalid price');
    return tell(market.save({ ...piece, auction: { ...auction, reserve: Number(reservationPrice) } }));
  });
  post('cancel_auction', (me, { nftId }) => {
    const piece = market.getOwn(me, nftId);
    if (!piece.auction) refuse(400, 'There is no auction');
    // The bids go with the auction they were made in, so none of them can be accepted afterwards.
    return tell(market.save({ ...piece, auction: undefined, bids: [] }));
  });
  post('redeem', (me, { nftId }) => {
    const piece = market.getOwn(me, nftId);
    if (!piece.redeemable || piece.redeemed) refuse(400, 'This NFT cannot be redeemed');
    // The mark stays on the piece through later sales, so a new owner cannot redeem it again.
    return { nft: tell(market.save({ ...piece, redeemed: true })) };
  });
  // Answers with the fill alone. A minted piece has exactly one trade, this purchase.
  post('packs/:id/buy', (me, _, call) => sold(market.mint(me, text(call.req.param('id')))).fill);
  post('bid_notification', (me, { nftId, minBidNotification, setAll }) => {
    const piece = market.getOwn(me, nftId);
    // Even with setAll the request must name a piece that the caller owns; the limit then goes to
    // everything the account holds.
    for (const one of setAll ? market.ownedBy(me) : [piece])
      market.save({ ...one, minBidNotification: Number(minBidNotification) });
    return null;
  });

  /** The resizing service: it finds the picture at the end of its own address. */
  everyone.get('/cdn-cgi/image/*', (call) =>
    call.redirect(
      call.req.url.slice(call.req.url.indexOf('/cdn-cgi/image/')).replace(/^\/cdn-cgi\/image\/[^/]*\//, ''),
    ),
  );

  // The region is part of the key, so the marketplaces of two regions do not overwrite each
  // other's entry.
  office.set(`NFTs that were looked at, ${region}`, () =>
    [...opened].slice(-10).map(([id, accountId]) => {
      const piece = market.get(id);
      const { name, currency, offer, ownerId, auction } = piece;
      // Actions appear only where they make sense: a bid needs an owner, a purchase or a price
      // rise needs an offer. The raised price is cut to three decimals: 3 * 1.1 gives 3.3 and not
      // 3.3000000000000003. A buyer who still sends the old price is then refused.
      return {
        id,
        accountId,
        text: [name, offer && `for ${offer} ${currency}`, auction && 'on auction'].filter(Boolean).join(', '),
        actions: {
          ...(ownerId && { 'Somebody bids': () => market.bid(stranger, id, getLeast(piece), currency) }),
          ...(offer && {
            'Somebody buys': () => market.trade(piece, stranger, offer),
            'Price goes up': () => market.save({ ...piece, offer: Number((offer * 1.1).toFixed(3)) }),
          }),
        },
      };
    }),
  );
}
