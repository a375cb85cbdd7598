import type { WalletBalance } from './records.ts';

/** Stands in lists for a currency that the user does not hold, but could deposit. */
export const zeroBalanceOf = (coin: string): WalletBalance => ({
  coin,
  total: 0,
  free: 0,
  spotBorrow: 0,
  availableWithoutBorrow: 0,
  usdValue: 0,
});
