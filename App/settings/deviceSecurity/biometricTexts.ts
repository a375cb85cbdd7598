import type { BiometricKind } from '../../device/biometrics';

/** The keys of what the phone's own way to recognise its owner is called, and of the offer to use it. */
const texts = {
  face: { name: 'security.faceId', offer: 'security.enableFaceId', question: 'security.useFaceIdOverPin' },
  fingerprint: {
    name: 'security.fingerprintLogin',
    offer: 'security.fingerprintLogin',
    question: 'security.useFingerprintOverPin',
  },
  touch: { name: 'security.touchId', offer: 'security.enableTouchId', question: 'security.useTouchIdOverPin' },
};

export function describeBiometrics(kinds: BiometricKind[], os = process.env.EXPO_OS) {
  const way =
    os === 'ios'
      ? kinds.includes('face')
        ? 'face'
        : 'touch'
      : kinds.includes('fingerprint')
        ? 'fingerprint'
        : 'touch';
  return { way, ...texts[way] } as const;
}
