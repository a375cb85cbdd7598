import { attributionMiddleware } from '../analytics/attributionMiddleware.ts';
import { analyticsMiddleware } from '../analytics/mapper.ts';
import {
  customFetchMiddleware,
  deviceRegistrationMiddleware,
  refreshVellarinTokenHeaderMiddleware,
} from '../registration/middleware.ts';
import { signInMiddleware } from '../requests/beginSignIn.ts';
import { requestExecutor } from '../requests/executor.ts';
import { refreshTovraTokenMiddleware } from '../requests/tokenRefresh.ts';
import type { AppMiddleware } from '../requests/types.ts';
import { alphaDebugMiddleware } from '../sideEffects/alphaDebugMiddleware.ts';
import { forgetCookiesMiddleware } from '../sideEffects/forgetCookiesMiddleware.ts';
import { keepInSyncReminderMiddleware } from '../sideEffects/keepInSyncReminderMiddleware.ts';
import { logoutTempUserAfterConfirmingEmail } from '../sideEffects/logoutTempUserAfterConfirmingEmail.ts';
import { offlineAlertMiddleware } from '../sideEffects/offlineAlertMiddleware.ts';
import { requestSideEffectMiddleware } from '../sideEffects/requestSideEffectMiddleware.ts';
import { widgetSyncMiddleware } from '../widget/widgetSyncMiddleware.ts';
import { rehydrateMiddleware } from './rehydrateMiddleware.ts';
import { thunkMiddleware } from './thunkMiddleware.ts';

/** In this order. Those before the executor see a request itself, those after it what becomes of it. */
export const middleware: AppMiddleware[] = [
  rehydrateMiddleware,
  offlineAlertMiddleware,
  refreshTovraTokenMiddleware,
  thunkMiddleware,
  signInMiddleware,
  customFetchMiddleware,
  deviceRegistrationMiddleware,
  requestExecutor,
  refreshVellarinTokenHeaderMiddleware,
  analyticsMiddleware,
  attributionMiddleware,
  keepInSyncReminderMiddleware,
  requestSideEffectMiddleware,
  logoutTempUserAfterConfirmingEmail,
  widgetSyncMiddleware,
  forgetCookiesMiddleware,
  alphaDebugMiddleware,
];
