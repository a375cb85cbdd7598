import { StyleSheet, View } from 'react-native';
import { BadgeDot } from '../controls/BadgeDot.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  name: GlyphName;
  size?: number;
  /** A dot on the icon. */
  showBadge?: boolean;
}

/** At the left of a row. Always as wide as the largest, so that the texts of all rows begin on one line. */
export function RowIcon({ name, size = 24, showBadge }: Props) {
  const { text3 } = useThemeColors();
  return (
    <View style={styles.place}>
      <View>
        <Icon name={name} size={size} color={text3} />
        {showBadge && <BadgeDot />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ place: { width: 24, alignItems: 'center' } });
