/*
 * Draws a settings row that can be pressed as a whole: an icon, a text and, unless `hideChevron`
 * is set, a chevron at the right edge.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { RowIcon } from '../rows/RowIcon.tsx';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  iconName: GlyphName;
  text: string;
  onPress: () => void;
  showBadge?: boolean;
  hideChevron?: boolean;
}

export function SettingsModalChevronRow({ iconName, text, onPress, showBadge, hideChevron = false }: Props) {
  const { foreground, text3 } = useThemeColors();
  // One size for icon and chevron, so that they match: 18 on a small screen, 24 on others. The
  // row's height stays 56 either way.
  const size = isSmall() ? 18 : 24;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <RowIcon name={iconName} size={size} showBadge={showBadge} />
      <VLText textStyle="pBold" color={foreground} numberOfLines={2} style={styles.text}>
        {text}
      </VLText>
      {!hideChevron && <Icon flush="right" name="Next" size={size} color={text3} />}
    </Touchable>
  );
}

/**
 * `flex: 1` gives the text all the width left over, which pushes the chevron to the edge and makes
 * a long text wrap within its two lines.
 */
const styles = StyleSheet.create({
  row: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 24, paddingRight: 16 },
  text: { flex: 1 },
});
