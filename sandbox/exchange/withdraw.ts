import { found, refuse, type Sandbox } from '../context.ts';
import { checkFactor } from '../mail.ts';
import { utc } from '../market/market.ts';
import { change, changeUser, checkPassword, type Exchange, type Here, kept, ok } from './api.ts';

interface Address {
  id: number;
  coin: string;
  name: string;
  address: string;
  tag?: string;
  wallet?: string;
  whitelisted: boolean;
  whitelistedAfter?: string;
}

const addresses = '/api/wallet/saved_addresses';

/** What leaves, and the address book. */
export function withdraw(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  const { now } = sandbox;
  const { read, keep } = kept(api, sandbox, { [addresses]: [] });
  const book = (call: Here) => read<Address[]>(call, addresses);
  const addAddress = (call: Here, entry: Pick<Address, 'coin' | 'name' | 'address' | 'tag' | 'wallet'>) => {
    checkPassword(call);
    checkFactor(sandbox, call.var.user, call.var.body.code);
    const id = Math.max(0, ...book(call).map((one) => one.id)) + 1;
    const made = { id, whitelisted: true, ...entry };
    keep(call, addresses, [...book(call), made]);
    return ok(call, made);
  };
  signedIn.post(addresses, (call) => {
    const { address, coin, addressName, tag, wallet } = call.var.body as Record<string, string>;
    if (!address || !coin) refuse(400, 'Invalid address');
    return addAddress(call, { address: String(address), coin: String(coin), name: String(addressName), tag, wallet });
  });
  signedIn.post(`${addresses}/card`, (call) => addAddress(call, { address: 'card', coin: 'USD', name: 'Tovra Card' }));
  signedIn.delete(`${addresses}/:id`, (call) => {
    keep(
      call,
      addresses,
      book(call).filter(({ id }) => String(id) !== call.req.param('id')),
    );
    return ok(call);
  });
  signedIn.post('/api/wallet/whitelisted_withdrawal_settings', (call) => {
    checkPassword(call);
    checkFactor(sandbox, call.var.user, call.var.body.code);
    return changeUser(sandbox, call, { requireWhitelistedWithdrawals: true });
  });
  for (const path of ['withdrawals', 'fiat_withdrawals', 'circle_ach_withdrawals'])
    signedIn.post(`/api/wallet/${path}`, (call) => {
      const { account, body } = call.var;
      checkPassword(call);
      if (body.savedAddressId)
        found(
          book(call).find(({ id }) => id === Number(body.savedAddressId)),
          'Address',
        );
      const coin = String(body.coin);
      const size = Number(body.size);
      const held = account.balances[coin] ?? 0;
      if (!(size > 0)) refuse(400, 'Invalid size');
      if (size > held) refuse(400, 'Account does not have enough balances');
      checkFactor(sandbox, call.var.user, body.code);
      change(sandbox, call, { balances: { ...account.balances, [coin]: Number((held - size).toPrecision(14)) } });
      return ok(call, { id: Math.floor(now() / 1000), coin, size, status: 'requested', time: utc(now()) });
    });
}
