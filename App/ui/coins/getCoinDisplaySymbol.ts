interface Named {
  symbol?: string;
  displaySymbol?: string;
}

/** Empty for no coin. */
export const getCoinDisplaySymbol = (coin?: Named | null) => coin?.displaySymbol || coin?.symbol || '';
