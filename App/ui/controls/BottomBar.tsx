import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { edge, space } from '../theme/space.ts';
import { useInsets } from '../theme/useInsets.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  /** So that what scrolls below can end above the bar. */
  onHeight?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Lies over the bottom of a screen and holds its button. */
export function BottomBar({ onHeight, style, children }: Props) {
  const { background, rules } = useThemeColors();
  const { bottom } = useInsets();
  return (
    <View
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
      style={[
        styles.bar,
        { backgroundColor: background, borderTopColor: rules, paddingBottom: Math.max(bottom, space[12]) },
        style,
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: space[12],
    paddingHorizontal: edge.text,
    borderTopWidth: 1,
  },
});
