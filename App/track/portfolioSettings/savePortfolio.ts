import type { Thunk } from '../../core/requests/types.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { removePortfolioFromConnection, resyncConnection } from '../connections/actions.ts';
import { selectIntegrationByIdThunk } from '../connections/selectors.ts';
import { patchPortfolio } from '../portfolios/actions.ts';
import { selectPortfolioDefaultFiatCoinThunk } from '../portfolios/selectors.ts';
import type { EnabledConnections } from './enabledConnections.ts';

export interface PortfolioDraft {
  portfolioId: string;
  name: string;
  defaultFiatCoinId?: string;
  colorArray: string[];
  hideSmallBalances: boolean;
  hideZeroBalances: boolean;
  enabledConnections: EnabledConnections;
}

/** What becomes of one connection says nothing about the others, nor about the portfolio itself. */
const updateConnections =
  (portfolioId: string, enabledConnections: EnabledConnections): Thunk<Promise<unknown>> =>
  (dispatch, getState) =>
    Promise.all(
      Object.entries(enabledConnections).map(([connectionId, isEnabled]) => {
        if (!isEnabled) return dispatch(removePortfolioFromConnection({ connectionId, portfolioId }));
        // It may have been removed while the settings were open.
        const connection = selectIntegrationByIdThunk(getState())({ connectionId });
        return connection && dispatch(resyncConnection(connection, portfolioId));
      }),
    );

/** Resolves to whether the server took it. */
export const savePortfolio =
  ({ enabledConnections, ...changes }: PortfolioDraft): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { portfolioId, defaultFiatCoinId: baseCoinId } = changes;
    const coinId = selectPortfolioDefaultFiatCoinThunk(getState())(portfolioId)?.id;
    await dispatch(updateConnections(portfolioId, enabledConnections));
    const { error } = await dispatch(patchPortfolio(changes));
    if (error) return false;
    // The screens behind turn what they know in the old currency into the new one.
    if (coinId && baseCoinId && coinId !== baseCoinId)
      void dispatch(getCoinPriceMatrix({ pairIds: [getCoinPairId({ coinId, baseCoinId })] }));
    return true;
  };
