/*
 * Takes an address and a password, sends them with a solved captcha and opens the next page once
 * the account is there. A press runs submit, which checks the fields, and then register, which
 * sends the request and sorts the answer. Values live in the shared registration form, so the
 * region and the referral code chosen on earlier pages go along. One ref outlives an attempt: it
 * remembers an address whose request got no clear answer, and changes how a later refusal of that
 * address is read.
 */
import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { beginSignIn } from '../../core/requests/beginSignIn.ts';
import { getOutcome } from '../../core/requests/outcome.ts';
import { isOutdated } from '../../core/requests/tokenHolder.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { createUser, getLoginStatus } from '../../core/tovraUser/actions.ts';
import { selectTovraState } from '../../core/tovraUser/selectors.ts';
import { useShowReferralInput } from '../../rewards/referral/useShowReferralInput.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { resetNavigationwithoutRoute } from '../../shell/open/withoutRoute.ts';
import { takeBackBanner } from '../../ui/banners/banner.ts';
import { useShowErrorBanner } from '../../ui/banners/useShowErrorBanner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { checkValidPassword } from '../../ui/inputs/password.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useFirstRouteInStack } from '../../ui/utils/useFirstRouteInStack.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { isCaptchaRefused, useCaptchaRequest } from '../captcha/useCaptchaRequest.tsx';
import { isEmailAddress } from '../isEmailAddress.ts';
import type { RegistrationForm, RegistrationPages } from './pages.ts';
import { ReferralLine } from './ReferralCode.tsx';

/**
 * The button asks just for a non-empty address. The real checks run on the press, and their
 * messages wait for wasTried, so nobody is told of a bad address while still typing it for the
 * first time.
 */
export function CreateAccount() {
  const { t, tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation();
  const dismiss = useDismiss();
  const showErrorBanner = useShowErrorBanner();
  const isFirst = useFirstRouteInStack();
  const { referralInFocus } =
    useRoute<RouteProp<Pick<RegistrationPages, 'Registration Create Account'>>>().params ?? {};
  const isCodeOffered = useShowReferralInput();
  const [{ email, password, referralCode, region }, , replace] = useForm<RegistrationForm & Record<string, unknown>>();
  const captcha = useCaptchaRequest('REGISTER', { region });
  const passwordField = useRef<TextInputInstance>(null);
  const [wasTried, setWasTried] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const [isInUse, tellInUse, acknowledge] = useModalState();
  /** May have an account: nobody answered when it was asked for. */
  const unanswered = useRef('');

  // Used by the prompt and by register. The address typed here goes along as the username, so it
  // need not be typed again. The login lies in the main navigator, outside this stack, which is
  // why the page's own navigation is not used.
  const signIn = () => {
    dismiss?.(true);
    mainNav.navigate('LoginStack', { username: email });
  };
  const register = async () => {
    // Begun before the captcha is asked for. include wraps createUser, so that isOutdated can tell
    // afterwards whether this attempt still counts.
    const { include } = beginSignIn();
    // Read before the request: the choice of the last page rests on the state as it was at the
    // press, even if the answers change the store meanwhile.
    const isInNewYork = selectTovraState(getState()) === 'NY';
    const answer = await captcha.send((solved) =>
      dispatch(include(createUser({ captcha: solved, email, password, referralCode, region }))),
    );
    // Whoever signs in by now did not ask for it.
    if (!answer || (answer.error && isOutdated(answer))) return;
    // The user stays on the form after an error. The order of the cases matters: a taken address
    // is looked at first, then a refused captcha, and what is left goes to the general banner.
    if (answer.error) {
      const { payload } = answer;
      if (getOutcome(answer) === 'unknown') unanswered.current = email;
      const isTaken = payload.name === 'ApiError' && payload.response.error?.includes('Account already exists');
      if (isTaken && unanswered.current === email) signIn();
      else if (isTaken) tellInUse();
      else if (isCaptchaRefused(answer)) showErrorBanner({ message: t('captcha.failedPleaseTryAgain') });
      else showErrorBanner({ action: answer });
      return;
    }
    // Awaited before either way out, so the next page opens after the login status has been asked
    // for.
    await dispatch(getLoginStatus());
    // Here the registration ends: the whole stack is taken away, with neither the prompt for
    // notifications nor the identity check.
    if (isInNewYork) return resetNavigationwithoutRoute('RegistrationStack');
    // The account is there: going back must not lead to its form again.
    navigation.dispatch(CommonActions.reset({ routes: [{ name: 'PushNotificationsPrompt' }] }));
  };
  // The lock keeps a second press from starting another registration while one runs. wasTried is
  // set before the checks, as they may return early and their messages depend on it; isBusy comes
  // after them, so a press with bad input shows no loading button.
  const submit = useAsyncCallbackWithLock(async () => {
    setWasTried(true);
    if (!isEmailAddress(email) || !checkValidPassword(password)) return;
    setIsBusy(true);
    takeBackBanner();
    await register();
    setIsBusy(false);
  });
  return (
    <FormPage
      header={{ showBackArrow: !isFirst }}
      heading={t('account.create')}
      button={{ children: t('account.register'), disabled: !email, loading: isBusy, onPress: () => void submit() }}
      overlay={
        <>
          <PromptModal
            visible={isInUse}
            titleText={t('account.emailInUse')}
            subText={t('account.pleaseTryDifferentEmailAddress')}
            buttonText={t('form.ok')}
            onButtonPress={acknowledge}
            // Of a registration that the network sends twice the second is refused: the account may be this user's.
            textOptionText={tLegacy('sign_in')}
            onTextOptionPress={signIn}
          />
          {captcha.view}
        </>
      }
    >
      {!isCodeOffered && <ReferralLine />}
      <WellInput
        variant={WellVariants.SingleField}
        autoFocus={!referralInFocus}
        autoCapitalize="none"
        autoComplete="email"
        textContentType="username"
        keyboardType="email-address"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
        placeholder={t('form.placeholder.email')}
        value={email}
        onChangeText={(text) => {
          // Keyboards and password managers add a space after an address.
          const address = text.trim();
          if (!/\s/.test(address)) replace({ email: address });
        }}
        highlightBorder={wasTried && !isEmailAddress(email)}
      />
      <FormError visible={wasTried && !isEmailAddress(email)}>{t('form.invalid.email')}</FormError>
      <PasswordInput
        ref={passwordField}
        newPassword
        nextPressed={wasTried}
        password={password}
        setPassword={(text) => replace({ password: text })}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
    </FormPage>
  );
}
