import type { Thunk } from '../../core/requests/types.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';

/** Coins and transactions belong to a portfolio. Who has none yet is led to make one. */
export const inPortfolio =
  (action: () => void): Thunk =>
  (_, getState) => {
    if (selectSelectedPortfolioId(getState())) action();
    else mainNav.push('Modal_PortfolioSettingsStack', { isEdit: false });
  };
