import type { Thunk } from '../../core/requests/types.ts';
import { mainNav, mainNavRef } from '../../shell/open/mainNav.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';
import { selectArePortfoliosKnown, selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';

let isAsking = false;

/** Coins and transactions belong to a portfolio. Who has none yet is led to make one, once that is known. */
export const inPortfolio =
  (action: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const hasOne = () => selectSelectedPortfolioId(getState()) !== '';
    if (!hasOne() && !selectArePortfoliosKnown(getState())) {
      if (isAsking) return;
      isAsking = true;
      const page = mainNavRef.getCurrentRoute()?.key;
      const { error } = await dispatch(getPortfolios());
      isAsking = false;
      if (error || mainNavRef.getCurrentRoute()?.key !== page) return;
    }
    if (hasOne()) action();
    else mainNav.push('Modal_PortfolioSettingsStack', { isEdit: false });
  };
