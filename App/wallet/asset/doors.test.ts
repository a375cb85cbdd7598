/*
 * Checks which door a given state leads to, for deposits and for withdrawals. A row holds the
 * expected door, the symbol and the changes to the store, and `user` fills in somebody signed in
 * to the exchange around them. Some rows meet several rules at once and so pin down their order.
 */
import { expect, test } from 'vitest';
import { type Changes, stateOf, tokenOf } from '../../core/tovraUser/testing.ts';
import type { TovraUserRecord } from '../../core/tovraUser/types.ts';
import { zeroBalanceOf } from '../wallets/zeroBalance.ts';
import { selectDepositDoor, selectWithdrawDoor } from './doors.ts';

/**
 * BTC has no `fiat`, which is how the selectors tell it from a currency. `as never` spares the
 * records their remaining fields.
 */
const tovraCoins = {
  tovraCoinsMapBySymbol: {
    USD: { id: 'USD', fiat: true },
    GHS: { id: 'GHS', fiat: true },
    BTC: { id: 'BTC' },
  } as never,
};
/**
 * Signed in, but without the exchange's token.
 */
const auth = { accessToken: tokenOf({ roles: ['USER'] }), user: { email: 'ada@example.com' } };
const tenDollars = {
  areBalancesKnown: true,
  balancesMap: { USD: { ...zeroBalanceOf('USD'), availableWithoutBorrow: 10 } },
};

/**
 * What is in `more` replaces a whole slice, so `{ tovraWallets: {} }` also drops
 * `areBalancesKnown`. `tovraUser` is the exception: it is merged last, so that `inUS` changes the
 * region and keeps token and record.
 */
const user = (record: TovraUserRecord, more: Changes = {}): Changes => ({
  tovraCoins,
  tovraWallets: { areBalancesKnown: true },
  wire: { supportedDepositFiats: ['USD'] },
  ...more,
  tovraUser: { tovraAccessToken: tokenOf({}), region: 'TOVRA_COM', user: record, ...more.tovraUser },
});
const inUS = { tovraUser: { region: 'TOVRA_US' } } as const;

// GHS is a known coin but not an accepted currency, so somebody unverified gets "disabled" there
// and "verification" for USD. An empty symbol matches no coin and is treated like crypto.
test.each<[string, string, Changes]>([
  ['signIn', 'BTC', { tovraCoins }],
  // Of what the exchange takes, a tracker's user knows nothing yet.
  ['fiat', 'GHS', { tovraCoins, auth }],
  ['gatedCrypto', 'BTC', { tovraCoins, auth }],
  ['verificationInProgress', 'GHS', user({ kycApplicationStatus: 'submitted' })],
  ['disabled', 'GHS', user({})],
  ['coins', 'USD', user({ kycLevel: 2 }, { tovraCoins: {} })],
  ['fiat', 'usd', user({ kycLevel: 2 })],
  ['currencies', 'USD', user({ kycLevel: 2 }, { wire: { supportedDepositFiats: [] } })],
  ['verification', 'USD', user({})],
  ['additionalInfo', 'BTC', user({ kycLevel: 0 }, { tovraWallets: tenDollars })],
  // Before the balances have come there may be as much.
  ['additionalInfo', 'BTC', user({ kycLevel: 0 }, { tovraWallets: {} })],
  // Who that is has not come: it may be somebody verified.
  ['crypto', 'BTC', user({}, { tovraUser: { user: null } })],
  ['fiat', 'USD', user({ kycLevel: 0 }, inUS)],
  ['crypto', 'BTC', user({}, inUS)],
  ['fiat', 'USD', user({ kycLevel: 1, kycApplicationStatus: 'submitted' })],
  ['crypto', '', user({ kycLevel: 1 })],
])('Deposit leads to "%s" (%s)', (door, coin, changes) => {
  expect(selectDepositDoor(stateOf(changes), coin)).toBe(door);
});

// The same record with "action_needed" stops USD but not BTC, as that rule looks at currencies
// alone; BTC gets as far as the question of MFA.
test.each<[string, string, Changes]>([
  ['verificationInProgress', 'BTC', user({ kycApplicationStatus: 'submitted' })],
  ['additionalInfo', 'USD', user({ kycApplicationStatus: 'action_needed' }, { tovraWallets: tenDollars })],
  ['kycActionNeeded', 'USD', user({ kycLevel: 1, kycApplicationStatus: 'action_needed' })],
  ['enableMFA', 'BTC', user({ kycLevel: 1, kycApplicationStatus: 'action_needed' })],
  ['enableMFA', 'USD', user({})],
  ['send', 'USD', user({ kycLevel: 2 }, { tovraUser: { mfa: 'sms' } })],
])('Send leads to "%s" (%s)', (door, coin, changes) => {
  expect(selectWithdrawDoor(stateOf(changes), coin)).toBe(door);
});
