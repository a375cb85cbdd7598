/*
 * Draws a text with a switch at its right, using the row styles of GenericRow but no Touchable
 * around them. It keeps no state: a change goes out through onValueChange, and the caller must
 * hand the new value back. The text also names the switch for screen readers.
 */
import { View } from 'react-native';
import { Switch } from '../controls/Switch';
import type { GlyphName } from '../icons/glyphs.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { createRowStyles } from './GenericRow.tsx';
import { RowIcon } from './RowIcon.tsx';
import { RowTexts } from './RowTexts.tsx';

interface Props {
  border?: boolean;
  iconName?: GlyphName;
  text: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/** Only the switch reacts. */
export function SettingsToggleRow({ border, iconName, text, value, onValueChange }: Props) {
  const [styles] = useThemedStyles(createRowStyles);
  return (
    <View style={styles.inset}>
      <View style={[styles.row, border && styles.ruleBelow]}>
        {iconName && <RowIcon name={iconName} />}
        <View style={styles.content}>
          <RowTexts text={text} />
        </View>
        <Switch aria-label={text} value={value} onValueChange={onValueChange} />
      </View>
    </View>
  );
}
