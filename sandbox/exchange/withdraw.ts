import { found, refuse, type Sandbox } from '../context.ts';
import { checkFunds, payOut } from '../ledger.ts';
import { checkFactor } from '../mail.ts';
import { changeUser, checkPassword, type Exchange, type Here, kept, ok } from './api.ts';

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
  for (const [path, type] of [
    ['withdrawals', 'withdrawal'],
    ['fiat_withdrawals', 'fiatWithdrawal'],
    ['circle_ach_withdrawals', 'circleAchWithdrawal'],
  ] as const)
    signedIn.post(`/api/wallet/${path}`, (call) => {
      const { account, body, user } = call.var;
      const { code, password, savedAddressId, ...sent } = body;
      checkPassword(call);
      const saved = book(call).find(({ id }) => id === Number(savedAddressId));
      if (savedAddressId) found(saved, 'Address');
      const coin = String(body.coin);
      const size = Number(body.size);
      checkFunds(sandbox, account.id, coin, size);
      checkFactor(sandbox, user, code);
      const to = saved && { address: saved.address, tag: saved.tag, method: saved.wallet };
      const { data, time } = payOut(sandbox, account.id, type, { ...to, ...sent, coin, size });
      return ok(call, { ...data, time });
    });
}
