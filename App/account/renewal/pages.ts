import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';

export interface PasswordPages {
  ForceRotatePassword: undefined;
  ForceRotatePasswordCheckEmail: undefined;
}
export interface AuthenticatorPages {
  ForceRotateAuthenticator: undefined;
  PrevAuthenticatorInput: undefined;
  AuthenticatorSecret: undefined;
  AuthenticatorInput: undefined;
  AuthenticatorResetComplete: undefined;
}
export const usePasswordNavigation = () =>
  useNavigation<NavigationProp<{ [Page in keyof PasswordPages]: PasswordPages[Page] }>>();
export const useAuthenticatorNavigation = () =>
  useNavigation<NavigationProp<{ [Page in keyof AuthenticatorPages]: AuthenticatorPages[Page] }>>();

/** Whether the exchange insists. Of whoever has signed out meanwhile it wants nothing. */
export const useIsRenewalDue = (selectIsNeeded: (state: RootState) => boolean) =>
  useAppSelector((state) => selectIsNeeded(state) && selectIsUserTovraAuthenticated(state));
