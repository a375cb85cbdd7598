/*
 * Builds a switch from a pressable track and a round thumb. It keeps no state: a press only
 * reports the opposite value, and the thumb moves once the parent passes that value back.
 */
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchMargin } from '../buttons/Touchable.tsx';
import { motion } from '../theme/motion.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import type { SwitchProps } from './Switch';

/** The phone's switch, drawn for the browser. */
export function Switch({ value = false, onValueChange, disabled, style, ...rest }: SwitchProps) {
  const { ui1, up } = useThemeColors();
  return (
    <Pressable
      {...rest}
      role="switch"
      aria-checked={value}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={[styles.track, { backgroundColor: value ? up : ui1, opacity: disabled ? 0.5 : 1 }, style]}
    >
      <TouchMargin />
      <View style={[styles.thumb, { transform: [{ translateX: value ? 20 : 0 }] }]} />
    </Pressable>
  );
}

/**
 * These are CSS transitions, so the browser animates the change between two renders and no
 * animated value is needed.
 */
const moving = (property: string) =>
  ({ transitionProperty: property, transitionDuration: `${motion.fast}ms` }) as ViewStyle;

/**
 * The thumb travels 20 because the track's 51 less its padding of 4 and the thumb's 27 leaves just
 * that.
 */
const styles = StyleSheet.create({
  track: { width: 51, height: 31, padding: 2, borderRadius: 16, ...moving('background-color') },
  thumb: {
    width: 27,
    height: 27,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.2)',
    ...moving('transform'),
  },
});
