/*
 * Asks which kind of document will prove the address; the caller decides what comes next, so the
 * page knows nothing of the stack.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { DocumentPage, proofsOfAddress } from '../DocumentPage.tsx';

/** Writes the form's `proofOfAddressType`. */
export function ProofOfAddressPage({ onNext }: { onNext: () => void }) {
  const { t } = useLocale();
  return (
    <DocumentPage
      heading={t('proofOfAddress')}
      subtext={t('selectDocumentToUploadWhichMustBeWithinLast3Months')}
      field="proofOfAddressType"
      documents={proofsOfAddress}
      onNext={onNext}
    />
  );
}
