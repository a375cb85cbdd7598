import { useState } from 'react';
import { updatePasscodeSettings } from '../../core/settings/actions.ts';
import { selectPasscodeEnabled } from '../../core/settings/selectors.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import type { BiometricKind } from '../../device/biometrics';
import { FaceID } from '../../images/FaceID.tsx';
import { Fingerprint } from '../../images/Fingerprint.tsx';
import { TouchID } from '../../images/TouchID.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useLocalAuthentication } from '../appLock/useLocalAuthentication.ts';
import { describeBiometrics } from './biometricTexts.ts';

const pictures = { face: <FaceID />, fingerprint: <Fingerprint />, touch: <TouchID /> };

interface Props {
  localAuthTypes?: BiometricKind[];
  visible: boolean;
  onClose: () => void;
}

/** Offers to let the phone recognise its owner, in place of the PIN. */
export function LocalAuthEnableModal({ localAuthTypes = [], visible, onClose }: Props) {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { way, offer, question } = describeBiometrics(localAuthTypes);
  const [isAccepted, setIsAccepted] = useState(false);

  const enable = () => {
    // The PIN may be gone by the time the phone has recognised its owner.
    if (selectPasscodeEnabled(getState())) dispatch(updatePasscodeSettings({ localAuthentication: true }));
  };
  // While the offer is open nothing is asked: so each "Ok" asks anew.
  useLocalAuthentication(isAccepted && !visible, enable, t('security.fingerprintLogin'), true);

  const close = (isNowAccepted: boolean) => () => {
    setIsAccepted(isNowAccepted);
    onClose();
  };
  return (
    <PromptModal
      visible={visible}
      svg={pictures[way]}
      titleText={t(offer)}
      subText={t(question)}
      buttonText={t('form.ok')}
      onButtonPress={close(true)}
      textOptionText={t('form.notNow')}
      onTextOptionPress={close(false)}
    />
  );
}
