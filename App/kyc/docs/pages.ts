import { type NavigatorScreenParams, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { createContext, use } from 'react';
import type { KycDocStatuses } from '../../core/tovraUser/types.ts';
import type { KycDocs } from '../fields.ts';
import { useKycStack } from '../stack.ts';
import type { StockVerificationPages } from '../stocks/pages.ts';

/** The way to send documents that the exchange lacks. */
export type MissingDocsPages = {
  MissingDocsStart: undefined;
  MissingDocsDAGStart: undefined;
  MissingDocsProofOfAddress: undefined;
  MissingDocsProofOfAddressPhoto: undefined;
  MissingDocsProofOfAddressPhotoCheck: undefined;
  MissingDocsSelfie: undefined;
  MissingDocsSelfiePhoto: undefined;
  MissingDocsSelfiePhotoCheck: undefined;
  MissingDocsSubmitted: undefined;
  MissingDocsVerifyIdentity: undefined;
  MissingDocsVerifyIdentityBackPhoto: undefined;
  MissingDocsVerifyIdentityBackPhotoCheck: undefined;
  MissingDocsVerifyIdentityFrontPhoto: undefined;
  MissingDocsVerifyIdentityFrontPhotoCheck: undefined;
  EuropeanStockFlowStack: NavigatorScreenParams<StockVerificationPages>;
};

export const useMissingDocsNavigation = () => useNavigation<NativeStackNavigationProp<MissingDocsPages>>();
export const useMissingDocsStack = useKycStack<MissingDocsPages>;

/** Whether the documents are missing on the way to tokenized stocks. */
export const MissingDocContext = createContext(false);
export const useMissingDocContext = () => use(MissingDocContext);

/** Where the next photo begins; nothing once all four documents are there. Both sides of an identity card go together. */
export function findMissingDoc(held: KycDocStatuses, taken: KycDocs) {
  if (!held.proofOfAddress && !taken.proofOfAddressImage) return 'MissingDocsProofOfAddress';
  const hasFront = held.idDocFront || taken.idFrontImage;
  const hasBack = held.idDocBack || taken.idBackImage;
  if (!hasFront || !hasBack) return 'MissingDocsVerifyIdentity';
  return held.idSelfie || taken.selfieImage ? undefined : 'MissingDocsSelfie';
}
