/*
 * Draws a pressable answer: an optional icon, a text that takes the free width, and a Next icon at
 * the right. Both icons share one size from isSmall. The row's own measures depend on the small
 * flag that createStyles receives.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { isSmall } from '../theme/screen.ts';
import { heights, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { RowIcon } from './RowIcon.tsx';

interface Props {
  iconDescriptor?: GlyphName;
  text: string;
  onPress: () => void;
}

/** One of several answers, under a heading. A tap chooses it and goes on. */
export function KYCRow({ iconDescriptor, text, onPress }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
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
 * The colours are not needed here, but the parameter must stay, since small comes second. The
 * height is a minimum and the text has no line limit, so a long answer makes the row taller.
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
