import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { isActiveAlert, isOfCoin } from './rules.ts';
import { type Alert, type AlertConditionType, type AlertsData, alertsDataInitialState, alertTypeMap } from './types.ts';

interface OfPortfolio {
  /** The selected portfolio when absent. */
  portfolioId?: string;
}
interface ByPair {
  coinId: string;
  /** Absent: every base. */
  baseCoinId?: string | null;
}

const noIds: string[] = [];

export const selectByPortfolioId = (state: RootState) => state.alerts.byPortfolioId;

export const selectAlertsDataByPortfolioIdThunk = createSelector(
  [selectByPortfolioId, selectSelectedPortfolioId],
  (byPortfolioId, selectedId) =>
    ({ portfolioId = selectedId }: OfPortfolio): AlertsData =>
      byPortfolioId[portfolioId] ?? alertsDataInitialState,
);
/** Whether it can be told that there are none. */
export const selectAreAlertsKnownThunk = createSelector(
  [selectAlertsDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).isKnown === true,
);
export const selectAlertIdsThunk = createSelector(
  [selectAlertsDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).alertIds,
);
export const selectAlertsMapThunk = createSelector(
  [selectAlertsDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).alertsMap,
);
export const selectCursorThunk = createSelector(
  [selectAlertsDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).cursor,
);
export const selectAlertByIdThunk = createSelector(
  [selectAlertsMapThunk],
  (getAlerts) =>
    ({ alertId, portfolioId }: OfPortfolio & { alertId: string }): Alert | undefined =>
      getAlerts(portfolioId)[alertId],
);

export const selectAlertIdsByCoinAndBaseThunk = createSelector(
  [selectAlertsDataByPortfolioIdThunk],
  (getData) =>
    ({ coinId, baseCoinId, portfolioId }: OfPortfolio & ByPair): string[] => {
      const idsByPair = getData({ portfolioId }).alertIdsByCoinPair;
      if (baseCoinId) return idsByPair[getCoinPairId({ coinId, baseCoinId })] ?? noIds;
      return Object.entries(idsByPair).flatMap(([key, ids]) => (isOfCoin(key, coinId) ? ids : []));
    },
);
export const selectAlertsByCoinAndBaseThunk = createSelector(
  [selectAlertIdsByCoinAndBaseThunk, selectAlertsMapThunk],
  (getIds, getAlerts) =>
    (query: OfPortfolio & ByPair): Alert[] => {
      const alerts = getAlerts(query.portfolioId);
      return getIds(query).flatMap((id) => alerts[id] ?? []);
    },
);
export const selectHasActiveAlertByCoinAndBaseThunk = createSelector(
  [selectAlertsByCoinAndBaseThunk],
  (getAlerts) => (query: OfPortfolio & ByPair) => getAlerts(query).some((alert) => isActiveAlert({ alert })),
);

const selectAlertsOfTypes = (...types: AlertConditionType[]) =>
  createSelector(
    [selectAlertsByCoinAndBaseThunk],
    (getAlerts) =>
      ({ coinId, baseCoinId }: ByPair) =>
        getAlerts({ coinId, baseCoinId }).filter(({ triggerCondition }) => types.includes(triggerCondition.type)),
  );

/** The alerts that fire when the price moves by a percentage. */
export const selectPercentageAlertsByCoinAndBaseThunk = selectAlertsOfTypes(alertTypeMap.PERCENT_PRICE_CHANGE);
/** The alerts that fire at a target price. */
export const selectCustomAlertsByCoinAndBaseThunk = selectAlertsOfTypes(
  alertTypeMap.TARGET_GREATER_THAN,
  alertTypeMap.TARGET_LESS_THAN,
);
