import type { ComponentProps } from 'react';
import { Platform, TouchableOpacity, View } from 'react-native';

export type TouchableProps = ComponentProps<typeof TouchableOpacity>;

/** The kit's press feedback. Touch margins work in the browser, too. */
export function Touchable({ hitSlop, children, ...rest }: TouchableProps) {
  const margin =
    typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : hitSlop;
  return (
    <TouchableOpacity role="button" activeOpacity={0.6} hitSlop={hitSlop} {...rest}>
      {Platform.OS === 'web' && margin ? (
        <View
          style={{
            position: 'absolute',
            top: -(margin.top ?? 0),
            right: -(margin.right ?? 0),
            bottom: -(margin.bottom ?? 0),
            left: -(margin.left ?? 0),
          }}
        />
      ) : null}
      {children}
    </TouchableOpacity>
  );
}
