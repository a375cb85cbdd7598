/*
 * Fills a GenericRow with the caller's icon, two texts and a Next icon. GenericRow decides from
 * onPress whether the row can be touched. The Next icon is drawn in either case.
 */
import type { ReactNode } from 'react';
import { Icon } from '../icons/Icon.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { GenericRow } from './GenericRow.tsx';
import { RowTexts } from './RowTexts.tsx';

interface Props {
  icon: ReactNode;
  text: string;
  subText?: string;
  onPress?: () => void;
}

export function RegionRow({ icon, text, subText, onPress }: Props) {
  const { text2 } = useThemeColors();
  return (
    <GenericRow
      iconDescriptor={icon}
      iconAction={<Icon flush="right" name="Next" size={isSmall() ? 20 : 24} color={text2} />}
      onPress={onPress}
    >
      <RowTexts text={text} subText={subText} subTextStyle="xs" />
    </GenericRow>
  );
}
