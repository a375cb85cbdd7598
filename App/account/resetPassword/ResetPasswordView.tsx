import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { resetPassword } from '../../core/auth/actions.ts';
import type { Settled } from '../../core/requests/outcome.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { completePasswordReset } from '../../core/tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { checkValidPassword } from '../../ui/inputs/password.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { useCaptchaRequest } from '../captcha/useCaptchaRequest.tsx';
import type { ResetPages } from '../signIn/pages.ts';
import { combinedLogout } from '../useCombinedLogout.ts';

type Pages = Pick<ResetPages, keyof ResetPages>;

/** Ends each way to a new password: with the code of a mailed link, or with one that the user types. */
export function ResetPasswordView() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { navigate } = useNavigation<NavigationProp<Pages>>();
  const { vl = false, email = '', token, ...params } = useRoute<RouteProp<Pages, 'ResetPasswordView'>>().params ?? {};
  const chosenRegion = useAppSelector(selectTovraRegion);
  const region = params.region ?? chosenRegion;
  const captcha = useCaptchaRequest('CHANGEPASSWORD', { region });
  const { send } = useDecisiveRequest();
  const { run } = useStayingTask();
  const [code, setCode] = useState(token ?? '');
  const [password, setPassword] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  const change = async () => {
    let outcome: Settled<unknown>['outcome'] | undefined;
    const decide = async (request: RequestAction) => {
      const settled = await send(request, { subject: { kind: 'change' } });
      outcome = settled.outcome;
      return settled.result;
    };
    if (vl) await decide(resetPassword({ token: code, password }));
    else {
      const answer = await captcha.send((solved) =>
        decide(completePasswordReset({ captcha: solved, code, email: email.trim(), password, region })),
      );
      if (answer?.error && outcome === 'refused') showFailure(answer);
    }
    return outcome === 'accepted';
  };
  const submit = useAsyncCallbackWithLock(async () => {
    setWasTried(true);
    if (!code || !checkValidPassword(password)) return;
    setIsBusy(true);
    const isChanged = await change();
    // The sessions of the old password end with it.
    if (isChanged && selectIsUserTovraAuthenticated(getState()))
      await run(() => dispatch(combinedLogout({ hasEnded: true })));
    setIsBusy(false);
    if (isChanged) navigate('PasswordResetConfirmationView');
  });
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('account.passwordReset')}
      button={{ children: t('form.setNewPassword'), loading: isBusy, onPress: () => void submit() }}
      overlay={captcha.view}
    >
      {!token && (
        <WellInput
          variant={WellVariants.SingleField}
          autoFocus
          autoCapitalize="none"
          autoComplete="one-time-code"
          textContentType="oneTimeCode"
          placeholder={t('account.resetCode')}
          value={code}
          onChangeText={(text) => setCode(text.trim())}
          highlightBorder={wasTried && !code}
        />
      )}
      <PasswordInput
        newPassword
        nextPressed={wasTried}
        password={password}
        setPassword={setPassword}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
    </FormPage>
  );
}
