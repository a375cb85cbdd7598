import { useState } from 'react';
import type { FailureAction, ResultAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import {
  type AlertFields,
  createAlert,
  deleteAlert,
  getPortfolioAlerts,
  pauseAlert,
  resetAlert,
  updateAlert,
} from '../alerts/actions.ts';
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
  const run = useAsyncCallbackWithLock(async (request: (portfolioId: string) => Promise<ResultAction>) => {
    setIsSaving(true);
    const portfolioId = selectSelectedPortfolioId(getState());
    const result = await request(portfolioId);
    // What failed may have been done all the same.
    if (result.error) void dispatch(getPortfolioAlerts({ portfolioId }));
    if (!result.error || (alertId && isGone(result))) leave();
    else setIsSaving(false);
    return !result.error;
  });

  return {
    isSaving,
    save: useDebouncedCallback(async (getFields: () => Promise<AlertFields>) => {
      const isSaved = await run(async (portfolioId) =>
        dispatch(createAlert({ ...(await getFields()), coinId, portfolioId })),
      );
      if (isSaved) showVLBanner({ message: tLegacy('alert_added') });
    }),
    /** A changed alert is on, whether it was paused or had fired. */
    update: useDebouncedCallback((getFields: () => Promise<AlertFields>) =>
      run(async (portfolioId) => {
        const one = { alertId, portfolioId };
        const result = await dispatch(updateAlert({ ...(await getFields()), ...one }));
        if (result.error) return result;
        if (!persistent) await dispatch(resetAlert(one));
        await dispatch(pauseAlert({ ...one, status: false }));
        return result;
      }),
    ),
    remove: useDebouncedCallback(() => run((portfolioId) => dispatch(deleteAlert({ alertId, portfolioId })))),
  };
}
