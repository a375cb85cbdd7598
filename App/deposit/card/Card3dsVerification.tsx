/*
 * Shows the card check in a vendor page and ends it at the first address that begins with the
 * success or failure URL, then tells the caller which.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { VendorPageModal } from '../../ui/pages/VendorPageModal.tsx';
import { use3dsFailureUrl, use3dsSuccessUrl } from './useSubmitCircleCardDeposit.ts';

interface Props {
  url: string | undefined;
  visible: boolean;
  dismiss: () => void;
  onSuccess: () => void;
  /**
   * Gets the whole address, with whatever follows the failure URL.
   */
  onFailure: (address: string) => void;
}

/** The page on which the card's issuer asks whether it is its owner who pays. */
export function Card3dsVerification({ url, visible, dismiss, onSuccess, onFailure }: Props) {
  const { t } = useLocale();
  const success = use3dsSuccessUrl();
  const failure = use3dsFailureUrl();
  return (
    <VendorPageModal
      url={visible ? url : undefined}
      title={t('cards.cardVerification')}
      dismiss={dismiss}
      findEnd={(address) => ([failure, success].some((end) => address.startsWith(end)) ? address : undefined)}
      onEnd={(address) => {
        dismiss();
        // Failure is tested first, so an address that fits both beginnings counts as failed.
        if (address.startsWith(failure)) onFailure(address);
        else onSuccess();
      }}
    />
  );
}
