import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Deferred } from '../../core/Deferred.ts';
import { environment } from '../../core/environment.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getCanSkipCaptcha, getCaptchaChallenge } from '../../core/tovraUser/actions.ts';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectCaptchaSubstitute } from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import type { GeetestChallenge, GeetestEnd } from '../../vendors/Geetest.tsx';
import { GeetestWindow } from './GeetestWindow.tsx';

interface Fetched {
  /** The exchange lets this device through without a captcha. */
  canSkip: boolean;
  challenge: GeetestChallenge | null;
}
const nothing: Fetched = { canSkip: false, challenge: null };

interface GeetestCaptcha {
  canSkipCaptcha: boolean;
  captchaSubstitute: string | null;
  challengeResult: GeetestChallenge | null;
  /** A challenge serves once: after a refused request there must be a new one. */
  refreshChallenge: () => void;
  /** Has the user solve it. Gives nothing when he closes it, or when it fails, of which he has been told then. */
  startCaptcha: () => Promise<object | undefined>;
  /** Whether the exchange asks for none, or none can be asked. */
  isNeedless: () => Promise<boolean>;
  /** Stands somewhere on the page. */
  view: ReactNode;
}

/** The captcha of the exchange that a user solves. With `checkCanSkip`, this device may be let through without one. */
export function useGeetestCaptcha(region: TOVRA_REGIONS, checkCanSkip = false): GeetestCaptcha {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const captchaSubstitute = useAppSelector(selectCaptchaSubstitute);
  const [refreshes, setRefreshes] = useState(0);
  const [fetched, setFetched] = useState(nothing);
  const newest = useRef<Promise<Fetched>>(Promise.resolve(nothing));
  const [open, setOpen] = useState<{ challenge: GeetestChallenge; end: Deferred<GeetestEnd> }>();

  const ask = async (): Promise<Fetched> => {
    if (environment.bypassCaptcha || (checkCanSkip && selectCaptchaSubstitute(getState()))) return nothing;
    if (checkCanSkip) {
      const answer = await dispatch(unasked(getCanSkipCaptcha(region)));
      if (!answer.error && answer.payload.result) return { canSkip: true, challenge: null };
    }
    // Whoever presses hears that the captcha has failed.
    const answer = await dispatch(unasked(getCaptchaChallenge(region)));
    return { canSkip: false, challenge: answer.error ? null : (answer.payload?.result ?? null) };
  };
  /** An answer counts only while nothing was asked since: it may be for a region that was left. */
  const fetchChallenge = async () => {
    const run = ask();
    newest.current = run;
    const result = await run;
    if (newest.current === run) setFetched(result);
    return result;
  };
  const fetchAgain = useEffectEvent(fetchChallenge);
  // Each of these asks for another challenge.
  useEffect(() => void fetchAgain(), [region, checkCanSkip, captchaSubstitute, refreshes]);

  const refreshChallenge = () => setRefreshes((last) => last + 1);
  const isNeedless = async () => {
    if (environment.bypassCaptcha || !checkCanSkip) return environment.bypassCaptcha;
    return !!selectCaptchaSubstitute(getState()) || (await newest.current).canSkip;
  };

  const startCaptcha = async () => {
    if (await isNeedless()) return undefined;
    const challenge = (await newest.current).challenge ?? (await fetchChallenge()).challenge;
    const end = new Deferred<GeetestEnd>();
    if (challenge) setOpen({ challenge, end });
    const result = challenge ? await end.promise : 'failed';
    setOpen(undefined);
    newest.current = Promise.resolve(nothing);
    if (typeof result === 'object') return result.solved;
    refreshChallenge();
    if (result === 'failed') showVLErrorBanner({ message: t('captcha.failedPleaseTryAgain') });
    return undefined;
  };

  const view = open && <GeetestWindow region={region} challenge={open.challenge} onEnd={open.end.resolve} />;
  const { canSkip: canSkipCaptcha, challenge: challengeResult } = fetched;
  return { canSkipCaptcha, captchaSubstitute, challengeResult, refreshChallenge, startCaptcha, isNeedless, view };
}
