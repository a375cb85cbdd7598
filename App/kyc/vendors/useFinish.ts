import { useEffect, useRef, useState } from 'react';
import { TovraAnalytics } from '../../core/analytics/AnalyticsLegacy.ts';
import { TovraEvent } from '../../core/analytics/events.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';

/** Sends the rest of the application and goes on. True once the exchange has accepted it. */
export type Finish = () => Promise<boolean | undefined>;

/**
 * What follows the vendor's yes, which comes along several ways and more than once. When the exchange does not accept the
 * rest, or the user comes back from a page in between, only `finish` runs again: the vendor is done.
 */
export function useFinish(vendor: 'jumio' | 'stripe', action: Finish) {
  const [step, setStep] = useState<'check' | 'finish' | 'accepted'>('check');
  const latest = useRef(action);
  const wasTold = useRef(false);
  useEffect(() => {
    latest.current = action;
  });
  const finish = useAsyncCallbackWithLock(async () => {
    if (await latest.current()) setStep('accepted');
  });
  return {
    step,
    finish,
    onVerified() {
      if (wasTold.current) return;
      wasTold.current = true;
      TovraAnalytics.trackEvent(TovraEvent.IDENTITY_VERIFICATION_SUBMITTED, { vendor });
      setStep('finish');
      void finish();
    },
  };
}
