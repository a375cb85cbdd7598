import { compareSync, hashSync, setRandomFallback } from 'bcryptjs';
import { getRandomBytes } from 'expo-crypto';

// The phone's JavaScript has no randomness of its own that would do.
setRandomFallback((length) => [...getRandomBytes(length)]);

const ROUNDS = 5;
export const PIN_LENGTH = 4;

export const hashPin = (pin: string): string => hashSync(pin, ROUNDS);
export const isRightPin = (pin: string, hash: string | undefined): boolean => !!hash && compareSync(pin, hash);
