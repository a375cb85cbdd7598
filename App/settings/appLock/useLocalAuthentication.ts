import { useEffect, useEffectEvent, useState } from 'react';
import { selectLocalAuthentication } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { type BiometricKind, getBiometricKinds, recogniseOwner } from '../../device/biometrics.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import {
  clearFingerprintPrompt,
  onFingerprintError,
  showFingerprintPrompt,
  showTooManyAttempts,
} from './fingerprintPrompt.ts';

const MOST_ATTEMPTS = 5;

async function authenticate(kinds: BiometricKind[], title: string, onSuccess: () => void) {
  const isAndroid = process.env.EXPO_OS === 'android';
  if (isAndroid && kinds.includes('fingerprint')) showFingerprintPrompt(title);
  for (let attempt = 1; ; attempt++) {
    const outcome = await recogniseOwner(LocaleManager.singleton.t('account.signIn'));
    if (outcome === 'recognised') {
      clearFingerprintPrompt();
      return onSuccess();
    }
    if (!isAndroid) return;
    if (outcome === 'cancelled' || attempt >= MOST_ATTEMPTS) return showTooManyAttempts();
    onFingerprintError();
  }
}

/** Asks the phone for its owner whenever `enabled` becomes true. `force` does so while biometric unlock is off. */
export function useLocalAuthentication(enabled: boolean, onSuccess: () => void, title = '', force = false) {
  const isOn = useAppSelector(selectLocalAuthentication) || force;
  const [kinds, setKinds] = useState<BiometricKind[]>([]);
  useEffect(() => {
    getBiometricKinds().then(setKinds);
  }, []);

  const run = useEffectEvent(() => authenticate(kinds, title, () => succeed()));
  const succeed = useEffectEvent(onSuccess);
  useEffect(() => {
    if (enabled && isOn && kinds.length) run();
  }, [enabled, isOn, kinds]);
}
