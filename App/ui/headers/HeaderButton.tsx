import { type GestureResponderEvent, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  name: GlyphName;
  label: string;
  onPress: (event: GestureResponderEvent) => void;
  /** The side of the screen at which it stands. */
  side: 'left' | 'right';
  style?: ViewStyle;
}

/** An icon at the side of a header: 24 to see, 44 to touch. */
export function HeaderButton({ name, label, onPress, side, style }: Props) {
  const { foreground } = useThemeColors();
  return (
    <Touchable aria-label={label} onPress={onPress} style={[styles.button, style]}>
      <Icon name={name} size={24} color={foreground} flush={side} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { width: 24, height: 24 } });
