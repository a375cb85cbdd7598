import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

/** What the user has set up on the phone; none in the browser. */
export async function getBiometricKind(): Promise<'face' | 'fingerprint' | null> {
  try {
    if (!(await hasHardwareAsync()) || !(await isEnrolledAsync())) return null;
    const kinds = await supportedAuthenticationTypesAsync();
    return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'face' : 'fingerprint';
  } catch {
    return null;
  }
}

/** True only when the phone recognised its owner. The phone's own passcode does not count. */
export const recogniseOwner = (reason: string): Promise<boolean> =>
  authenticateAsync({ promptMessage: reason, disableDeviceFallback: true }).then(
    ({ success }) => success,
    () => false,
  );
