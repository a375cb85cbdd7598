/*
 * Draws one tappable answer: an optional icon, the text and an arrow at the right edge. Its sizes
 * come in two sets, one for small screens and one for the rest, and colours come from the theme.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../ui/buttons/Touchable.tsx';
import type { GlyphName } from '../ui/icons/glyphs.ts';
import { Icon } from '../ui/icons/Icon.tsx';
import { RowIcon } from '../ui/rows/RowIcon.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import type { ThemeColors } from '../ui/theme/palettes.ts';
import { isSmall } from '../ui/theme/screen.ts';
import { heights, space } from '../ui/theme/space.ts';
import { useThemedStyles } from '../ui/theme/useThemedStyles.ts';

interface Props {
  /**
   * Without it the row begins with the text, and no room is held for an icon.
   */
  iconDescriptor?: GlyphName;
  text: string;
  onPress: () => void;
}

/** One of several answers, under a heading. A tap chooses it and goes on. */
export function KYCRow({ iconDescriptor, text, onPress }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  // Both icons share this size, so the row looks balanced at either end.
  const size = isSmall() ? 20 : 24;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      {iconDescriptor && <RowIcon name={iconDescriptor} size={size} />}
      <VLText textStyle="H6" color={foreground} style={styles.text}>
        {text}
      </VLText>
      <Icon flush="right" name="Next" size={size} color={text2} />
    </Touchable>
  );
}

/**
 * The height is a minimum, so a long answer that wraps makes the row grow. `flex: 1` on the text
 * gives it the space between the icons and keeps the arrow at the edge.
 */
const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      minHeight: small ? heights.rowWatch : heights.rowForm,
      paddingVertical: space[12],
      // In line with the heading.
      paddingHorizontal: small ? 32 : 40,
    },
    text: { flex: 1 },
  });
