/*
 * Draws a settings row with an icon, a text and a switch. The row holds no state: the switch shows
 * `value` and reports a change through `onValueChange`, and the caller has to pass the new value
 * back.
 */
import { StyleSheet, View } from 'react-native';
import { Switch } from '../controls/Switch';
import type { GlyphName } from '../icons/glyphs.ts';
import { RowIcon } from '../rows/RowIcon.tsx';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  iconName: GlyphName;
  text: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/**
 * Only the switch reacts to a press, not the row. It repeats `text` as its `aria-label`, because
 * the visible text is a separate element.
 */
export function SettingsModalToggleRow({ iconName, text, value, onValueChange }: Props) {
  const { foreground } = useThemeColors();
  return (
    <View style={styles.row}>
      <RowIcon name={iconName} />
      <VLText textStyle="pBold" color={foreground} numberOfLines={2} style={styles.text}>
        {text}
      </VLText>
      <Switch
        aria-label={text}
        value={value}
        onValueChange={onValueChange}
        style={isSmall() && { transform: [{ scale: 0.8 }] }}
      />
    </View>
  );
}

/**
 * The height is worked out once, when the module loads, while the switch's scale is looked up in
 * each render.
 */
const styles = StyleSheet.create({
  row: {
    height: isSmall() ? 50 : 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 24,
    paddingRight: 16,
  },
  text: { flex: 1 },
});
