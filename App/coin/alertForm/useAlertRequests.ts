import { useState } from 'react';
import type { ResultAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { type AlertFields, createAlert, deleteAlert, pauseAlert, resetAlert, updateAlert } from '../alerts/actions.ts';
import type { AlertFormParams } from './types.ts';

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
    const { error } = await request(selectSelectedPortfolioId(getState()));
    if (error) setIsSaving(false);
    else leave();
    return !error;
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
