import { useRef, useState } from 'react';
import type { Attempts } from '../../core/requests/addOnce.ts';
import type { FailureAction, ResultAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import {
  type AlertFields,
  deleteAlert,
  getPortfolioAlerts,
  pauseAlert,
  resetAlert,
  updateAlert,
} from '../alerts/actions.ts';
import { addAlert, type NewAlert } from '../alerts/addAlert.ts';
import type { AlertFormParams } from './types.ts';

/** Deleted already, by a try whose answer was lost or on another phone: there is nothing left to change. */
const isGone = ({ payload }: FailureAction) => payload.name === 'ApiError' && payload.status === 404;

/**
 * Makes, changes and deletes the form's alert in the selected portfolio. Whatever fails leaves the form as it is; the
 * banner comes from the store. One request at a time: a press meanwhile does nothing.
 */
export function useAlertRequests({ alertId = '', coinId, persistent }: AlertFormParams, leave: () => void) {
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const [isSaving, setIsSaving] = useState(false);
  const attempts = useRef<Attempts<NewAlert>>({});
  /** A request gives whether there is nothing left to do. */
  const run = useAsyncCallbackWithLock(async (request: (portfolioId: string) => Promise<boolean>) => {
    setIsSaving(true);
    const isDone = await request(selectSelectedPortfolioId(getState()));
    if (isDone) leave();
    else setIsSaving(false);
    return isDone;
  });
  const check = (result: ResultAction, portfolioId: string) => {
    if (!result.error) return true;
    // What failed may have been done all the same.
    void dispatch(getPortfolioAlerts({ portfolioId }));
    return isGone(result);
  };

  return {
    isSaving,
    save: useDebouncedCallback(async (getFields: () => Promise<AlertFields>) => {
      const isSaved = await run(async (portfolioId) =>
        dispatch(addAlert(attempts.current, portfolioId, { ...(await getFields()), coinId })),
      );
      if (isSaved) showVLBanner({ message: tLegacy('alert_added') });
    }),
    /** A changed alert is on, whether it was paused or had fired. */
    update: useDebouncedCallback((getFields: () => Promise<AlertFields>) =>
      run(async (portfolioId) => {
        const one = { alertId, portfolioId };
        const result = await dispatch(updateAlert({ ...(await getFields()), ...one }));
        if (result.error) return check(result, portfolioId);
        if (!persistent) await dispatch(resetAlert(one));
        await dispatch(pauseAlert({ ...one, status: false }));
        return true;
      }),
    ),
    remove: useDebouncedCallback(() =>
      run(async (portfolioId) => check(await dispatch(deleteAlert({ alertId, portfolioId })), portfolioId)),
    ),
  };
}
