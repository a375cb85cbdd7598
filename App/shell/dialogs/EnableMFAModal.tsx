import { type ReactNode, useState } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { MFAModalContext, useEnableMFAModal } from '../open/enableMFAModal.ts';
import { mainNav } from '../open/mainNav.ts';

export function EnableMFAModalProvider({ children }: { children: ReactNode }) {
  const state = useState(false);
  return <MFAModalContext value={state}>{children}</MFAModalContext>;
}

export function EnableMFAModal() {
  const { t } = useLocale();
  const [visible, setVisible] = useEnableMFAModal();
  const enable = () => {
    setVisible(false);
    mainNav.navigate('Modal_SettingsStack', {
      screen: 'SecurityStack',
      params: { screen: 'Security', params: { mfaTypeVisible: true } },
    });
  };
  return (
    <PromptModal
      visible={visible}
      titleText={t('security.twoFactorNotEnabled')}
      subText={t('security.forYourAccountSecurityPleaseEnableTwoFactorAuthenticationToContinue')}
      buttonText={t('security.enableTwoFactor')}
      onButtonPress={enable}
      textOptionText={t('form.notNow')}
      onTextOptionPress={() => setVisible(false)}
    />
  );
}
