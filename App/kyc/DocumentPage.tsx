/*
 * Offers a list of documents as rows and keeps the chosen one in the form. A tap does not lead on
 * by itself: it opens the camera prompt, and only the prompt's completion calls `onNext`. The two
 * exported lists are the choices a caller can pass in.
 */
import type { ComponentProps } from 'react';
import { CameraPermissionPromptModal } from '../shell/open/CameraPermissionPromptModal.tsx';
import { useForm } from '../ui/form/useForm.ts';
import type { GlyphName } from '../ui/icons/glyphs.ts';
import { useLocale } from '../ui/locale/context.ts';
import { ChoicePage } from '../ui/pages/ChoicePage.tsx';
import { KYCRow } from '../ui/rows/KYCRow.tsx';
import { useModalState } from '../ui/utils/useModalState.ts';
import { GovIdDoc, ProofOfAddress } from './enums.ts';

/**
 * The middle entry is what the form stores and also the React key, so it must be unique within a
 * list. The last one is a translation key, not text to show.
 */
type DocumentKind = [icon: GlyphName, kind: string, text: string];

export const identityDocuments: DocumentKind[] = [
  ['DriversLicense', GovIdDoc.DRIVERS_LICENSE, 'driversLicense'],
  ['Government', GovIdDoc.GOVERNAMENT_ID, 'governmentId'],
  ['Global', GovIdDoc.PASSPORT, 'passport'],
];
export const proofsOfAddress: DocumentKind[] = [
  ['Bank', ProofOfAddress.BANK_STATEMENT, 'bankStatement'],
  ['Lease', ProofOfAddress.LEASE_AGREEMENT, 'leaseAgreement'],
  ['Utility', ProofOfAddress.UTILITY_BILL, 'utilityBill'],
  ['Government', ProofOfAddress.GOVERNAMENT_ID, 'governmentId'],
];

interface Props extends Pick<ComponentProps<typeof ChoicePage>, 'header' | 'heading' | 'subtext'> {
  /** The form field that keeps the choice. */
  field: string;
  documents: DocumentKind[];
  /** Goes on to the camera, once it is settled whether the app may use it. */
  onNext: () => void;
}

/** Which document the user will photograph. */
export function DocumentPage({ field, documents, onNext, ...page }: Props) {
  const { t } = useLocale();
  const [, setKind] = useForm<string>(field);
  // Dismissing the prompt only hides it: the user stays on this page, with the choice kept in the
  // form, and may tap another row.
  const [isAsking, ask, stopAsking] = useModalState();
  return (
    <ChoicePage
      {...page}
      overlay={<CameraPermissionPromptModal visible={isAsking} dismiss={stopAsking} onComplete={onNext} />}
    >
      {documents.map(([icon, kind, text]) => (
        <KYCRow
          key={kind}
          iconDescriptor={icon}
          text={t(text)}
          onPress={() => {
            // The choice is stored before the prompt opens, so the form is up to date by the time
            // `onNext` runs.
            setKind(kind);
            ask();
          }}
        />
      ))}
    </ChoicePage>
  );
}
