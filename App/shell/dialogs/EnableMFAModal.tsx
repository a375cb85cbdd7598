/*
 * Asks the user to turn on two-factor sign-in and leads to the security page. Its visibility is
 * shared state, so other parts can raise it through the same hook.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useEnableMFAModal } from '../open/enableMFAModal.ts';
import { mainNav } from '../open/mainNav.ts';

export function EnableMFAModal() {
  const { t } = useLocale();
  const [visible, setVisible] = useEnableMFAModal();
  // The prompt is lowered before navigating, so it does not stay over the page it opens. With
  // initial set to false the settings stack keeps its first screen underneath to go back to.
  const enable = () => {
    setVisible(false);
    mainNav.navigate('Modal_SettingsStack', {
      screen: 'SecurityStack',
      initial: false,
      // Back to the page that may be open already.
      params: { screen: 'Security', pop: true, params: { mfaTypeVisible: true } },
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
