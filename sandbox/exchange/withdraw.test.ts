// @vitest-environment node
import { expect, onTestFinished, test } from 'vitest';
import { start } from '../app.ts';
import { authenticatorCode } from '../mail.ts';
import { signIn } from '../testing.ts';
import { depositAddress } from './coins.ts';

const day = 86_400_000;
/**
 * The account in these tests signs with an authenticator, so each request that moves money or
 * changes the address book carries this code.
 */
const code = authenticatorCode;
/**
 * Gives an address in the form that the network demands, derived for an id other than the
 * account's.
 */
const shop = (coin: string, method: string) => depositAddress('shop', coin, method);

/**
 * Starts a sandbox for one test and closes it when that test ends, so no balance, address or clock
 * is shared. The user argument sets flags such as isTovraJp before signing in.
 */
async function open(user: Record<string, unknown> = {}) {
  const sandbox = await start();
  onTestFinished(() => sandbox.close());
  const balances = { USD: 500, BTC: 1, USDT: 100, XRP: 50, SOL: 5 };
  sandbox.setAccount('kai@example.com', { mfa: 'totp', balances, user });
  return { sandbox, kai: await signIn(sandbox, 'kai') };
}

// Each row spoils one field of a withdrawal that is otherwise valid, so nothing else can cause the
// refusal. USDT knows trx, which is why the first row fails on the address and the second on the
// method; 101 is just above the 100 held.
test.each([
  ['an address of another network', { method: 'trx' }, 'Invalid address'],
  ['a network that the coin does not know', { method: 'btc' }, 'Invalid method'],
  ['more than there is', { size: 101 }, 'Account does not have enough balances'],
  ['no amount', { size: undefined }, 'Invalid size'],
  ['a wrong code', { code: '000000' }, 'Invalid code'],
])('a withdrawal with %s is refused', async (_, wrong, error) => {
  const { kai, sandbox } = await open();
  const withdrawal = { coin: 'USDT', size: 5, method: 'erc20', address: shop('USDT', 'erc20'), code };
  expect(await kai('POST /api/wallet/withdrawals', { ...withdrawal, ...wrong })).toMatchObject({ status: 400, error });
  // An error alone is not enough: nothing may have been carried out either.
  expect(sandbox.carriedOut('/wallet/withdrawals')).toEqual([]);
});

test('coins that stand for a dollar are paid from the dollars, and their address can be kept', async () => {
  const { kai } = await open();
  const to = { address: shop('USDC', 'sol'), method: 'sol', saveAddress: true, addressName: 'Cold wallet' };
  await kai('POST /api/wallet/withdrawals', { coin: 'USDC', size: 200, code, ...to });
  const { result } = await kai('GET /api/wallet/balances');
  // The account holds no USDC at all. The 200 come out of 500 USD and leave 300, while the entry
  // checked next still names USDC.
  expect(result.find(({ coin }: { coin: string }) => coin === 'USD').total).toBe(300);
  expect((await kai('GET /api/wallet/transactions?coin=USDC')).result[0].data).toMatchObject({
    size: 200,
    address: to.address,
    method: 'sol',
    status: 'requested',
  });
  expect((await kai('GET /api/wallet/saved_addresses')).result).toMatchObject([
    { coin: 'USDC', name: 'Cold wallet', address: to.address, wallet: 'sol', whitelisted: true },
  ]);
});

test('who sends to approved addresses alone waits two days for a new one', async () => {
  const { kai, sandbox } = await open();
  // The setting has to come before the new address, because the wait is given only to addresses
  // saved while it is on.
  await kai('POST /api/wallet/whitelisted_withdrawal_settings', { code, updateExistingAddresses: true });
  const entry = { coin: 'BTC', address: shop('BTC', 'btc'), addressName: 'Vault', wallet: 'btc', code };
  const { id, whitelisted } = (await kai('POST /api/wallet/saved_addresses', entry)).result;
  expect(whitelisted).toBe(false);
  const send = () => kai('POST /api/wallet/withdrawals', { coin: 'BTC', size: 0.1, savedAddressId: id, code });
  expect((await send()).error).toBe('Address is not whitelisted');
  // Two days to the millisecond are enough, since an address counts as approved from the very
  // moment of its date.
  sandbox.forward(2 * day);
  expect((await send()).status).toBe(200);
});

test('a Japanese user says who receives it, and the exchange remembers', async () => {
  const { kai } = await open({ isTovraJp: true });
  const withdrawal = { coin: 'XRP', size: 5, address: shop('XRP', 'xrp'), tag: '7', code };
  // The same withdrawal is sent twice and differs only in the recipient, which shows that this
  // alone was lacking.
  expect((await kai('POST /api/wallet/withdrawals', withdrawal)).error).toBe('Missing travel rule information');
  const travelRuleInfo = { recipientName: 'Aiko Mori' };
  // The same withdrawal as before, with only the recipient added, which shows that this alone was
  // lacking.
  expect((await kai('POST /api/wallet/withdrawals', { ...withdrawal, travelRuleInfo })).status).toBe(200);
  const path = 'GET /api/users/travel_rule_info?address=';
  expect((await kai(path + withdrawal.address)).result).toMatchObject(travelRuleInfo);
  expect((await kai(`${path}other`)).result).toBe(null);
});

test('an NFT leaves once, and a merchant is paid', async () => {
  const { kai } = await open();
  const { result } = await kai('GET /api/nft/nfts');
  const fox = result.find(({ name }: { name: string }) => name === 'Paper Fox #1');
  // The NFT is bought first so that the account has one to send. It is paid in SOL, and enough of
  // the 5 must remain for the payment of 1 at the end.
  await kai('POST /api/nft/buy', { nftId: fox.id, price: fox.offerPrice, quoteCurrency: 'SOL' });
  const nft = { nftId: fox.id, coin: 'SOL', method: 'sol', address: shop('SOL', 'sol'), code };
  // The wrong chain is tried before the right one: the success that follows shows that a refused
  // attempt leaves the NFT in place.
  expect((await kai('POST /api/wallet/withdrawals', { ...nft, coin: 'ETH', method: 'eth' })).status).toBe(400);
  expect((await kai('POST /api/wallet/withdrawals', nft)).status).toBe(200);
  expect((await kai('POST /api/wallet/withdrawals', nft)).status).toBe(400);
  const payment = { coin: 'SOL', size: 1, method: 'sol', address: shop('SOL', 'sol'), code };
  expect((await kai('POST /api/tovrapay/external', payment)).status).toBe(200);
});
