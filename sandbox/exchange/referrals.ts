/*
 * Finds the account behind a referral code and pays it 100 points through the ledger. An account
 * answers to the code of its exchange user and to the custom ones in its data, compared without
 * regard to case.
 */
import { refuse, type Sandbox } from '../context.ts';
import { enter } from '../ledger.ts';
import type { Account } from '../records.ts';
import { exchangeUser } from '../sessions.ts';

export interface CustomCode {
  id: string;
  code: string;
}
/**
 * Serves both as the route and as the key in the account's data.
 */
export const CUSTOM_CODES = '/api/custom_referral_codes';

const isSame = (one: unknown, other: unknown) => String(one).toLowerCase() === String(other).toLowerCase();

/** Under which codes friends can name this account. */
const codesOf = (sandbox: Sandbox, account: Account) => [
  exchangeUser(sandbox, account).referralCode,
  ...((account.data[CUSTOM_CODES] as CustomCode[] | undefined) ?? []).map(({ code }) => code),
];

export const findReferrer = (sandbox: Sandbox, code: unknown) =>
  sandbox.db.all('account').find((account) => codesOf(sandbox, account).some((own) => isSame(own, code)));

/** A friend has come by this code: whose it is gets points for it. */
export function reward(sandbox: Sandbox, code: unknown, friendId?: string) {
  // Without a friendId, the check against referring oneself cannot apply.
  const referrer = findReferrer(sandbox, code);
  if (!referrer || referrer.id === friendId) return refuse(400, 'Invalid referral code');
  enter(sandbox, referrer.id, {
    type: 'incomingTransfer',
    data: { coin: 'VL_POINT', size: 100, notes: 'Referee reached max KYC' },
    moves: { VL_POINT: 100 },
  });
}
