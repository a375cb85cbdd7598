import type { DepositLimitsRecord } from '../../wallet/wallets/records.ts';

/** The most that can be deposited now, and the text that says why: its key, with amounts in US dollars. */
export interface DepositLimit {
  maximum: number;
  text: string;
  /** Absent in texts about a single deposit. */
  period?: number;
  exhausted?: number;
  limit: number;
}

function findLimit(limit = 0, exhausted = 0, period = 0, single = 0, singleText = ''): DepositLimit {
  // A limit may have been lowered since. Whole cents: 3000 less 256.22 is a little less than 2743.78.
  const remaining = Math.max(0, Math.round((limit - exhausted) * 100) / 100);
  if (single && single < remaining) return { maximum: single, text: singleText, limit: single };
  const text = 'ach.depositLimitPerPeriodAlreadyDepositedAmount';
  return { maximum: remaining, text, limit, exhausted, period };
}

/** Undefined until the limits are known. */
export const getCardLimit = (limits: DepositLimitsRecord | null) =>
  limits
    ? findLimit(
        limits.cardDepositLimit,
        limits.cardRecentlyDeposited,
        limits.cardRecentPeriodDays,
        limits.cardSingleDepositLimit,
        'cards.singleDepsitLimitDisclaimer',
      )
    : undefined;

/** After a deposit that the bank took back, the support decides about the next one. */
export function getAchLimit(limits: DepositLimitsRecord | null): DepositLimit | undefined {
  if (!limits) return undefined;
  const found = findLimit(
    limits.achDepositLimit,
    limits.achRecentlyDeposited,
    limits.achRecentPeriodDays,
    limits.achSingleDepositLimit,
    'ach.singleDepsitLimitDisclaimer',
  );
  return limits.haveReversedDeposits ? { ...found, text: 'deposit.unforgivenReversedACH' } : found;
}
