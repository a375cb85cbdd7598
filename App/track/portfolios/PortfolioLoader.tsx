import { usePortfolioIdChange } from './hooks.ts';
import { useLoadPortfolios } from './useLoadPortfolios.ts';

/** Draws nothing. Coins, alerts and settings need the portfolios as well, whether or not the user has looked at them. */
export function PortfolioLoader() {
  useLoadPortfolios();
  usePortfolioIdChange();
  return null;
}
