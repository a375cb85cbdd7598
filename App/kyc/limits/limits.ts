import { DagStatus, KYCApplicationStatus, KYCLevel } from '../../core/tovraUser/enums.ts';
import type { TovraUserRecord } from '../../core/tovraUser/types.ts';

interface Facts extends Pick<TovraUserRecord, 'kycLevel' | 'kycApplicationStatus'> {
  isAmerican: boolean;
  /** Of those that the exchange has asked for. */
  isDocMissing: boolean;
  /** Europeans need a verification of their own for tokenized stocks. */
  needsStockVerification?: boolean;
  stockStatus?: DagStatus;
  canTradeStocks?: boolean;
}

/** Where a press leads. "verification" is the next step of the user's platform. */
type Step =
  | 'verification'
  | 'stockVerification'
  | 'kycActionNeeded'
  | 'kycRejectedContactSupport'
  | 'MissingDocsStack'
  | 'EuropeanStockFlowStack'
  | 'EquitiesQuestionnaireStack';

interface Row {
  isLocked: boolean;
  /** Nothing while there is nothing to do about it. */
  press?: Step;
}

interface Limits {
  trading: Row;
  /** Deposits and withdrawals are limited still. */
  isLimited: boolean;
  higherLimits?: Row;
  stocks?: Row;
  resubmit?: Step;
  /** Without a step it only says that the exchange is at work. */
  button?: { text: string; press?: Step; isUrgent: boolean };
}

/** What the user's level unlocks, and what can be done about the rest. */
export function describeLimits({
  isAmerican,
  kycLevel,
  kycApplicationStatus: application,
  isDocMissing,
  needsStockVerification = false,
  stockStatus = DagStatus.NOT_STARTED,
  canTradeStocks = false,
}: Facts): Limits {
  const level = kycLevel ?? KYCLevel.ZERO;
  const isAtZero = level <= KYCLevel.ZERO;
  const isAtTwo = level >= KYCLevel.TWO;
  // Of somebody unknown, nothing is asked for.
  const isBelowTwo = (kycLevel ?? KYCLevel.TWO) < KYCLevel.TWO;
  const isUntouched = application === KYCApplicationStatus.NOT_STARTED;
  const isUrgent = application === KYCApplicationStatus.ACTION_NEEDED;
  const verify = isUrgent ? 'kycActionNeeded' : 'verification';
  const rejected = isAmerican ? 'kycActionNeeded' : 'kycRejectedContactSupport';

  const hasHigherLimits = !isAmerican || !isAtZero;
  const isStockVerified = stockStatus === DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE;
  const isStockOpen = stockStatus === DagStatus.NOT_STARTED && (needsStockVerification || !isAtTwo);

  const text =
    application === KYCApplicationStatus.SUBMITTED
      ? 'verifying...'
      : isUrgent
        ? 'actionNeeded'
        : isAtZero
          ? 'enable'
          : 'deposit.increaseLimits';
  const button = (): Limits['button'] => {
    if (!isAtTwo) return { text, isUrgent, press: application === KYCApplicationStatus.SUBMITTED ? undefined : verify };
    if (isAmerican || !canTradeStocks || !needsStockVerification || isStockVerified) return undefined;
    if (stockStatus === DagStatus.PENDING) return { text: 'verifying...', isUrgent };
    const isAccepted = stockStatus === DagStatus.ACCEPTED;
    return { text, isUrgent, press: isAccepted ? 'EquitiesQuestionnaireStack' : 'EuropeanStockFlowStack' };
  };
  return {
    trading: { isLocked: isAtZero, press: isAtZero && isUntouched ? verify : undefined },
    isLimited: !isAtTwo,
    higherLimits: hasHigherLimits
      ? { isLocked: !isAtTwo, press: isBelowTwo && isUntouched ? verify : undefined }
      : undefined,
    resubmit:
      hasHigherLimits && isBelowTwo && !isUntouched && isDocMissing
        ? application === KYCApplicationStatus.REJECTED
          ? rejected
          : 'MissingDocsStack'
        : undefined,
    stocks:
      !isAmerican && canTradeStocks
        ? {
            isLocked: !(isAtTwo && (!needsStockVerification || isStockVerified)),
            press: isStockOpen ? (needsStockVerification ? 'stockVerification' : verify) : undefined,
          }
        : undefined,
    button: button(),
  };
}
export type { Limits, Step };
