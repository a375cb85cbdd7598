import { useFocusEffect } from '@react-navigation/native';
import { use, useCallback, useState } from 'react';
import { updatePasscodeSettings } from '../../core/settings/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { persistence } from '../../core/store/persistence.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { hashPin, PIN_LENGTH } from '../appLock/pin.ts';
import { PinPage } from './PinPage.tsx';
import { NewPinContext, useDeviceSecurityNavigation } from './pages.ts';

/** The first entry of a new PIN. */
export function Pinvault() {
  const { t } = useLocale();
  const { navigate } = useDeviceSecurityNavigation();
  const [pin, setPin] = use(NewPinContext);
  const [isWarned, , acknowledge] = useModalState(true);
  // Whoever comes back wants another PIN: one that is full would take no more digits.
  useFocusEffect(useCallback(() => setPin(''), [setPin]));

  const type = (entry: string) => {
    // The next page is on its way, and compares with what was typed.
    if (pin.length === PIN_LENGTH) return;
    setPin(entry);
    if (entry.length === PIN_LENGTH) navigate('ConfirmPasscode');
  };
  return (
    <PinPage heading={t('security.enter4DigitPin')} pin={pin} onChange={type}>
      <PromptModal
        visible={isWarned}
        titleText={t('security.enableSecurity')}
        subText={t('security.enablePinWarning')}
        buttonText={t('form.ok')}
        onButtonPress={acknowledge}
      />
    </PinPage>
  );
}

/** The second entry. From here on the app has a lock. */
export function ConfirmPasscode() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const navigation = useDeviceSecurityNavigation();
  const [wanted] = use(NewPinContext);
  const [pin, setPin] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  const type = (entry: string) => {
    if (entry.length < PIN_LENGTH) return setPin(entry);
    if (entry !== wanted) {
      setPin('');
      return setIsWrong(true);
    }
    setPin(entry);
    dispatch(
      updatePasscodeSettings({
        passcodeEnabled: true,
        passcodeOnAppOpen: true,
        passcodeLockHash: hashPin(entry),
        appStateLockdownCheck: false,
        timerLockdownCheck: false,
      }),
    );
    navigation.popTo('DeviceSecurity');
    // On a full phone the lock lasts until the app ends.
    void persistence.flush().then((isStored) => {
      if (!isStored) showVLErrorBanner({});
    });
  };
  return (
    <PinPage
      heading={t('security.enterPinAgain')}
      pin={pin}
      onChange={type}
      problem={isWrong && t('security.noMatch')}
    />
  );
}
