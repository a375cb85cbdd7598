import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { TOVRA_MFA, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import type { NextStep } from './nextStep.ts';

/** What the pages of signing in ask for. Those of a code stand in the stack of registering, too. */
export interface CodePages {
  UnknownDeviceEmailSent: undefined;
  'Check Email MFA': { attribution?: string } | undefined;
  'Enter Login MFA Code': { attribution?: string; twoFactorType?: TOVRA_MFA } | undefined;
}

export interface ResetPages {
  ResetPasswordView:
    | {
        /** The code is of the tracker's account, not of the one on the exchange. */
        vl?: boolean;
        email?: string;
        region?: TOVRA_REGIONS;
        /** From a mailed link: nobody types it. */
        token?: string;
      }
    | undefined;
  PasswordResetConfirmationView: undefined;
}

export interface LoginPages extends CodePages, ResetPages {
  'Sign In Home': { attribution?: string; preventDismissal?: boolean; username?: string } | undefined;
  'Forgot Password': { email?: string } | undefined;
  'Confirm Email': { email: string };
}

export const useLoginNavigation = () =>
  useNavigation<NavigationProp<{ [Page in keyof LoginPages]: LoginPages[Page] }>>();

/** Opens the page of what a sign-in still asks for. */
export function useOpenStep() {
  const { navigate } = useNavigation<NavigationProp<{ [Page in keyof CodePages]: CodePages[Page] }>>();
  return ({ page, twoFactorType }: NextStep, attribution?: string) => {
    if (page === 'UnknownDeviceEmailSent') navigate(page);
    else if (page === 'Check Email MFA') navigate(page, { attribution });
    else navigate(page, { attribution, twoFactorType });
  };
}
