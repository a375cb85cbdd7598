/*
 * Renders the controlled text field for an address's name; an undefined value is shown as an empty
 * string, which keeps the input controlled from the first render.
 */
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';

interface Props {
  value: string | undefined;
  onChangeText: (name: string) => void;
  /**
   * Highlights the border only. Which names are acceptable is up to the parent.
   */
  isWrong: boolean;
}

/** What an address is called in the address book. */
export function NameInput({ value = '', onChangeText, isWrong }: Props) {
  const { t } = useLocale();
  return (
    <WellInput
      variant={WellVariants.SingleField}
      autoCapitalize="none"
      placeholder={t('withdrawalAddresses.enterAddressName')}
      value={value}
      onChangeText={onChangeText}
      highlightBorder={isWrong}
    />
  );
}
