/*
 * Handles what leaves an account, be it coins, NFTs or payments to a merchant, and keeps the
 * address book that these can draw on. A withdrawal passes the password, then the network,
 * approval and travel rule checks, and then send, which checks funds and the second factor before
 * the ledger pays out. NFTs branch off early into sendNft, as they have no size. The book is a
 * list stored whole under its path, so each change reads it, builds a new list and keeps that.
 */
import { found, refuse, type Sandbox } from '../context.ts';
import { checkFunds, enter, historyOf, payOut } from '../ledger.ts';
import { checkFactor } from '../mail.ts';
import { changeUser, checkPassword, type Exchange, type Here, kept, ok, text } from './api.ts';
import { coinsOf, fitsNetwork } from './coins.ts';
import { nftMarket } from './nftMarket.ts';

/**
 * The stored form. Whether an entry is approved is not stored but worked out from whitelistedAfter
 * whenever it is needed.
 */
interface Address {
  id: number;
  coin: string;
  name: string;
  /** That of a wire is a record, kept as it came. */
  address: unknown;
  tag?: string;
  wallet?: string;
  /** From when it may be used by somebody who sends to approved addresses alone. */
  whitelistedAfter?: string;
}
interface TravelRuleInfo {
  exchange?: string;
  recipientName?: string;
  senderIsRecipient?: boolean;
}

const addresses = '/api/wallet/saved_addresses';
const settings = '/api/wallet/whitelisted_withdrawal_settings';
const day = 86_400_000;

