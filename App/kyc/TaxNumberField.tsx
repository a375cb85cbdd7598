/*
 * Shows one number field with its error line beneath. The caller owns the value: each edit is
 * regrouped by `groupTaxNumber` before it is handed up, and comes back through `value`.
 */
import { useHiddenScreen } from '../device/secureScreen.ts';
import { WellVariants } from '../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../ui/inputs/WellInput.tsx';
import { useLocale } from '../ui/locale/context.ts';
import { FormError } from '../ui/pages/FormPage.tsx';
import { groupTaxNumber } from './taxNumber.ts';

interface Props {
  /**
   * Expected in grouped form, as `onChange` delivers it. The limit of 11 characters covers nine
   * digits and two separators, so it counts more than the digits.
   */
  value: string;
  onChange: (number: string) => void;
  isInvalid: boolean;
}

/** An American tax number, the only field of its page. */
export function TaxNumberField({ value, onChange, isInvalid }: Props) {
  const { t } = useLocale();
  useHiddenScreen();
  return (
    <>
      <WellInput
        autoFocus
        variant={WellVariants.SingleField}
        keyboardType="number-pad"
        maxLength={11}
        placeholder={t('numberDigts', { number: 9 })}
        returnKeyType="done"
        autoComplete="off"
        value={value}
        onChangeText={(typed) => onChange(groupTaxNumber(typed))}
        highlightBorder={isInvalid}
      />
      <FormError visible={isInvalid}>{t('pleaseEnterValidSSN')}</FormError>
    </>
  );
}
