import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { isSlip } from './amount.ts';

/**
 * The amount as it reads once it stands there as a whole. This field's keyboard has a point and a comma: cleaned at each
 * press, the point in "1.500,25" would count as the decimal one.
 */
export function useTypedEuros() {
  const { normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  const [typed] = useForm<string>('amountToDeposit');
  const text = normalizeOSKeyboardDecimalInput(typed, 2);
  return [text, isSlip(typed) ? Number.NaN : parseLocalizedNumber(text)] as const;
}
