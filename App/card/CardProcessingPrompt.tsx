import { useContactSupport } from '../shell/open/useContactSupport.ts';
import { useLocale } from '../ui/locale/context.ts';
import { PromptModal } from '../ui/modals/PromptModal.tsx';
import { Portal } from '../ui/utils/Portal.tsx';

/** For whoever has asked for a card and waits for the answer. */
export function CardProcessingPrompt({ visible, close }: { visible: boolean; close: () => void }) {
  const { t } = useLocale();
  const contactSupport = useContactSupport('Tovra Card Application');
  return (
    <Portal>
      <PromptModal
        visible={visible}
        titleText={t('swipe.processing')}
        subText={t('swipe.youWillBeNotifiedAfterProcess')}
        buttonText={t('form.ok')}
        onButtonPress={close}
        textOptionText={t('contactSupport')}
        onTextOptionPress={() => {
          close();
          contactSupport();
        }}
      />
    </Portal>
  );
}
