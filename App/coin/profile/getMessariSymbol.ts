import type { Coin } from '../../markets/coins/types.ts';

/** The name under which the research vendor knows a coin. */
export const getMessariSymbol = (coin?: Coin | null) =>
  coin?.messariSymbol || coin?.displaySymbol || coin?.symbol || '';
