import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { useForm } from '../../ui/form/useForm.ts';

/** What the pages of a change of the second factor share. Nothing of it outlives the stack. */
export interface SecurityForm {
  phoneNumber: string;
  /** With its "+". */
  telCountryCode: string;
  /** The method that is being set up. */
  newMFA: TOVRA_MFA | '';
  /** Entered early on a road, and sent at its end. */
  newCode: string;
  existingCode: string;
  /** Why a code that was entered early was refused at the end, until the next one is entered. */
  refusal: string;
  /** How often one was. */
  refusals: number;
}

/** Under which the choice of a method outlives the app: a phone may end it while its user reads the mail that follows. */
export const CHOICE_KEY = 'secondFactor';

export interface SecurityPages {
  Security: { mfaTypeVisible?: boolean } | undefined;
  DeviceSecurityStack: undefined;
  ChangeMFATypeEnterAuthCode: { secret?: string } | undefined;
  ChangeMFATypeCheckEmail: undefined;
  EmailEnterAuthCode: undefined;
  SMS2faPhoneNumber: undefined;
  SMSEnterAuthCode: undefined;
  AuthenticatorCodeEntry: { secret?: string } | undefined;
  /** `code` and `secret` come along when the user has followed a mailed link, or entered its code. */
  EnableAuthenticator: { code?: string; secret?: string } | undefined;
  ApiKeys: undefined;
  WithdrawalPasswordStack: undefined;
  WithdrawalAddressesStack: undefined;
}

export const useSecurityNavigation = () =>
  useNavigation<NativeStackNavigationProp<{ [Page in keyof SecurityPages]: SecurityPages[Page] }>>();

export const useSecurityForm = () => {
  const [form, , replace] = useForm<SecurityForm & Record<string, unknown>>();
  return [form, replace] as const;
};
