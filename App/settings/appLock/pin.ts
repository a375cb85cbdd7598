import { compareSync, hashSync, setRandomFallback } from 'bcryptjs';
import { getRandomBytes } from 'expo-crypto';

// The phone's JavaScript has no randomness of its own that would do.
setRandomFallback((length) => [...getRandomBytes(length)]);

const ROUNDS = 5;
export const PIN_LENGTH = 4;
const decimalSigns = ['.', ',', '٫'];

export const hashPin = (pin: string): string => hashSync(pin, ROUNDS);

/** The keypad's decimal sign may be part of a PIN. After a change of the phone's region, the key has another sign. */
export function isRightPin(pin: string, hash: string | undefined): boolean {
  if (!hash) return false;
  const typed = decimalSigns.find((sign) => pin.includes(sign));
  const others = typed ? decimalSigns.filter((sign) => sign !== typed).map((sign) => pin.replaceAll(typed, sign)) : [];
  return [pin, ...others].some((entry) => compareSync(entry, hash));
}
