import { mainNav } from '../shell/open/mainNav.ts';
import { useOpenHelpArticle } from '../shell/open/useOpenHelpArticle.ts';
import { useLocale } from '../ui/locale/context.ts';
import { PromptModal } from '../ui/modals/PromptModal.tsx';

interface Props {
  additionalInfoVisible: boolean;
  hideAdditionalInfo: () => void;
}

/** For whoever holds money on the international exchange and has not been verified yet. */
export function AdditionalInfoRequiredModal({ additionalInfoVisible, hideAdditionalInfo }: Props) {
  const { t } = useLocale();
  const openReasons = useOpenHelpArticle(1260801674549);

  const verify = () => {
    hideAdditionalInfo();
    mainNav.navigate('Modal_IntlKycStack');
  };
  return (
    <PromptModal
      visible={additionalInfoVisible}
      titleText={t('kyc.additionalInfoRequired')}
      subText={t('kyc.weNeedToVerify')}
      secondSubText={t('whyAmISeeingThis')}
      onSecondSubText={openReasons}
      buttonText={t('getStarted')}
      onButtonPress={verify}
      textOptionText={t('form.notNow')}
      onTextOptionPress={hideAdditionalInfo}
    />
  );
}
