import { useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { resetPassword } from '../../core/tovraUser/actions.ts';
import { selectTovraRegion, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner, takeBackBanner } from '../../ui/banners/banner.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useGeetestCaptcha } from '../captcha/useGeetestCaptcha.tsx';

/** Has the exchange mail the way to a new password: true once it has. The `view` stands somewhere on the page. */
export function usePasswordMail() {
  const { dispatch, getState } = useAppStore();
  const region = useAppSelector(selectTovraRegion);
  const { isNeedless, startCaptcha, refreshChallenge, view } = useGeetestCaptcha(region);
  const [isBusy, setIsBusy] = useState(false);

  const ask = async () => {
    const email = selectTovraUser(getState())?.email;
    const captcha = (await isNeedless()) ? { recaptcha_challenge: '' } : await startCaptcha();
    if (!email || !captcha) return false;
    const answer = await dispatch(resetPassword({ captcha, email, region }));
    if (!answer.error) return true;
    refreshChallenge();
    showVLErrorBanner({ action: answer });
    return false;
  };
  const send = useAsyncCallbackWithLock(async () => {
    setIsBusy(true);
    takeBackBanner();
    const isSent = await ask();
    setIsBusy(false);
    return isSent;
  });
  return { send, isBusy, view };
}
