import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import type { FailureAction, Thunk } from '../../core/requests/types.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { removePortfolioFromConnection, syncExchangeTransactions } from '../connections/actions.ts';
import { selectIntegrationByIdThunk, selectTradeableConnectionExchangeIds } from '../connections/selectors.ts';
import type { SyncParams } from '../connections/types.ts';
import type { PortfolioLink } from './types.ts';

interface Submission {
  connection: Omit<SyncParams, 'portfolioId'>;
  /** All portfolios that the connection is to sync into. */
  portfolioIds: string[];
  /** Other connections that this one takes the place of, each in one portfolio. */
  replaced: PortfolioLink[];
}

/**
 * Syncs into every chosen portfolio and gives the first failure, if any. Portfolios that are no longer chosen leave the
 * connection whatever the server says; another connection makes room only once this one works in its place.
 */
export const submitConnection =
  ({ connection, portfolioIds, replaced }: Submission): Thunk<Promise<FailureAction | undefined>> =>
  async (dispatch, getState) => {
    const { connectionId } = connection;
    for (const portfolioId of selectIntegrationByIdThunk(getState())({ connectionId })?.portfolioIds ?? []) {
      if (!portfolioIds.includes(portfolioId)) dispatch(removePortfolioFromConnection({ connectionId, portfolioId }));
    }
    const outcomes = await Promise.all(
      portfolioIds.map((portfolioId) => dispatch(syncExchangeTransactions({ ...connection, portfolioId }))),
    );
    const synced = portfolioIds.filter((_, index) => !outcomes[index]?.error);
    for (const link of replaced) {
      if (link.connectionId !== connectionId && synced.includes(link.portfolioId)) {
        dispatch(removePortfolioFromConnection(link));
      }
    }
    return outcomes.find((outcome): outcome is FailureAction => Boolean(outcome.error));
  };

/** Tells the analytics which exchanges the user can trade on through a connection. */
export const trackTradingEnabledExchanges = (): Thunk => (_dispatch, getState) => {
  const getExchange = selectThunkGetExchangeById(getState());
  const names = selectTradeableConnectionExchangeIds(getState()).map((id) => getExchange(id)?.name);
  AnalyticsLegacy.setUserProperties({ 'Trading Enabled': [...new Set(names.filter(Boolean))] });
};
