import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType } from '../../core/requests/success.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { type CoinPair, getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';
import { type Alert, types } from './types.ts';

interface OfPortfolio {
  portfolioId: string;
}
interface OneAlert extends OfPortfolio {
  alertId: string;
}
interface AlertsAnswer extends OfPortfolio {
  results: Alert[];
  cursor?: Record<string, unknown>;
}
interface AlertAnswer extends OfPortfolio {
  alert: Alert;
}

export const getAlertsByCoin = ({ coinId, portfolioId }: OfPortfolio & { coinId: string }) =>
  createPlatformRSAA<AlertsAnswer>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts`,
    query: { coinId },
    types: [
      types.GET_ALERTS_BY_COIN_REQUEST,
      mergeRSAASuccessType(types.GET_ALERTS_BY_COIN_SUCCESS, { portfolioId }),
      types.GET_ALERTS_BY_COIN_FAILURE,
    ],
  });

export const getPortfolioAlerts = ({ portfolioId }: OfPortfolio) =>
  createPlatformRSAA<AlertsAnswer>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts`,
    query: { limit: 100 },
    types: [
      types.GET_PORTFOLIO_ALERTS_REQUEST,
      mergeRSAASuccessType(types.GET_PORTFOLIO_ALERTS_SUCCESS, { portfolioId }),
      types.GET_PORTFOLIO_ALERTS_FAILURE,
    ],
  });

export interface AlertFields {
  baseCoinId?: string;
  /** In seconds: the time window of a price-change alert. */
  changeDuration?: number;
  /** Empty for the global average. */
  exchangeId?: string | null;
  frequency: 'ONE_TIME' | 'PERSISTENT';
  /** A price, or a percentage for a price-change alert. */
  target: number;
  type: 'GREATER_THAN_THRESHOLD' | 'LESS_THAN_THRESHOLD' | 'PRICE_CHANGE';
}

export const createAlert = ({
  baseCoinId,
  changeDuration,
  coinId,
  exchangeId,
  frequency,
  portfolioId,
  target,
  type,
}: AlertFields & OfPortfolio & { coinId: string }) =>
  createPlatformRSAA<AlertAnswer>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts`,
    method: 'POST',
    query: { baseCoinId, changeDuration, coinId, exchangeId, frequency, target, type },
    types: [
      types.CREATE_REQUEST,
      mergeRSAASuccessType(types.CREATE_SUCCESS, { portfolioId }),
      { type: types.CREATE_FAILURE, meta: decisive },
    ],
  });

/** An alert keeps its coin. */
export const updateAlert = ({
  alertId,
  baseCoinId,
  changeDuration,
  exchangeId,
  frequency,
  portfolioId,
  target,
  type,
}: AlertFields & OneAlert) =>
  createPlatformRSAA<AlertAnswer>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts/${alertId}`,
    method: 'PUT',
    query: { baseCoinId, changeDuration, exchangeId, frequency, target, type },
    types: [types.UPDATE_REQUEST, mergeRSAASuccessType(types.UPDATE_SUCCESS, { portfolioId }), types.UPDATE_FAILURE],
  });

export const deleteAlert = ({ alertId, portfolioId }: OneAlert) =>
  createPlatformRSAA<OneAlert>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts/${alertId}`,
    method: 'DELETE',
    types: [
      types.DELETE_REQUEST,
      mergeRSAASuccessType(types.DELETE_SUCCESS, { alertId, portfolioId }),
      types.DELETE_FAILURE,
    ],
  });

/** `status` true pauses the alert, false resumes it. */
export const pauseAlert = ({ alertId, portfolioId, status }: OneAlert & { status: boolean }) =>
  createPlatformRSAA<AlertAnswer>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts/${alertId}/pause`,
    method: 'PUT',
    query: { status },
    types: [
      types.PAUSE_ALERT_REQUEST,
      mergeRSAASuccessType(types.PAUSE_ALERT_SUCCESS, { portfolioId }),
      types.PAUSE_ALERT_FAILURE,
    ],
  });

/** Makes a one-time alert that has fired ready to fire again. */
export const resetAlert = ({ alertId, portfolioId }: OneAlert) =>
  createPlatformRSAA<AlertAnswer>({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/alerts/${alertId}/reset`,
    method: 'PUT',
    types: [types.RESET_REQUEST, mergeRSAASuccessType(types.RESET_SUCCESS, { portfolioId }), types.RESET_FAILURE],
  });

/** Sends nothing: the server drops alerts with their watch. */
export const clearAlertsByCoin = ({ coinId, portfolioId }: OfPortfolio & { coinId: string }) => ({
  type: types.CLEAR_ALERTS_BY_COIN,
  payload: { coinId, portfolioId },
});

/** Decides whether an alert waits for a rise or for a fall. When it cannot be asked for, the one that is held serves. */
export const getCurrentPrice =
  (pair: CoinPair): Thunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(getCoinPriceMatrix({ pairIds: [getCoinPairId(pair)] }));
    return selectPriceThunk(getState())(pair);
  };
