import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { AddTransactionRow } from '../transactionInputs/AddTransactionRow.tsx';

interface Props {
  label: string;
  value: string;
  bottomBorder?: boolean;
  onPress?: () => void;
}

/** A row whose value is chosen elsewhere. */
export function SelectRow({ label, value, bottomBorder = true, onPress }: Props) {
  const { foreground } = useThemeColors();
  return (
    <Touchable onPress={onPress}>
      <AddTransactionRow label={label} bottomBorder={bottomBorder}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {value}
        </VLText>
      </AddTransactionRow>
    </Touchable>
  );
}
