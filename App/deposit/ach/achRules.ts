import type { CircleAchAccountRecord, DepositLimitsRecord } from '../../wallet/wallets/records.ts';

/** US dollars that can still be credited before the bank has paid. */
export const getInstantRemaining = (limits: DepositLimitsRecord | null) =>
  (limits?.achEarlyCreditLimit ?? 0) - (limits?.achEarlyCredited ?? 0);

/** An amount that uses up all of it has to wait. */
export const isInstant = (
  amount: number,
  account: Pick<CircleAchAccountRecord, 'earlyCreditEligible'> | undefined,
  limits: DepositLimitsRecord | null,
) => !!account?.earlyCreditEligible && getInstantRemaining(limits) > amount;

/** What a press on "Next" meets first. */
export type AchObstacle = 'amount' | 'account' | 'plaidUpdate' | 'rejected' | 'limit' | 'billingInfo' | 'verification';

/** The least that banks take. */
const minimum = 1.5;

export function findAchObstacle(
  amount: number,
  maximum: number,
  account: CircleAchAccountRecord | undefined,
  isVerified: boolean,
): AchObstacle | null {
  if (!(amount >= minimum)) return 'amount';
  if (!account) return 'account';
  if (account.needsPlaidUpdate) return 'plaidUpdate';
  if (account.status === 'rejected') return 'rejected';
  if (amount > maximum) return 'limit';
  if (account.needsBillingInfo) return 'billingInfo';
  return account.requiresKyc2 && !isVerified ? 'verification' : null;
}
