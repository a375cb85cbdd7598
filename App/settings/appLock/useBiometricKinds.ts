import { useEffect, useState } from 'react';
import { type BiometricKind, getBiometricKinds } from '../../device/biometrics';

/** Empty until the phone has answered, and on one that recognises nobody. */
export function useBiometricKinds() {
  const [kinds, setKinds] = useState<BiometricKind[]>([]);
  useEffect(() => {
    getBiometricKinds().then(setKinds);
  }, []);
  return kinds;
}
