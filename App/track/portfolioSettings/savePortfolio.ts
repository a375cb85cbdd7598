import type { FailureAction, Thunk } from '../../core/requests/types.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { removePortfolioFromConnection, resyncConnection } from '../connections/actions.ts';
import { selectAllExchangeIntegrations } from '../connections/selectors.ts';
import type { ExchangeConnection } from '../connections/types.ts';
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

/** A connection that was to be linked to the portfolio, and why it is not. */
export interface FailedLink {
  connection: ExchangeConnection;
  failure: FailureAction;
}

/**
 * What becomes of one connection says nothing about the others. Only one that a new one is to replace stays until that
 * works in its place: otherwise nothing would bring the exchange's transactions any more.
 */
const updateConnections =
  (portfolioId: string, enabledConnections: EnabledConnections): Thunk<Promise<FailedLink[]>> =>
  async (dispatch, getState) => {
    // Some may have been removed while the settings were open.
    const touched = selectAllExchangeIntegrations(getState()).filter(({ id }) => id in enabledConnections);
    const enabled = touched.filter(({ id }) => enabledConnections[id]);
    const outcomes = await Promise.all(
      enabled.map((connection) => dispatch(resyncConnection(connection, portfolioId))),
    );
    const failed = enabled.flatMap((connection, index): FailedLink[] => {
      const outcome = outcomes[index];
      return outcome?.error && !connection.portfolioIds.includes(portfolioId) ? [{ connection, failure: outcome }] : [];
    });
    for (const { id, exchangeId } of touched) {
      const isReplaced = failed.some(({ connection }) => connection.exchangeId === exchangeId);
      if (!enabledConnections[id] && !isReplaced)
        dispatch(removePortfolioFromConnection({ connectionId: id, portfolioId }));
    }
    return failed;
  };

/** Resolves to whether the server took it, and to the connections that could not be linked. */
export const savePortfolio =
  ({
    enabledConnections,
    ...changes
  }: PortfolioDraft): Thunk<Promise<{ isSaved: boolean; failedLinks: FailedLink[] }>> =>
  async (dispatch, getState) => {
    const { portfolioId, defaultFiatCoinId: baseCoinId } = changes;
    const coinId = selectPortfolioDefaultFiatCoinThunk(getState())(portfolioId)?.id;
    const failedLinks = await dispatch(updateConnections(portfolioId, enabledConnections));
    const { error } = await dispatch(patchPortfolio(changes));
    if (error) return { isSaved: false, failedLinks };
    // The screens behind turn what they know in the old currency into the new one.
    if (coinId && baseCoinId && coinId !== baseCoinId)
      void dispatch(getCoinPriceMatrix({ pairIds: [getCoinPairId({ coinId, baseCoinId })] }));
    return { isSaved: true, failedLinks };
  };
