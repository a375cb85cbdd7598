import {
  AuthenticationType,
  authenticateAsync,
  cancelAuthenticate,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

export type BiometricKind = 'face' | 'fingerprint';

/** What the user has set up on the phone; none in the browser. */
export async function getBiometricKinds(): Promise<BiometricKind[]> {
  try {
    if (!(await hasHardwareAsync()) || !(await isEnrolledAsync())) return [];
    const kinds = await supportedAuthenticationTypesAsync();
    return [
      ...(kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? ['face' as const] : []),
      ...(kinds.includes(AuthenticationType.FINGERPRINT) ? ['fingerprint' as const] : []),
    ];
  } catch {
    return [];
  }
}

/** Whether the phone recognised its owner. The phone's own passcode does not count. */
export async function recogniseOwner(
  reason: string,
  cancelLabel: string,
): Promise<'recognised' | 'cancelled' | 'failed'> {
  const options = { promptMessage: reason, cancelLabel, fallbackLabel: '', disableDeviceFallback: true };
  const result = await authenticateAsync(options).catch(() => null);
  if (result?.success) return 'recognised';
  return result && /_cancel$/.test(result.error) ? 'cancelled' : 'failed';
}

/** Ends a question that is still open. Only Android can. */
export const stopRecognising = async (): Promise<void> => {
  if (process.env.EXPO_OS === 'android') await cancelAuthenticate().catch(() => undefined);
};
