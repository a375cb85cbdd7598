import { useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { resetPassword } from '../../core/tovraUser/actions.ts';
import {
  selectTovraRegion,
  selectTovraUser,
  selectTovraUserNeedsPasswordReset,
} from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useGeetestCaptcha } from '../captcha/useGeetestCaptcha.tsx';
import { useIsRenewalDue, usePasswordNavigation } from './pages.ts';

/** Has the exchange mail the way to a new password. */
export function ForceRotatePassword() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { navigate } = usePasswordNavigation();
  const isDue = useIsRenewalDue(selectTovraUserNeedsPasswordReset);
  const region = useAppSelector(selectTovraRegion);
  const { isNeedless, startCaptcha, refreshChallenge, view } = useGeetestCaptcha(region);
  const [isBusy, setIsBusy] = useState(false);

  const ask = async () => {
    const email = selectTovraUser(getState())?.email;
    const captcha = (await isNeedless()) ? { recaptcha_challenge: '' } : await startCaptcha();
    if (!email || !captcha) return;
    const answer = await dispatch(resetPassword({ captcha, email, region }));
    if (!answer.error) return navigate('ForceRotatePasswordCheckEmail');
    refreshChallenge();
    showVLErrorBanner({ action: answer });
  };
  const submit = useAsyncCallbackWithLock(async () => {
    setIsBusy(true);
    await ask();
    setIsBusy(false);
  });
  return (
    <FormPage
      header={{ showBackArrow: false, showDismiss: !isDue }}
      heading={t('account.updatePassword')}
      subtext={t('account.rotatePasswordNew')}
      button={{ children: t('account.updatePassword'), loading: isBusy, onPress: () => void submit() }}
      overlay={view}
    />
  );
}
