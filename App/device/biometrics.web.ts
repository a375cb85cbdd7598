import type { BiometricKind } from './biometrics.ts';

export type { BiometricKind };

// A browser recognises nobody. The development page sets up a stand-in that answers, and it is kept as a phone keeps it.

type Answer = Awaited<ReturnType<typeof recogniseOwner>>;
const KEY = 'biometrics';
/** As long as a finger takes. */
const PAUSE = 500;

/** Null for a phone without. */
export const setBiometricAnswer = (answer: Answer | null) =>
  answer ? localStorage.setItem(KEY, answer) : localStorage.removeItem(KEY);

export const getBiometricKinds = async (): Promise<BiometricKind[]> =>
  localStorage.getItem(KEY) ? ['fingerprint'] : [];

export async function recogniseOwner(
  _reason: string,
  _cancelLabel: string,
): Promise<'recognised' | 'cancelled' | 'failed'> {
  await new Promise((resolve) => setTimeout(resolve, PAUSE));
  return (localStorage.getItem(KEY) as Answer | null) ?? 'failed';
}

export const stopRecognising = async (): Promise<void> => undefined;
