import { useEffect, useEffectEvent, useState } from 'react';
import { getCameraPermission, requestCameraPermission } from '../../device/camera.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** Goes on to the camera page, whatever the user answered: that page deals with a missing permission. */
  onComplete: () => void;
  /** Key of the text that says what the camera is for. */
  subtext?: string;
}

/** Says why before the phone asks. Where asking would change nothing, it only passes on. */
export function CameraPermissionPromptModal({ visible, dismiss, onComplete, subtext }: Props) {
  const { t } = useLocale();
  /** Unknown until the phone has answered: the card must not flash up. */
  const [isNeeded, setIsNeeded] = useState<boolean>();
  const [isAsking, setIsAsking] = useState(false);

  useEffect(() => {
    getCameraPermission().then((state) => setIsNeeded(state === 'denied' || state === 'limited'));
  }, []);

  const goOn = useEffectEvent(() => {
    onComplete();
    dismiss();
  });
  useEffect(() => {
    if (visible && isNeeded === false) goOn();
  }, [visible, isNeeded]);

  const allow = async () => {
    setIsAsking(true);
    if ((await getCameraPermission()) === 'denied') await requestCameraPermission();
    setIsAsking(false);
    setIsNeeded(false);
  };
  return (
    <PromptModal
      visible={visible && isNeeded === true && !isAsking}
      titleText={t('cameraAccess')}
      subText={t(subtext ?? 'toTakePhotosOfDocsWellNeedCameraAccess')}
      buttonText={t('allow')}
      onButtonPress={allow}
      textOptionText={t('form.notNow')}
      onTextOptionPress={dismiss}
    />
  );
}
