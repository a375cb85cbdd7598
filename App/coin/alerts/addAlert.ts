import { type Attempts, addOnce } from '../../core/requests/addOnce.ts';
import { quietly } from '../../core/requests/exchange.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { type AlertFields, createAlert, getAlertsByCoin, updateAlert } from './actions.ts';
import { selectAlertIdsThunk } from './selectors.ts';
import type { Alert } from './types.ts';

export type NewAlert = AlertFields & { coinId: string };

const isMadeOf = ({ base, exchange, persistent, triggerCondition }: Alert, fields: NewAlert) => {
  const { changeDurationInSeconds, changePercentage, thresholdPrice } = triggerCondition;
  return (
    base.id === fields.baseCoinId &&
    (exchange?.id ?? '') === (fields.exchangeId ?? '') &&
    persistent === (fields.frequency === 'PERSISTENT') &&
    (fields.type === 'PRICE_CHANGE'
      ? changePercentage === fields.target && changeDurationInSeconds === fields.changeDuration
      : thresholdPrice === fields.target)
  );
};

/** Makes one alert, whatever answers get lost. Gives whether it is there. */
export const addAlert =
  (attempts: Attempts<NewAlert>, portfolioId: string, fields: NewAlert): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { isAdded } = await addOnce(attempts, {
      fields,
      knownIds: selectAlertIdsThunk(getState())(portfolioId),
      send: () => dispatch(createAlert({ ...fields, portfolioId })),
      read: async (isQuiet) => {
        const request = getAlertsByCoin({ coinId: fields.coinId, portfolioId });
        const { error, payload } = await dispatch(isQuiet ? quietly(request) : request);
        return error ? undefined : payload.results;
      },
      isMadeOf,
      change: (alertId) => dispatch(updateAlert({ ...fields, alertId, portfolioId })),
    });
    return isAdded;
  };
