import type { ComponentProps } from 'react';
import { type Insets, Platform, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';

export type TouchableProps = ComponentProps<typeof TouchableOpacity>;

/** The kit's press feedback. Touch margins work in the browser, too. */
export function Touchable({ hitSlop, children, ...rest }: TouchableProps) {
  return (
    <TouchableOpacity role="button" activeOpacity={0.6} hitSlop={hitSlop} {...rest}>
      {Platform.OS === 'web' && hitSlop ? (
        <TouchMargin hitSlop={hitSlop} border={StyleSheet.flatten(rest.style as ViewStyle)?.borderWidth} />
      ) : null}
      {children}
    </TouchableOpacity>
  );
}

interface MarginProps {
  hitSlop: number | Insets;
  /** Places count from inside the border, touch margins from its outside. */
  border?: unknown;
}

/** For the browser: an unseen child that reaches beyond its parent. */
export function TouchMargin({ hitSlop, border }: MarginProps) {
  const line = typeof border === 'number' ? border : 0;
  const beyond = (side: keyof Insets) => -line - (typeof hitSlop === 'number' ? hitSlop : (hitSlop[side] ?? 0));
  return (
    <View
      style={{
        position: 'absolute',
        top: beyond('top'),
        right: beyond('right'),
        bottom: beyond('bottom'),
        left: beyond('left'),
      }}
    />
  );
}
