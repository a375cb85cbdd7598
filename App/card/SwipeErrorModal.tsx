import { ErrorIcon } from '../images/ErrorIcon.tsx';
import { useContactSupport } from '../shell/open/useContactSupport.ts';
import { useLocale } from '../ui/locale/context.ts';
import { PromptModal } from '../ui/modals/PromptModal.tsx';
import { useSwipeError } from './swipeError.ts';

/** Shows while the flag of the provider around it is up. */
export function SwipeErrorModal() {
  const { t } = useLocale();
  const [hasFailed, setHasFailed] = useSwipeError();
  const contactSupport = useContactSupport('[Varod] Error');
  return (
    <PromptModal
      visible={hasFailed}
      svg={<ErrorIcon />}
      titleText={t('somethingWentWrong')}
      subText={t('pleaseTryResubmitting')}
      buttonText={t('form.ok')}
      onButtonPress={() => setHasFailed(false)}
      textOptionText={t('contactSupport')}
      onTextOptionPress={contactSupport}
    />
  );
}
