import { CameraPermissionPromptModal } from '../../shell/open/CameraPermissionPromptModal.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { PhotoCheck, PhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useDepositWireNavigation } from './pages.ts';
import { RegistrationReminder } from './RegistrationReminder.tsx';
import { useRegisterFiatWire } from './useRegisterFiatWire.ts';

// For transfers that the exchange wants to see before it looks for the money.

const field = 'proofOfTransfer';

export function DepositWireTransferProofRequest() {
  const { t } = useLocale();
  const { goForward } = useDepositWireNavigation();
  const [isPromptShown, showPrompt, hidePrompt] = useModalState();
  return (
    <RegistrationReminder>
      <FormPage
        heading={t('wireTransfers.proofOfTransfer')}
        subtext={t('wireTransfers.proofOfTransferTextDetailed')}
        button={{ onPress: showPrompt, children: t('form.next') }}
        overlay={<CameraPermissionPromptModal visible={isPromptShown} dismiss={hidePrompt} onComplete={goForward} />}
      />
    </RegistrationReminder>
  );
}

export function DepositWireTransferProofPhoto() {
  const { goForward } = useDepositWireNavigation();
  return (
    <RegistrationReminder>
      <PhotoPage
        field={field}
        photoName={field}
        textTranslationKey="placeTheDocumentWithinFrameOrSelect"
        horizontalMargin={15}
        onTaken={goForward}
      />
    </RegistrationReminder>
  );
}

export function DepositWireTransferProofPhotoCheck() {
  const { isRegistering, register } = useRegisterFiatWire();
  return (
    <PhotoCheck
      field={field}
      buttonTextTranslationKey="wireTransfers.registerDeposit"
      loading={isRegistering}
      onNext={() => void register()}
    />
  );
}
