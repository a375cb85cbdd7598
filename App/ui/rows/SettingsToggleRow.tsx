import { View } from 'react-native';
import { Switch } from '../controls/Switch';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { createRowStyles } from './GenericRow.tsx';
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
  const [styles, { text3 }] = useThemedStyles(createRowStyles);
  return (
    <View style={styles.inset}>
      <View style={[styles.row, border && styles.ruleBelow]}>
        {iconName && <Icon name={iconName} size={24} color={text3} />}
        <View style={styles.content}>
          <RowTexts text={text} />
        </View>
        <Switch aria-label={text} value={value} onValueChange={onValueChange} />
      </View>
    </View>
  );
}
