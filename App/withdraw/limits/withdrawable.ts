import type { WithdrawalLimitsRecord } from '../../wallet/wallets/records.ts';
import { WithdrawLimitError } from '../enums.ts';

interface Question {
  /** Nothing until the exchange has told them. */
  limits: WithdrawalLimitsRecord | null | undefined;
  /** The whole balance, in units of the asset; NaN until it has come. */
  total: number;
  isFiat: boolean;
  /** Of a unit, in US dollars. 0 counts as not known. */
  price?: number;
  /** In US dollars. */
  fee?: number;
}

/**
 * [what can leave, in units of the asset, or NaN as long as nobody can say; what is still held, in US dollars; whether
 * nothing but the balance limits it; else what does].
 */
export type Withdrawable = [
  maximum: number,
  held: number,
  isBoundByBalance: boolean,
  reason: WithdrawLimitError | null,
];

const isGiven = (limit: number | null | undefined): limit is number => limit !== null && limit !== undefined;

export function getWithdrawable({ limits, total, isFiat, price, fee = 0 }: Question): Withdrawable {
  const rate = price || 1;
  const available = total - fee / rate;
  if (available <= 0) return [0, 0, false, null];
  if (!limits || Number.isNaN(total)) return [Number.NaN, 0, false, null];

  const held = limits.notYetWithdrawable ?? 0;
  const { threshold, highVolumeThreshold, thresholdGivenNotYetWithdrawable: givenHeld } = limits;
  const all: Withdrawable = [available, held, true, null];
  if (!isGiven(threshold) && !isGiven(highVolumeThreshold) && !(isGiven(givenHeld) && givenHeld > available - held))
    return all;

  const single = limits.maxSingleAchWithdrawalSize;
  if (isFiat && single && single < available) return [single, held, false, WithdrawLimitError.MAX_SINGLE_WITHDRAW];

  // A threshold of 0 means none; 0 beside held deposits means that nothing may leave before they are free.
  const isHighVolume = highVolumeThreshold && (limits.volume ?? 0) > (limits.transferVolume ?? 0);
  const allowance = isHighVolume ? highVolumeThreshold : threshold;
  let left = Number.MAX_SAFE_INTEGER;
  let reason: WithdrawLimitError | null = null;
  if (allowance) {
    left = allowance - (limits.exhausted ?? 0);
    reason = WithdrawLimitError.THRESHOLD;
  }
  if (isGiven(givenHeld) && givenHeld < left) {
    left = givenHeld;
    reason = WithdrawLimitError.PENDING_DEPOSIT;
  }
  if (left / rate > total) return all;
  return [Math.max(0, (left - fee) / rate), held, false, reason];
}
