import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { updatePasscodeSettings } from '../../core/settings/actions.ts';
import { selectPasscodeLockHash } from '../../core/settings/selectors.ts';
import type { PasscodeSettings } from '../../core/settings/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { isRightPin, PIN_LENGTH } from '../appLock/pin.ts';
import { useLocalAuthentication } from '../appLock/useLocalAuthentication.ts';
import { PinPage } from './PinPage.tsx';
import { type DeviceSecurityPages, DisableAuthAction } from './pages.ts';

const changes: Record<DisableAuthAction, Partial<PasscodeSettings>> = {
  [DisableAuthAction.DISABLE_PIN]: {
    passcodeEnabled: false,
    passcodeLockHash: '',
    localAuthentication: false,
    appStateLockdownCheck: false,
    timerLockdownCheck: false,
  },
  [DisableAuthAction.DISABLE_LOCAL_AUTH]: { localAuthentication: false },
};

/** Nobody but the owner takes the lock off. */
export function DisablePasscode() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { action } = useRoute<RouteProp<Pick<DeviceSecurityPages, 'Disable Passcode'>>>().params;
  const hash = useAppSelector(selectPasscodeLockHash);
  const leave = useLeaveScreen();
  const [pin, setPin] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  // The PIN and the phone may both say yes, and the last key may be pressed twice.
  const isDone = useRef(false);
  const disable = () => {
    if (isDone.current) return;
    isDone.current = true;
    dispatch(updatePasscodeSettings(changes[action]));
    leave();
  };
  useLocalAuthentication(true, disable, t('security.toggleOffFingerprintUnlock'));

  const type = (entry: string) => {
    if (entry.length < PIN_LENGTH) return setPin(entry);
    if (isRightPin(entry, hash)) return disable();
    setPin('');
    setIsWrong(true);
  };
  return (
    <PinPage
      heading={t('security.unlockWithPin')}
      pin={pin}
      onChange={type}
      problem={isWrong && t('invalidPinPleaseTryAgain')}
    />
  );
}
