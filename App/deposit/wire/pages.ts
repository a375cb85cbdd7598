import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

/** The way to a registered wire. The last three are for transfers that have to be proven. */
export interface DepositWirePages {
  DepositWireTransferInstructions: undefined;
  DepositWireBankingJustAmountForm: undefined;
  DepositWireBankingInstructions: undefined;
  DepositWireTransferProofRequest: undefined;
  DepositWireTransferProofPhoto: undefined;
  DepositWireTransferProofPhotoCheck: undefined;
}
export const useDepositWireNavigation = useFormStackNavigation<DepositWirePages>;
