import { cancelReminder, scheduleReminder } from '../../device/notifications';
import { selectIntegrationByExchangeIdThunk } from '../../markets/exchanges/selectors.ts';
import { selectConnections } from '../../track/connections/selectors.ts';
import { types } from '../../track/connections/types.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { crashReporter } from '../../vendors/firebase.ts';
import type { AppMiddleware } from '../requests/types.ts';

const DAY = 86_400_000;

/** A day before the exchange would no longer hand out everything since the last sync. */
const reminderDelay = (daysBack: number) => (daysBack > 1 ? daysBack - 1 : daysBack * 0.25) * DAY;

/** Takes the place of the connection's earlier reminder. */
const remind = (id: string, delay: number) =>
  scheduleReminder({
    id,
    userInfo: { id },
    message: LocaleManager.singleton.tLegacy('keep_in_sync'),
    date: new Date(Date.now() + delay),
  });

/** Reminds the user to open the app before an exchange connection misses transactions. No connection, no reminder. */
export const keepInSyncReminderMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = selectConnections(getState());
    const result = next(action);
    const connections = selectConnections(getState());
    if (connections !== before)
      for (const id of Object.keys(before)) if (!connections[id]) cancelReminder(id).catch(crashReporter.recordError);

    if (action.type === types.SYNC_TRANSACTIONS_SUCCESS) {
      const { connectionId, exchangeId } = action.payload.requestParams;
      const integration = selectIntegrationByExchangeIdThunk(getState())(exchangeId);
      const daysBack = integration?.exchangeIntegration.transactionPastDaysMax;
      if (connections[connectionId] && daysBack !== undefined && daysBack !== -1)
        remind(connectionId, reminderDelay(daysBack)).catch(crashReporter.recordError);
    }
    return result;
  };
