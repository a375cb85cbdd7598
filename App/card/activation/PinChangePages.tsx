import { useState } from 'react';
import { useMFAType } from '../../account/useMFAType.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { sendMFAEmail } from '../../core/tovraUser/actions.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { WithdrawalPasswordPage } from '../../withdraw/WithdrawalPasswordPage.tsx';
import { changeSwipePin } from '../actions.ts';
import { PinPage } from './PinPage.tsx';
import { type PinForm, usePinNavigation } from './pages.ts';

export function ChangeSwipePin() {
  const { t } = useLocale();
  const { navigate } = usePinNavigation();
  const mfa = useMFAType();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const next = () => {
    if (!mfa) return showVLErrorBanner({ message: t('account.pleaseSetupMFAToContinue') });
    navigate(hasPassword ? 'SwipeSetPinPassword' : 'SwipeSetPinMFA');
  };
  return <PinPage buttonText={t('continue')} onSubmit={next} />;
}

export function SwipeWithdrawalPassword() {
  const { navigate } = usePinNavigation();
  const [password, , setPassword] = useForm<string>('password');
  const [isMissed, setIsMissed] = useState(false);
  return (
    <WithdrawalPasswordPage
      password={password}
      setPassword={setPassword}
      nextPressed={isMissed}
      // Without it the PIN could only be refused at the end.
      onSubmit={() => (password ? navigate('SwipeSetPinMFA') : setIsMissed(true))}
    />
  );
}

/** The page asks for no code by itself: who gets codes by mail or text presses for one. */
export function SwipeSetPinMFA() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { dismiss } = usePinNavigation();
  const [{ pin, password }] = useForm<PinForm>();
  const { send } = useDecisiveRequest();
  const mfa = useMFAType();
  return (
    <EnterAuthCode
      twoFactorTypeOverride={mfa ?? undefined}
      resendSMS
      resendEmail={async () => {
        if (!(await dispatch(sendMFAEmail())).error) showVLSuccessBanner(t('emailSent'));
      }}
      onSubmit={async (code) =>
        judgeCode(await send(changeSwipePin({ code, password, pin }), { subject: { kind: 'card' } }))
      }
      onSubmitSuccess={() => {
        dismiss();
        showVLSuccessBanner(t('swipe.pinSetSuccessfully'));
      }}
    />
  );
}