/** What leaves, and the address book. */
export function withdraw(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const { now } = sandbox;
  const { read, keep } = kept(api, sandbox, {});
  const market = nftMarket(sandbox);
  const coins = new Map(coinsOf(sandbox, region).map((coin) => [coin.id, coin]));

  // The address book

  const book = (call: Here) => read<Address[] | undefined>(call, addresses) ?? [];
  // An entry without a date has no wait and is approved at once.
  const isApproved = ({ whitelistedAfter }: Address) => !whitelistedAfter || now() >= Date.parse(whitelistedAfter);
  const onlyApproved = (call: Here) => !!call.var.account.user.requireWhitelistedWithdrawals;
  const inDays = (count: number) => new Date(now() + count * day).toISOString();
  // Only for answers. Stored dates must keep their Z, because Date.parse reads a date and time
  // without a zone as local time, which would shift the moment of approval.
  const tell = (one: Address) => ({
    ...one,
    whitelisted: isApproved(one),
    // The exchange names no zone in its times.
    whitelistedAfter: one.whitelistedAfter?.replace('Z', ''),
  });

  const save = (call: Here, entry: Omit<Address, 'id'>) => {
    // One above the highest id: 1 and 3 give 4. The leading 0 makes the first id 1, as Math.max of
    // nothing is -Infinity.
    const id = Math.max(0, ...book(call).map((one) => one.id)) + 1;
    // While only approved addresses are allowed, a new one waits two days. Otherwise false is
    // spread, which adds no field.
    const made: Address = { id, ...entry, ...(onlyApproved(call) && { whitelistedAfter: inDays(2) }) };
    keep(call, addresses, [...book(call), made]);
    return made;
  };
  // Returns the network that will be used, which is the coin's first when none is named. Callers
  // should go on with this result and not with the method they passed in.
  const checkAddress = (address: unknown, coinId: string, method?: unknown) => {
    const coin = coins.get(coinId) ?? refuse(400, 'No such coin');
    const network = text(method) || (coin.methods[0] ?? '');
    if (!coin.methods.includes(network)) refuse(400, 'Invalid method');
    if (!fitsNetwork(text(address), network)) refuse(400, 'Invalid address');
    return network;
  };

  signedIn.get(addresses, (call) => ok(call, book(call).map(tell)));
  signedIn.post(addresses, (call) => {
    const { address, coin, addressName, tag, wallet, code } = call.var.body;
    if (!address || !coin || !addressName) refuse(400, 'Invalid address');
    // An address that is a record belongs to a wire and has no network to fit, so only text is
    // checked.
    if (typeof address === 'string') checkAddress(address, text(coin), wallet);
    checkPassword(call);
    checkFactor(sandbox, call.var.user, code);
    const entry = { coin: text(coin), name: text(addressName), address, tag: text(tag), wallet: text(wallet) };
    return ok(call, tell(save(call, entry)));
  });
  signedIn.post(`${addresses}/card`, (call) => {
    checkPassword(call);
    checkFactor(sandbox, call.var.user, call.var.body.code);
    return ok(call, tell(save(call, { address: 'card', coin: 'USD', name: 'Tovra Card' })));
  });
  signedIn.delete(`${addresses}/:id`, (call) => {
    const left = book(call).filter(({ id }) => String(id) !== call.req.param('id'));
    // Equal lengths mean that no entry had this id, and the stored list is left as it was.
    if (left.length === book(call).length) refuse(404, 'Address not found');
    keep(call, addresses, left);
    return ok(call);
  });
  signedIn.post(settings, (call) => {
    checkPassword(call);
    const { code, updateExistingAddresses, whitelistDelayDays } = call.var.body;
    checkFactor(sandbox, call.var.user, code);
    // With no delay given the date is the present moment, so existing addresses are approved at
    // once; 3 makes them wait three days. Without updateExistingAddresses they keep the dates they
    // have.
    const whitelistedAfter = inDays(Number(whitelistDelayDays) || 0);
    if (updateExistingAddresses)
      keep(
        call,
        addresses,
        book(call).map((one) => ({ ...one, whitelistedAfter })),
      );
    return changeUser(sandbox, call, { requireWhitelistedWithdrawals: true });
  });

  // Coins and NFTs

  /** What somebody said of an address when he last sent something there. */
  signedIn.get('/api/users/travel_rule_info', (call) => {
    const address = call.req.query('address');
    const last = historyOf(sandbox, call.var.account.id).find(
      ({ data }) => data.address === address && data.travelRuleInfo,
    );
    // Picks three fields by name, so anything else that was sent along with the withdrawal stays
    // out of the answer.
    const { exchange, recipientName, senderIsRecipient } = (last?.data.travelRuleInfo ?? {}) as TravelRuleInfo;
    return ok(call, last ? { exchange, recipientName, senderIsRecipient, withdrawalId: last.data.id } : null);
  });
  const checkTravelRule = (call: Here) => {
    const { recipientName, senderIsRecipient } = (call.var.body.travelRuleInfo ?? {}) as TravelRuleInfo;
    // Either a recipient's name or the statement that the sender receives it himself is enough.
    if (call.var.account.user.isTovraJp && !recipientName && !senderIsRecipient)
      refuse(400, 'Missing travel rule information');
  };
  const checkApproval = (call: Here, saved: Address | undefined, address: unknown) => {
    // An address typed by hand is looked up in the book, so it passes if it was saved before and
    // its wait is over.
    const entry = saved ?? book(call).find((one) => one.address === address);
    if (onlyApproved(call) && !(entry && isApproved(entry))) refuse(400, 'Address is not whitelisted');
  };
  const sendNft = (call: Here) => {
    const { address, code, coin, method, nftId } = call.var.body;
    // The market hands back a function for the final step. It is called only after address,
    // approval and code have passed, so a refusal further down does not take the NFT away.
    const leave = market.withdraw(call.var.account.id, nftId, text(coin), text(method));
    if (!fitsNetwork(text(address), text(method))) refuse(400, 'Invalid address');
    checkApproval(call, undefined, address);
    checkFactor(sandbox, call.var.user, code);
    leave();
    const { data, time } = enter(sandbox, call.var.account.id, {
      type: 'withdrawal',
      data: { coin, nftId, address, method, status: 'requested' },
    });
    return ok(call, { ...data, time });
  };

  /** Pays somebody outside. Coins that stand for a dollar are paid from the dollars. */
  const send = (call: Here, to: { address: unknown; tag?: string; method: string }, more = {}) => {
    const { account, body, user } = call.var;
    const coin = text(body.coin);
    const size = Number(body.size);
    // Funds are checked and taken under this name, while the entry records the coin that was asked
    // for: 200 USDC lower USD by 200.
    const balance = coin === 'USDC' || coin === 'TUSD' ? 'USD' : coin;
    checkFunds(sandbox, account.id, balance, size);
    checkFactor(sandbox, user, body.code);
    // Coin and size are spread last, so nothing in the details can replace the values that were
    // checked above.
    return payOut(sandbox, account.id, 'withdrawal', { ...to, ...more, coin, size }, balance);
  };
  const findSaved = (call: Here) => {
    const { savedAddressId } = call.var.body;
    const saved = book(call).find(({ id }) => id === Number(savedAddressId));
    // No id means that the address is in the body. An id that the book does not know is refused
    // and does not fall back to the body.
    return savedAddressId ? found(saved, 'Address') : undefined;
  };

  signedIn.post('/api/wallet/withdrawals', (call) => {
    const { body } = call.var;
    checkPassword(call);
    if (body.nftId) return sendNft(call);
    const saved = findSaved(call);
    const address = saved?.address ?? body.address;
    // The operator is || because an entry saved without a network holds an empty text, which ??
    // would let through.
    const method = checkAddress(address, text(body.coin), saved?.wallet || body.method);
    checkApproval(call, saved, address);
    checkTravelRule(call);
    const tag = saved?.tag ?? (text(body.tag) || undefined);
    const { travelRuleInfo } = body;
    const { data, time } = send(call, { address, tag, method }, travelRuleInfo ? { travelRuleInfo } : {});
    // Saved only after the payment went through, so a refused withdrawal adds nothing to the book.
    // The network kept is the one actually used.
    if (!saved && body.saveAddress)
      save(call, { coin: text(body.coin), name: text(body.addressName), address, tag, wallet: method });
    return ok(call, { ...data, time });
  });
  signedIn.post('/api/tovrapay/external', (call) => {
    const { address, coin, method } = call.var.body;
    checkPassword(call);
    const network = checkAddress(address, text(coin), method);
    checkApproval(call, undefined, address);
    const { data, time } = send(call, { address, method: network });
    return ok(call, { ...data, time });
  });
}
