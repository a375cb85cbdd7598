/*
 * Redeems promotion codes for an account. A code is looked up in a fixed table and refused when it
 * is unknown, used up or already in the list of codes that the caller has redeemed; otherwise it
 * joins that list. What follows depends on the fields of the promotion: a coin is booked in the
 * ledger, and a collection hands over one of its pieces.
 */
import { refuse, type Sandbox } from '../context.ts';
import { enter } from '../ledger.ts';
import { type Exchange, kept, ok } from './api.ts';

interface Promo {
  type: 'crypto' | 'nft-drop' | 'membership';
  name: string;
  coin?: string;
  size?: number;
  /** One of its pieces. */
  collection?: string;
  isUsedUp?: boolean;
}

/** The codes that can be tried, each once by everybody. */
const promos: Record<string, Promo | undefined> = {
  welcome: { type: 'crypto', name: 'Welcome', coin: 'BTC', size: 0.0001 },
  artdrop: { type: 'nft-drop', name: 'Art drop', collection: 'Paper Foxes' },
  'rivazedar-bloom': { type: 'nft-drop', name: 'Rivazedar x Tovra Weekend 1', collection: 'Rivazedar in Bloom' },
  thanks: { type: 'membership', name: 'Thank you' },
  early: { type: 'crypto', name: 'Early bird', coin: 'BTC', size: 0.001, isUsedUp: true },
};

export function redeemPromos(api: Exchange, sandbox: Sandbox) {
  const { db } = sandbox;
  const { read, keep } = kept(api, sandbox, {});
  api.signedIn.post('/api/promos/:code', (call) => {
    const code = call.req.param('code');
    const { account } = call.var;
    const promo = promos[code] ?? refuse(404, 'Active promotion not found');
    if (promo.isUsedUp) refuse(400, 'Max redeemed for this promo');
    const used = read<string[] | undefined>(call, 'promos') ?? [];
    if (used.includes(code)) refuse(400, 'Max redeemed for this user');
    keep(call, 'promos', [...used, code]);
    const { type, name, coin, size = 0, collection } = promo;
    if (coin)
      enter(sandbox, account.id, {
        type: 'incomingTransfer',
        data: { coin, size, notes: name, status: 'complete' },
        moves: { [coin]: size },
      });
    // Only a piece that is neither hidden nor in an auction, and whose owner is no account in the
    // database, can be given away. The first match changes hands and loses its offer, and as its
    // owner is an account from then on, the next person gets another piece.
    const piece = db
      .all('piece')
      .find((one) => one.collection === collection && !one.hidden && !one.auction && !db.get('account', one.ownerId));
    if (piece) db.put('piece', account.id, { ...piece, ownerId: account.id, offer: undefined });
    return ok(call, { promo: { type, name }, redeemed: { coin: coin ?? null, size } });
  });
}
