/*
 * Fills a GenericRow with a named icon, two texts and a Next icon. The rule below and the Next
 * icon are only defaults, since rest is spread after them. A caller can pass border={false} or
 * another iconAction.
 */
import type { StyleProp, TextStyle } from 'react-native';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { GenericRow, type GenericRowProps } from './GenericRow.tsx';
import { RowIcon } from './RowIcon.tsx';
import { RowTexts } from './RowTexts.tsx';

/**
 * iconDescriptor is left out to be declared again as a glyph name, and children because RowTexts
 * takes that place.
 */
interface Props extends Omit<GenericRowProps, 'iconDescriptor' | 'children'> {
  iconDescriptor?: GlyphName;
  /** A dot on the icon. */
  showBadge?: boolean;
  text: string;
  subText?: string;
  subtextStyle?: StyleProp<TextStyle>;
}

export function SettingsRow({ iconDescriptor, showBadge, text, subText, subtextStyle, ...rest }: Props) {
  const { text2 } = useThemeColors();
  const size = isSmall() ? 20 : 24;
  return (
    <GenericRow
      border="bottom"
      iconDescriptor={iconDescriptor && <RowIcon name={iconDescriptor} size={size} showBadge={showBadge} />}
      iconAction={<Icon flush="right" name="Next" size={size} color={text2} />}
      {...rest}
    >
      <RowTexts text={text} subText={subText} style={subtextStyle} />
    </GenericRow>
  );
}
