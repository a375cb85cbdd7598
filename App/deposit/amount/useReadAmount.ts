import { useLocale } from '../../ui/locale/context.ts';
import { isSlip } from './typed.ts';

/**
 * Reads money as it stands in a field as a whole, as [text, number]. Keyboards have a point and a comma there: cleaned at
 * each press, the point in "1.500,25" would count as the decimal one on Android.
 */
export function useReadAmount() {
  const { normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  return (typed: string) => {
    const text = normalizeOSKeyboardDecimalInput(typed, 2);
    // Nobody pays tenths of a cent: "1,500" in Germany was meant as more than a thousand.
    const isCut = text !== normalizeOSKeyboardDecimalInput(typed);
    return [text, isCut || isSlip(typed) ? Number.NaN : parseLocalizedNumber(text)] as const;
  };
}
