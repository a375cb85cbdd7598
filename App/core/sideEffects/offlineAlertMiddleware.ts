import { showAlert } from '../../device/alert';
import { isOnline } from '../../device/network';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { isRequestAction } from '../requests/executor.ts';
import { type AppMiddleware, RSAA } from '../requests/types.ts';

let isShowing = false;
/** The last question whether there is a network. A phone may take longer to answer it than to fail a request. */
let question: Promise<boolean> | undefined;

/** True when the phone is sure to have no network, and the user has been told. */
export function warnWhenOffline(): Promise<boolean> {
  const asked = askNetwork().finally(() => {
    if (question === asked) question = undefined;
  });
  question = asked;
  return asked;
}

/** Of a request that found no network. While the alert is up, it says already why nothing came. */
export function tellUnlessOffline(tell: () => void) {
  if (question) void question.then(() => isShowing || tell());
  else if (!isShowing) tell();
}

async function askNetwork(): Promise<boolean> {
  // A phone that cannot tell says nothing.
  if (await isOnline().catch(() => true)) return false;
  if (isShowing) return true;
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
  return true;
}

/** One alert, however many requests leave while it shows. They go on and fail by themselves. */
export const offlineAlertMiddleware: AppMiddleware = () => (next) => (action) => {
  if (isRequestAction(action) && !action[RSAA].isQuiet?.()) void warnWhenOffline();
  return next(action);
};
