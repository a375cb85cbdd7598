import { lookUp } from '../../core/data.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import {
  CirclePaymentStatus,
  TOVRA_ACH_LAND_DAYS,
  TovraAchDepositStatus,
  TovraCryptoDepositStatus,
  TovraFiatDepositStatus,
  TovraPaypalStatus,
  TovraTransactionType,
  TovraWithdrawalStatus,
} from '../enums.ts';
import type { WalletTransaction, WithdrawalLimitsRecord } from '../wallets/records.ts';

/** What is to be said of a deposit or withdrawal that has not simply arrived. */
export interface TransferState {
  text: string;
  values?: { n: number };
  /** The money is not where the user wanted it. */
  isBad?: boolean;
}

const { CIRCLE_ACH_DEPOSIT, CIRCLE_CARD_DEPOSIT, DEPOSIT, FIAT_DEPOSIT } = TovraTransactionType;

/** What each kind of money calls "arrived", and what has come back. */
const settled: readonly (string | undefined)[] = [
  TovraFiatDepositStatus.COMPLETE,
  TovraFiatDepositStatus.EARLY_CREDITED,
  TovraPaypalStatus.COMPLETED,
  TovraPaypalStatus.CREDITED,
  TovraPaypalStatus.REFUNDED,
];

const ended: Readonly<Record<string, TransferState>> = {
  [TovraFiatDepositStatus.CANCELLED]: { text: 'Canceled' },
  [TovraFiatDepositStatus.REVERSED]: { text: 'reversed', isBad: true },
  [TovraPaypalStatus.REFUNDED]: { text: 'refunded' },
  [CirclePaymentStatus.FAILED]: { text: 'failed', isBad: true },
};

const day = 86_400_000;
const timeOf = (date: string) => Date.parse(normalizeIsoDate(date));

/** For how many more days a deposit from a bank account or card can be traded, but not sent away. */
function getHoldDays({ type, time, data }: WalletTransaction, limits: WithdrawalLimitsRecord | null, now: number) {
  const isCard = type === CIRCLE_CARD_DEPOSIT;
  if (!isCard && type !== CIRCLE_ACH_DEPOSIT) return undefined;
  if (!data.credited || data.status !== TovraFiatDepositStatus.COMPLETE) return undefined;
  const hold = isCard
    ? (limits?.cardsWithdrawableAfterCreditedDays ?? 7)
    : (limits?.achWithdrawableAfterCreditedDays ?? 0);
  const daysFrom = (start: string, days: number) => Math.trunc((timeOf(start) + days * day - now) / day);
  if (data.creditedAt) {
    const days = daysFrom(data.creditedAt, hold);
    return days >= 0 ? days : undefined;
  }
  const days = daysFrom(time, isCard ? hold : hold + TOVRA_ACH_LAND_DAYS);
  return days > 0 ? days : undefined;
}

export function getDepositState(
  entry: WalletTransaction,
  limits: WithdrawalLimitsRecord | null,
  now: number,
): TransferState | undefined {
  const { type, data } = entry;
  const end = lookUp(ended, data.status);
  if (end) return end;
  const holdDays = getHoldDays(entry, limits, now);
  if (holdDays !== undefined)
    return holdDays > 1 ? { text: 'deposit.approxNDays', values: { n: holdDays } } : { text: 'deposit.approx1Day' };
  const isPending =
    type === DEPOSIT ? data.status === TovraCryptoDepositStatus.UNCONFIRMED : !settled.includes(data.status);
  return isPending ? { text: 'pending' } : undefined;
}

export const getWithdrawalState = ({ data }: WalletTransaction): TransferState | undefined =>
  data.status === TovraWithdrawalStatus.CANCELLED || data.status === TovraWithdrawalStatus.FAILED
    ? ended[data.status]
    : undefined;

/** As long as nothing has arrived. */
export function canCancelDeposit({ type, data }: WalletTransaction): boolean {
  if (type === FIAT_DEPOSIT)
    return data.status === TovraFiatDepositStatus.PENDING_REVIEW || data.status === TovraFiatDepositStatus.INITIATED;
  return (
    (type === CIRCLE_ACH_DEPOSIT || type === CIRCLE_CARD_DEPOSIT) &&
    data.status === TovraAchDepositStatus.NEEDS_CONFIRMATION
  );
}
