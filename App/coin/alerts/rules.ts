import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import type { Alert } from './types.ts';

/** Alerts of one coin and base share a key, whatever their exchange. */
const getPairKey = ({ coin, base }: Alert) => getCoinPairId({ coinId: coin.id, baseCoinId: base.id });

/** Coin ids are compared whole: the alerts of coin "10" are not those of coin "1". */
export const isOfCoin = (pairKey: string, coinId: string) => pairKey.split('-')[0] === coinId;

/** A fired alert that fires only once waits to be re-armed. */
export const isActiveAlert = ({ alert }: { alert: Pick<Alert, 'paused' | 'persistent' | 'triggered'> }) =>
  !alert.paused && (alert.persistent || !alert.triggered);

export function extractAlertIdsByCoinPair(alerts: Alert[]): Record<string, string[]> {
  const idsByPair: Record<string, string[]> = {};
  for (const alert of alerts) {
    const key = getPairKey(alert);
    const ids = idsByPair[key];
    if (!ids) idsByPair[key] = [alert.id];
    else if (!ids.includes(alert.id)) ids.push(alert.id);
  }
  return idsByPair;
}
