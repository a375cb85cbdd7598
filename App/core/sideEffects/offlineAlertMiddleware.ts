import { showAlert } from '../../device/alert';
import { isOnline } from '../../device/network';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { isRequestAction } from '../requests/executor.ts';
import type { AppMiddleware } from '../requests/types.ts';

let isShowing = false;

async function warnWhenOffline() {
  if ((await isOnline()) || isShowing) return;
  isShowing = true;
  const close = () => {
    isShowing = false;
  };
  const t = LocaleManager.singleton.tLegacy;
  showAlert(
    t('online_status_no_internet_title'),
    t('online_status_no_internet_description'),
    [{ text: t('buttons_ok'), onPress: close }],
    close,
  );
}

/** One alert, however many requests leave while it shows. They go on and fail by themselves. */
export const offlineAlertMiddleware: AppMiddleware = () => (next) => (action) => {
  // A phone that cannot tell says nothing.
  if (isRequestAction(action)) warnWhenOffline().catch(() => undefined);
  return next(action);
};
