import { createContext } from 'react';

export type KeypadVariant = 'flat' | 'primary' | 'secondary';

/** What the keys of a keypad know of it. */
export const KeyboardContext = createContext({
  disabled: false,
  value: '',
  variant: 'primary' as KeypadVariant,
  onChangeText: (_next: string) => {},
});

// Also the digits that an Arabic phone writes into the field.
const countDigits = (text: string) => text.match(/\p{Nd}/gu)?.length ?? 0;

/** Whether a keypad passes a press on. Without a limit everything passes, and so does every deletion. */
export function isAllowed(value: string, next: string, separator: string, maxDigits?: number) {
  if (!maxDigits || next.length < value.length) return true;
  return countDigits(next) <= maxDigits && !(value.includes(separator) && next.endsWith(separator));
}
