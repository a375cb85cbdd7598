/*
 * Shows the error shared by the pages of an identity stack as a prompt, and is visible as long as
 * that error is set. OK clears it; the way to support leaves it in place.
 */
import { useContactSupport } from '../shell/open/useContactSupport.ts';
import { useLocale } from '../ui/locale/context.ts';
import { PromptModal } from '../ui/modals/PromptModal.tsx';
import { useKycError } from './kycError.ts';

/** Stays behind the support pages, so that the user finds the error again. */
export function KycErrorModal() {
  const { t } = useLocale();
  const [error, setError] = useKycError();
  // The message goes along to support; with no error, `errorInfo` is left undefined.
  const contactSupport = useContactSupport('[KYC] Error', {
    category: 'IDENTITY_VERIFICATION',
    errorInfo: error ?? undefined,
  });
  return (
    <PromptModal
      visible={!!error}
      titleText={t('somethingWentWrong')}
      subText={t('kyc.weReceivedTheFollowingError', { error: error ?? '' })}
      buttonText={t('form.ok')}
      onButtonPress={() => setError(null)}
      textOptionText={t('contactSupport')}
      onTextOptionPress={contactSupport}
    />
  );
}
