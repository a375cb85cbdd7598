import { environment } from '../../core/environment.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface RealTimePages {
  PaySafeRealTimeDepositAmountForm: undefined;
  PaySafeRealTimeDepositSelectPage: undefined;
  PaySafeRealTimeDepositTransactionFailure: undefined;
  PaySafeRealTimeDepositTransactionSuccess: undefined;
  PaySafeRealTimeDepositLinkAccountPage: undefined;
}
export const useRealTimeNavigation = useFormStackNavigation<RealTimePages>;

export interface SepaPages {
  PaySafeSEPADepositAmountForm: undefined;
  PaySafeSEPADepositDetailsPage: undefined;
  PaySafeSEPADepositSuccessPage: undefined;
}
export const useSepaNavigation = useFormStackNavigation<SepaPages>;

/** Where the portal leads once it is over. */
const portalEnd = (end: string) => `${environment.tovraWebUrl}/deposit/real-time-transfer-paysafe/${end}`;
export const successUrl = portalEnd('success');
export const failureUrl = portalEnd('failure');

export interface PaySafeDepositForm {
  /** As typed. */
  amountToDeposit: string;
  /** What was typed, read as the region wrote it then. */
  amount?: number;
  iban: string;
  bic: string;
}
