/*
 * Fills a GenericRow with two texts and, while selected, a check mark at the right; rest is spread
 * last, so an iconAction from the caller takes the place of the mark.
 */
import { Icon } from '../icons/Icon.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { GenericRow, type GenericRowProps } from './GenericRow.tsx';
import { RowTexts } from './RowTexts.tsx';

interface Props extends Omit<GenericRowProps, 'children'> {
  selected?: boolean;
  text: string;
  subText?: string;
}

export function SettingsCheckmarkRow({ selected = false, text, subText, ...rest }: Props) {
  const { up } = useThemeColors();
  return (
    <GenericRow
      iconAction={selected && <Icon flush="right" name="Checkmark" size={isSmall() ? 20 : 24} color={up} />}
      {...rest}
    >
      <RowTexts text={text} subText={subText} />
    </GenericRow>
  );
}
