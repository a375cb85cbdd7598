/** In Ghana cedis. */
export const dailyLimit = 5000;
/** Told, and not added to what is sent. */
export const feeRate = 0.015;

/** What a number of cedis may be typed with. */
export const isAmountText = (text: string) => /^[\d.,]*$/.test(text);

/** The key of what is wrong with an amount. */
export function findAmountError(amount: number): string | undefined {
  if (!(amount > 0)) return 'pleaseEnterAValidAmount';
  return amount > dailyLimit ? 'amountExceedsDailyDepositLimit' : undefined;
}
