/*
 * Names the pages of the registration with their parameters, and the values that its pages share;
 * the navigation hook is typed by the first.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import type { CodePages } from '../signIn/pages.ts';

export interface RegistrationPages extends CodePages {
  'Registration Region Check': undefined;
  /**
   * The parameters may be missing altogether, so the pages read them with a fallback to {}.
   */
  Register: { referralInFocus?: boolean } | undefined;
  'Registration Create Account': { referralInFocus?: boolean } | undefined;
  PushNotificationsPrompt: undefined;
  KycStack: undefined;
  IntlKycStack: undefined;
}

export interface RegistrationForm {
  attribution?: string;
  email: string;
  password: string;
  /**
   * Empty when there is no code.
   */
  referralCode: string;
  region: TOVRA_REGIONS;
}

export const useRegistrationNavigation = () =>
  useNavigation<NavigationProp<{ [Page in keyof RegistrationPages]: RegistrationPages[Page] }>>();
