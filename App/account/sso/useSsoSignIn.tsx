import { useEffect, useRef, useState } from 'react';
import { Deferred } from '../../core/Deferred.ts';
import { setLocalReferralCode } from '../../core/onboarding/actions.ts';
import { beginSignIn, type SignIn, watchSignIns } from '../../core/requests/beginSignIn.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { doAppleLogin, doGoogleLogin, getLoginStatus, takeUpTovraToken } from '../../core/tovraUser/actions.ts';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { type ApplePage, askApple } from '../../vendors/appleSignIn';
import { askGoogle, isGoogleAvailable } from '../../vendors/googleSignIn';
import { askForCode } from '../signIn/actions.ts';
import { findStepAfterStatus } from '../signIn/nextStep.ts';
import { useOpenStep } from '../signIn/pages.ts';
import { AppleWindow } from './AppleWindow.tsx';

/** What a new user brings along. */
interface SignUp {
  region: TOVRA_REGIONS;
  referralCode: string;
}

/** Signs in with Google or Apple, and up whoever has no account yet. The `view` stands somewhere on the page. */
export function useSsoSignIn(signUp?: SignUp) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const openStep = useOpenStep();
  const [hasGoogle, setHasGoogle] = useState(false);
  const [apple, setApple] = useState<{ page: ApplePage; end: Deferred<Record<string, string> | null> }>();

  /** Whoever has closed the page since, and begun something else, is not torn out of it. */
  const isPageOpen = useRef(false);
  const close = () => isPageOpen.current && mainNav.popToTop();

  useEffect(() => void isGoogleAvailable().then(setHasGoogle), []);
  useEffect(() => {
    isPageOpen.current = true;
    return () => {
      isPageOpen.current = false;
    };
  }, []);

  const getRegion = () => signUp?.region ?? selectTovraRegion(getState());

  /** The token counts as a sign-in only once the exchange says so. */
  const completeSsoSignIn = async (token: string | undefined, { isLast }: SignIn) => {
    const status = await dispatch(getLoginStatus());
    if (status.error || !isLast()) return;
    // The next user of this phone was invited by somebody else.
    if (signUp && status.payload.result.user?.referred) dispatch(setLocalReferralCode(null));
    const step = findStepAfterStatus(status.payload.result);
    if (status.payload.result.loggedIn && token) {
      await dispatch(takeUpTovraToken(token));
      close();
    } else if (step) {
      await dispatch(askForCode(step));
      openStep(step);
    } else if (signUp) close();
  };

  const signInWithGoogle = useAsyncCallbackWithLock(async () => {
    const isNext = watchSignIns();
    let idToken: string | null;
    try {
      idToken = await askGoogle();
    } catch (error) {
      const { code } = error as { code?: string };
      if (!signUp) showVLErrorBanner({ message: code || t('somethingWentWrongAlert.unknownError') });
      return;
    }
    if (!idToken || !isNext()) return;
    const begun = beginSignIn();
    const answer = await dispatch(begun.include(doGoogleLogin(idToken, getRegion(), signUp?.referralCode)));
    if (!answer.error) await completeSsoSignIn(answer.payload.result.token, begun);
  });

  const signInWithApple = useAsyncCallbackWithLock(async () => {
    const isNext = watchSignIns();
    const answer = await askApple(async (page) => {
      const end = new Deferred<Record<string, string> | null>();
      setApple({ page, end });
      const fields = await end.promise;
      setApple(undefined);
      return fields;
    });
    if (!answer || !isNext()) return;
    const { credential: appleIdToken, nonce } = answer;
    const begun = beginSignIn();
    const signedIn = await dispatch(
      begun.include(doAppleLogin({ appleIdToken, nonce, region: getRegion(), referralCode: signUp?.referralCode })),
    );
    if (!signedIn.error) await completeSsoSignIn(signedIn.payload.result.token, begun);
  });

  const view = apple && <AppleWindow page={apple.page} onEnd={apple.end.resolve} />;
  return { hasGoogle, signInWithGoogle, signInWithApple, view };
}
