import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { TovraAnalytics } from '../../core/analytics/AnalyticsLegacy.ts';
import { TovraEvent } from '../../core/analytics/events.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { KycStackContext } from '../stack.ts';

/** Sends the rest of the application and goes on. True once the exchange has accepted it. */
export type Finish = () => Promise<boolean | undefined>;

/**
 * What follows the vendor's yes, which comes along several ways and more than once. When the exchange does not accept the
 * rest, or the user comes back from a page in between, only `finish` runs again: the vendor is done. So it is for whoever
 * went back to mend the rest: the page that opens anew sends it at once.
 */
export function useFinish(vendor: 'jumio' | 'stripe', action: Finish) {
  const stack = use(KycStackContext);
  const [wasVerified] = useState(!!stack?.isVerified);
  const [step, setStep] = useState<'check' | 'finish' | 'accepted'>(wasVerified ? 'finish' : 'check');
  const latest = useRef(action);
  const wasTold = useRef(wasVerified);
  useEffect(() => {
    latest.current = action;
  });
  const finish = useAsyncCallbackWithLock(async () => {
    if (await latest.current()) setStep('accepted');
  });
  const finishAtOnce = useEffectEvent(() => void finish());
  useEffect(() => {
    if (wasVerified) finishAtOnce();
  }, [wasVerified]);
  return {
    step,
    finish,
    onVerified() {
      if (wasTold.current) return;
      wasTold.current = true;
      TovraAnalytics.trackEvent(TovraEvent.IDENTITY_VERIFICATION_SUBMITTED, { vendor });
      setStep('finish');
      stack?.setVerified();
      void finish();
    },
  };
}
