/** Larger amounts go by open banking. */
const PAYSAFE_RT_DEPOSIT_LIMIT = 15_000;
export const FEES_RT_PAYSAFE = 0.18;
const SEPA_LIMIT = 500_000;

export const fiat = 'EUR';

/** What an amount may be typed with. */
export const isAmountText = (text: string) => /^[a-zA-Z0-9#., -]{0,50}$/.test(text);

export const isOverRealTimeLimit = (amount: number) => amount > PAYSAFE_RT_DEPOSIT_LIMIT;

/** The key of what keeps a SEPA deposit from going on. */
export function findSepaError(amount: number, hasAgreed: boolean): string | undefined {
  if (!(amount > 0)) return 'pleaseEnterAValidAmount';
  if (amount > SEPA_LIMIT) return 'amountExceedsYourDepositLimits';
  return hasAgreed ? undefined : 'ensureAllFieldsAreCorrect';
}

/** What arrives of an amount. */
export const netOf = (amount: number) => (amount ? amount - FEES_RT_PAYSAFE : 0);
