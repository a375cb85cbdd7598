import { type ComponentProps, useState } from 'react';
import {
  type Insets,
  type LayoutChangeEvent,
  Platform,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { heights } from '../theme/space.ts';

export type TouchableProps = ComponentProps<typeof TouchableOpacity>;

const sides = ['top', 'right', 'bottom', 'left'] as const;
const beyond = (margins: number | Insets | null | undefined, side: keyof Insets) =>
  typeof margins === 'number' ? margins : (margins?.[side] ?? 0);

/**
 * The kit's press feedback. However small it looks, a finger finds it: what is missing to the least touch area lies
 * around it unseen. `hitSlop` is for more than that.
 */
export function Touchable({ hitSlop, onLayout, children, ...rest }: TouchableProps) {
  const [missing, setMissing] = useState<Insets>();
  if (Platform.OS === 'web')
    return (
      <TouchableOpacity role="button" activeOpacity={0.6} onLayout={onLayout} {...rest}>
        <TouchMargin hitSlop={hitSlop} />
        {children}
      </TouchableOpacity>
    );

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const { width, height } = event.nativeEvent.layout;
    const [across, down] = [width, height].map((size) => Math.max(0, (heights.touch - size) / 2));
    if (missing || across || down) setMissing({ top: down, right: across, bottom: down, left: across });
  };
  const margins = missing
    ? Object.fromEntries(sides.map((side) => [side, Math.max(beyond(hitSlop, side), beyond(missing, side))]))
    : hitSlop;
  return (
    <TouchableOpacity role="button" activeOpacity={0.6} hitSlop={margins} onLayout={measure} {...rest}>
      {children}
    </TouchableOpacity>
  );
}

/** For the browser, which knows no touch margins: an unseen child that reaches beyond its parent. */
export function TouchMargin({ hitSlop }: Pick<TouchableProps, 'hitSlop'>) {
  return <View style={hitSlop ? reaching(hitSlop) : styles.least} />;
}

const reaching = (margins?: number | Insets) => {
  const places = sides.map((side) => [side, `min(${-beyond(margins, side)}px, (100% - ${heights.touch}px) / 2)`]);
  return { position: 'absolute', ...Object.fromEntries(places) } as ViewStyle;
};

const styles = StyleSheet.create({ least: reaching() });
