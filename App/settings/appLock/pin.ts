import { getRandomBytes } from 'expo-crypto';
import { bcrypt, matchesBcrypt } from './bcrypt.ts';

export const PIN_LENGTH = 4;

export const hashPin = (pin: string): string => bcrypt(pin, getRandomBytes(16), 5);
export const isRightPin = (pin: string, hash: string | undefined): boolean => !!hash && matchesBcrypt(pin, hash);
