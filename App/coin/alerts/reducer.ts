import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { concatUniq, keyBy } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { types as portfolios } from '../../track/portfolios/types.ts';
import { extractAlertIdsByCoinPair, isOfCoin } from './rules.ts';
import { type Alert, type AlertsData, alertsDataInitialState, types } from './types.ts';

export interface State {
  byPortfolioId: Record<string, AlertsData>;
}

export const initialState: State = { byPortfolioId: {} };

const change = (state: State, portfolioId: string, changeData: (data: AlertsData) => Partial<AlertsData>): State => {
  const data = { ...alertsDataInitialState, ...state.byPortfolioId[portfolioId] };
  return { byPortfolioId: { ...state.byPortfolioId, [portfolioId]: { ...data, ...changeData(data) } } };
};

/** Without those whose coin the server has struck off its list. */
const whole = (alerts: Alert[] | undefined) => (alerts ?? []).filter((alert) => alert?.id && alert.coin && alert.base);

const mapLists = (lists: Record<string, string[]>, map: (ids: string[], key: string) => string[]) =>
  Object.fromEntries(Object.entries(lists).map(([key, ids]) => [key, map(ids, key)]));

/** An alert whose base was changed leaves the list of its former pair. */
function mergeAlerts(data: AlertsData, alerts: Alert[]): Partial<AlertsData> {
  const news = extractAlertIdsByCoinPair(alerts);
  const arrived = new Set(alerts.map(({ id }) => id));
  const held = mapLists(data.alertIdsByCoinPair, (ids, key) =>
    ids.filter((id) => !arrived.has(id) || news[key]?.includes(id)),
  );
  return {
    alertIds: concatUniq(data.alertIds, [...arrived]),
    alertsMap: { ...data.alertsMap, ...keyBy(alerts, 'id') },
    alertIdsByCoinPair: { ...held, ...mapLists(news, (ids, key) => concatUniq(held[key], ids)) },
  };
}

const replaceAlert = (state: State, { payload }: Action): State =>
  change(state, payload.portfolioId, ({ alertsMap }) => ({
    alertsMap: { ...alertsMap, [payload.alert.id]: payload.alert },
  }));

const emptyPortfolio = (state: State, { payload }: Action): State =>
  change(state, payload.portfolio.id, () => alertsDataInitialState);

export const reducer = createReducer<State>(initialState, {
  [auth.CLEAR_USER_DATA]: () => initialState,
  [settings.REFRESH_DEVICE]: () => initialState,

  [portfolios.GET_PORTFOLIOS_SUCCESS]: (state, { payload }) => ({
    byPortfolioId: Object.fromEntries(
      ((payload.results ?? []) as { id: string }[]).map(({ id }) => [
        id,
        state.byPortfolioId[id] ?? alertsDataInitialState,
      ]),
    ),
  }),
  [portfolios.GET_PORTFOLIO_SUCCESS]: (state, { payload }) => change(state, payload.portfolio.id, () => ({})),
  [portfolios.CREATE_PORTFOLIO_SUCCESS]: emptyPortfolio,
  [portfolios.DUPLICATE_PORTFOLIO_SUCCESS]: emptyPortfolio,

  [types.GET_PORTFOLIO_ALERTS_SUCCESS]: (state, { payload }) =>
    change(state, payload.portfolioId, () => {
      const alerts = whole(payload.results);
      return {
        alertIds: alerts.map(({ id }) => id),
        alertsMap: keyBy(alerts, 'id'),
        alertIdsByCoinPair: extractAlertIdsByCoinPair(alerts),
        cursor: payload.cursor ?? {},
        isKnown: !payload.cursor?.hasMore,
      };
    }),
  [types.GET_ALERTS_BY_COIN_SUCCESS]: (state, { payload }) =>
    change(state, payload.portfolioId, (data) => mergeAlerts(data, whole(payload.results))),
  [types.CREATE_SUCCESS]: (state, { payload }) =>
    change(state, payload.portfolioId, (data) => mergeAlerts(data, [payload.alert])),
  [types.UPDATE_SUCCESS]: replaceAlert,
  [types.PAUSE_ALERT_SUCCESS]: replaceAlert,
  [types.RESET_SUCCESS]: replaceAlert,

  [types.DELETE_SUCCESS]: (state, { payload }) =>
    change(state, payload.portfolioId, ({ alertIds, alertsMap, alertIdsByCoinPair }) => {
      const { [payload.alertId]: _, ...left } = alertsMap;
      const isOther = (id: string) => id !== payload.alertId;
      return {
        alertIds: alertIds.filter(isOther),
        alertsMap: left,
        alertIdsByCoinPair: mapLists(alertIdsByCoinPair, (ids) => ids.filter(isOther)),
      };
    }),

  [types.CLEAR_ALERTS_BY_COIN]: (state, { payload }) =>
    change(state, payload.portfolioId, ({ alertIds, alertsMap, alertIdsByCoinPair }) => {
      const left = alertIds.flatMap((id) => {
        const alert = alertsMap[id];
        return alert && alert.coin.id !== payload.coinId ? [alert] : [];
      });
      return {
        alertIds: left.map(({ id }) => id),
        alertsMap: keyBy(left, 'id'),
        alertIdsByCoinPair: Object.fromEntries(
          Object.entries(alertIdsByCoinPair).filter(([key]) => !isOfCoin(key, payload.coinId)),
        ),
        cursor: {},
      };
    }),
});
