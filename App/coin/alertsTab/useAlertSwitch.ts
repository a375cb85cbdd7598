import { useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getPortfolioAlerts, pauseAlert, resetAlert } from '../alerts/actions.ts';
import { isActiveAlert } from '../alerts/rules.ts';
import type { Alert } from '../alerts/types.ts';

/** Turns an alert on and off. It shows the outcome at once, and the truth when the server has answered. */
export function useAlertSwitch(alert: Alert) {
  const dispatch = useAppDispatch();
  const [wanted, setWanted] = useState<boolean>();
  const isOn = wanted ?? isActiveAlert({ alert });
  const toggle = useAsyncCallbackWithLock(async () => {
    const one = { alertId: alert.id, portfolioId: alert.portfolioId };
    setWanted(!isOn);
    // One that fires only once may have fired: it is made ready to fire again.
    if (!isOn && !alert.persistent) await dispatch(resetAlert(one));
    const { error } = await dispatch(pauseAlert({ ...one, status: isOn }));
    // It may have been switched, or deleted, all the same.
    if (error) await dispatch(getPortfolioAlerts(one));
    setWanted(undefined);
  });
  return [isOn, toggle] as const;
}
