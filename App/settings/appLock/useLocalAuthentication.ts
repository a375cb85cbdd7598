import { useEffect, useEffectEvent, useRef } from 'react';
import { selectLocalAuthentication } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { type BiometricKind, recogniseOwner } from '../../device/biometrics';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import {
  clearFingerprintPrompt,
  onFingerprintError,
  showFingerprintPrompt,
  showTooManyAttempts,
} from './fingerprintPrompt.ts';
import { useBiometricKinds } from './useBiometricKinds.ts';

const MOST_ATTEMPTS = 5;

async function authenticate(kinds: BiometricKind[], title: string, onSuccess: () => void) {
  const isAndroid = process.env.EXPO_OS === 'android';
  if (isAndroid && kinds.includes('fingerprint')) showFingerprintPrompt(title);
  const { t } = LocaleManager.singleton;
  for (let attempt = 1; ; attempt++) {
    const outcome = await recogniseOwner(t('account.signIn'), t('form.cancel.button'));
    if (outcome === 'recognised') {
      clearFingerprintPrompt();
      return onSuccess();
    }
    if (!isAndroid) return;
    if (outcome === 'cancelled' || attempt >= MOST_ATTEMPTS) return showTooManyAttempts();
    onFingerprintError();
  }
}

/**
 * Asks the phone for its owner whenever `enabled` becomes true. `force` does so while biometric unlock is off. An answer
 * that comes after the page has closed does nothing more.
 */
export function useLocalAuthentication(enabled: boolean, onSuccess: () => void, title = '', force = false) {
  const isOn = useAppSelector(selectLocalAuthentication) || force;
  const kinds = useBiometricKinds();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const succeed = useEffectEvent(() => isOpen.current && onSuccess());
  const run = useEffectEvent(() => authenticate(kinds, title, () => succeed()));
  useEffect(() => {
    if (enabled && isOn && kinds.length) void run();
  }, [enabled, isOn, kinds]);
}
