import { useLocale } from '../../ui/locale/context.ts';
import { DocumentPage, identityDocuments } from '../DocumentPage.tsx';
import { GovIdDoc } from '../enums.ts';

interface Props {
  hidePassPort?: boolean;
  onNext: () => void;
}

/** Writes the form's `idDocType`. */
export function VerifyIdentityPage({ hidePassPort = false, onNext }: Props) {
  const { t } = useLocale();
  return (
    <DocumentPage
      heading={t('verifyIdentity')}
      subtext={t('selectADocumentToSubmitContainsBirthNationalityPhoto')}
      field="idDocType"
      documents={identityDocuments.filter(([, kind]) => !(hidePassPort && kind === GovIdDoc.PASSPORT))}
      onNext={onNext}
    />
  );
}
