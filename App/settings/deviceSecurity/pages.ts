import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { createContext } from 'react';
import type { SecurityPages } from '../../account/security/pages.ts';

/** What is switched off once the user has proved who he is. */
export const DisableAuthAction = { DISABLE_PIN: 0, DISABLE_LOCAL_AUTH: 1 } as const;
export type DisableAuthAction = (typeof DisableAuthAction)[keyof typeof DisableAuthAction];

export interface DeviceSecurityPages extends Pick<SecurityPages, 'AuthenticatorCodeEntry' | 'EnableAuthenticator'> {
  DeviceSecurity: undefined;
  Pinvault: undefined;
  ConfirmPasscode: undefined;
  'Disable Passcode': { action: DisableAuthAction };
  LocalAuthRequireOn: undefined;
}

export const useDeviceSecurityNavigation = () =>
  useNavigation<NativeStackNavigationProp<{ [Page in keyof DeviceSecurityPages]: DeviceSecurityPages[Page] }>>();

/** The first entry of a new PIN, and how to change it. Gone when the stack closes. */
export const NewPinContext = createContext<[pin: string, setPin: (pin: string) => void]>(['', () => undefined]);
