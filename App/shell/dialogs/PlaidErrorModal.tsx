/*
 * Tells the user that linking a bank account has failed, and offers the support or the way back.
 * The parent owns the visibility; both buttons end in close, which calls dismiss and empties the
 * stored messages.
 */
import { updateErrMessage } from '../../core/errs/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useContactSupport } from '../open/useContactSupport.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** For the user; may be empty. */
  publicErrMessage: string;
  /** For the support; may be empty. */
  rawError: string;
}

export function PlaidErrorModal({ visible, dismiss, publicErrMessage, rawError }: Props) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  // An empty raw error becomes "No err info", so the support does not get a blank one.
  const contactSupport = useContactSupport('Error with Plaid', {
    category: 'FIAT_DEPOSIT',
    errorInfo: rawError || 'No err info',
  });
  const close = () => {
    dismiss();
    // Both messages are emptied together, so neither is left over beside those of a later failure.
    dispatch(updateErrMessage({ plaidLinkingPublicErrorDialogMessage: '', plaidLinkingRawMessage: '' }));
  };
  return (
    <PromptModal
      visible={visible}
      titleText={t('circleErrors.issueDuringAccountLinking')}
      subText={publicErrMessage || t('circleErrors.generalLinkingFailure')}
      buttonText={t('contactSupport')}
      onButtonPress={() => {
        // Called before close, which empties the stored messages.
        contactSupport();
        close();
      }}
      textOptionText={t('returnToApp')}
      onTextOptionPress={close}
    />
  );
}
