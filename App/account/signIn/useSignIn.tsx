import { useState } from 'react';
import { getUser, loginV2 } from '../../core/auth/actions.ts';
import { selectAccessTokenIsUser } from '../../core/auth/selectors.ts';
import { asyncTimeout } from '../../core/data.ts';
import { environment } from '../../core/environment.ts';
import { beginSignIn, type SignIn } from '../../core/requests/beginSignIn.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { isRefusal } from '../../core/requests/outcome.ts';
import { isOutdated } from '../../core/requests/tokenHolder.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { loginWithTovra } from '../../core/tovraUser/actions.ts';
import { selectCaptchaSubstitute, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLBanner, showVLErrorBanner, takeBackBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { isCaptchaRefused, useCaptchaRequest } from '../captcha/useCaptchaRequest.tsx';
import { useRecaptcha } from '../captcha/useRecaptcha.tsx';
import { isEmailAddress } from '../isEmailAddress.ts';
import { askForCode } from './actions.ts';
import { findStepAfterExchange, findStepAfterTracker } from './nextStep.ts';
import { useLoginNavigation, useOpenStep } from './pages.ts';

interface Credentials {
  email: string;
  password: string;
}

/** Milliseconds that a sign-in waits to hear whether the former session still runs. */
const PATIENCE = 3000;

/** The tracker does not know the account, or names the platform of the exchange on which it lives. */
const livesOnExchange = ({ payload }: FailureAction) =>
  payload.name === 'ApiError' &&
  (payload.status === 403 || ['TOVRA_COM', 'TOVRA_US'].includes(payload.response.message ?? ''));

/**
 * Signs in by password: to the tracker, whose answer brings the exchange along for an account that is linked to it, and
 * where the tracker sends the user on, to the exchange. `isRefused` once e-mail, password or region were wrong.
 */
export function useSignIn(attribution?: string) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const dismiss = useDismiss();
  const navigation = useLoginNavigation();
  const openStep = useOpenStep();
  const trackerCaptcha = useRecaptcha({
    siteKey: environment.recaptchaSiteKey,
    domain: environment.recaptchaDomain,
    action: 'LOGIN',
  });
  const exchangeCaptcha = useCaptchaRequest('LOGIN', { checkCanSkip: true });
  const [isBusy, setIsBusy] = useState(false);
  const [isRefused, setIsRefused] = useState(false);

  /** Only an answer can say that something typed was wrong. */
  const tellOfFailure = (action: FailureAction) => {
    // Somebody else signs in by now.
    if (isOutdated(action)) return;
    if (isCaptchaRefused(action)) showVLErrorBanner({ message: t('captcha.failedPleaseTryAgain') });
    else if (isRefusal(action.payload)) setIsRefused(true);
    else showVLErrorBanner({ action });
  };

  const signInOnExchange = async ({ email, password }: Credentials, { include }: SignIn) => {
    const region = selectTovraRegion(getState());
    const answer = await exchangeCaptcha.send((captcha) =>
      dispatch(
        include(
          loginWithTovra({
            captcha,
            captchaSubstitute: selectCaptchaSubstitute(getState()),
            email,
            password,
            region,
          }),
        ),
      ),
    );
    if (!answer) return;
    if (answer.error) {
      tellOfFailure(answer);
      const reason = answer.payload.name === 'ApiError' ? answer.payload.response.error : undefined;
      if (/please reset your password/i.test(reason ?? ''))
        showVLBanner({
          message: t('account.needsResetPassword'),
          onPress: () => navigation.navigate('Forgot Password', { email }),
        });
      return;
    }
    const step = findStepAfterExchange(answer.payload.result);
    if (!step) return dismiss?.(true);
    await dispatch(askForCode(step));
    openStep(step, attribution);
  };

  const signInOnTracker = async ({ email, password }: Credentials) => {
    const begun = beginSignIn();
    // With a token whose session has run out, the right password is refused. Asked with it, the phone gives it up.
    if (selectAccessTokenIsUser(getState())) await Promise.race([dispatch(quietly(getUser())), asyncTimeout(PATIENCE)]);
    const reCaptchaResponse = await trackerCaptcha.take();
    if (!reCaptchaResponse && environment.recaptchaSiteKey && !environment.bypassCaptcha)
      return showVLErrorBanner({ message: t('captcha.failedPleaseTryAgain') });

    const region = selectTovraRegion(getState());
    const answer = await dispatch(
      begun.include(loginV2({ username: email, password, action: 'LOGIN', reCaptchaResponse, region })),
    );
    if (answer.error) {
      if (isEmailAddress(email) && livesOnExchange(answer)) return signInOnExchange({ email, password }, begun);
      if ('status' in answer.payload && (answer.payload.status === 429 || answer.payload.status === 400))
        showVLErrorBanner({ action: answer });
      return tellOfFailure(answer);
    }
    const step = findStepAfterTracker(answer.payload);
    if (step) return openStep(step, attribution);
    dismiss?.(true);
    if (attribution !== 'referral') return;
    const { emailConfirmed, tovraTradingEnabled } = answer.payload.user ?? {};
    if (emailConfirmed === false) mainNav.navigate('NewEmailStack', { attribution });
    else if (tovraTradingEnabled === false) mainNav.navigate('EnableTradingStack', { attribution });
  };

  const signIn = useAsyncCallbackWithLock(async ({ email, password }: Credentials) => {
    setIsBusy(true);
    takeBackBanner();
    try {
      await signInOnTracker({ email: email.trim(), password });
    } finally {
      setIsBusy(false);
    }
  });
  const captchas = (
    <>
      {trackerCaptcha.view}
      {exchangeCaptcha.view}
    </>
  );
  return { signIn, isBusy, isRefused, forgetRefusal: () => setIsRefused(false), captchas };
}
