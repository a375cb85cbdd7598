import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { Portal } from '../../ui/utils/Portal.tsx';

interface Props {
  visible: boolean;
  dismiss: () => void;
}

/** Whoever holds the phone must not be able to do it alone. */
export function DisableWhitelistingModal({ visible, dismiss }: Props) {
  const { t } = useLocale();
  // Read by support.
  const contactSupport = useContactSupport('Disable Whitelisting');
  return (
    <Portal>
      <PromptModal
        visible={visible}
        titleText={t('withdrawalAddresses.disableWhitelisting')}
        subText={t('withdrawalAddresses.disableWhitelistingSubtext')}
        buttonText={t('contactSupport')}
        onButtonPress={() => {
          dismiss();
          contactSupport();
        }}
        textOptionText={t('form.notNow')}
        onTextOptionPress={dismiss}
      />
    </Portal>
  );
}
