/** A phone recognises its owner itself. */
export const setBiometricAnswer: ((answer: 'recognised' | 'cancelled' | 'failed' | null) => void) | undefined =
  undefined;
