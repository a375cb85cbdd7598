/*
 * Draws a pressable row with an icon, a text, an optional second line and a Next icon. An icon
 * given by name is drawn here in the row's size and colour, while an element is placed as it comes
 * and must bring its own. The texts take the width that the icons leave.
 */
import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { edge, heights, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

export interface OptionRowProps {
  /** Its name, or a picture. */
  icon: GlyphName | ReactElement;
  text: string;
  subText?: string;
  onPress: () => void;
  /** False for what is done on the spot. */
  leadsOn?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One way to move money, which leads on. */
export function OptionRow({ icon, text, subText, onPress, leadsOn = true, style }: OptionRowProps) {
  const { foreground, text2, text3 } = useThemeColors();
  // Both sizes, 18 and 22, fit the 24-wide icon column, so the texts keep their left edge
  // whichever is used.
  const size = isSmall() ? 18 : 22;
  return (
    <Touchable onPress={onPress} style={[styles.row, style]}>
      <View style={styles.icon}>
        {typeof icon === 'string' ? <Icon name={icon} size={size} color={text2} /> : icon}
      </View>
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {text}
        </VLText>
        {subText && (
          <VLText textStyle="small" color={text2} numberOfLines={2}>
            {subText}
          </VLText>
        )}
      </View>
      {leadsOn && <Icon flush="right" name="Next" size={size} color={text3} />}
    </Touchable>
  );
}

/**
 * Built once when the module loads, so isSmall is asked only then for the height, but at each
 * drawing for the icons. A subText of two lines can stretch the row, as the height is a minimum.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: isSmall() ? 56 : heights.rowForm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[16],
    paddingHorizontal: edge.text,
    paddingVertical: space[12],
  },
  icon: { width: 24, alignItems: 'center' },
  texts: { flex: 1, gap: space[2] },
});
