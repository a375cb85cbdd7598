import { useLocale } from '../../ui/locale/context.ts';
import { isSlip } from './typed.ts';

/** With a point that parts no cents. Many type it also in regions that write 1500 without one, such as Italy. */
const thousands = /^(\s*[1-9]\d{0,2})\.(\d{3},?\s*)$/;

/**
 * Reads money as it stands in a field as a whole, as [text, number]. Keyboards have a point and a comma there: cleaned at
 * each press, the point in "1.500,25" would count as the decimal one on Android.
 */
export function useReadAmount() {
  const { decimalSeparator, normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  return (typed: string) => {
    const plain = decimalSeparator === ',' ? typed.replace(thousands, '$1$2') : typed;
    const text = normalizeOSKeyboardDecimalInput(plain, 2);
    // Nobody pays tenths of a cent: "1,500" in Germany was meant as more than a thousand.
    const isCut = text !== normalizeOSKeyboardDecimalInput(plain);
    return [text, isCut || isSlip(typed) ? Number.NaN : parseLocalizedNumber(text)] as const;
  };
}
