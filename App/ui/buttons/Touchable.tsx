import { type ComponentProps, useState } from 'react';
import {
  type Insets,
  type LayoutChangeEvent,
  Platform,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewProps,
} from 'react-native';
import { heights } from '../theme/space.ts';

export interface TouchableProps extends Omit<ComponentProps<typeof TouchableOpacity>, 'role'> {
  /** Android throws at a name that it does not know: it has all of these but "option". */
  role?: 'button' | 'checkbox' | 'link' | 'menuitem' | 'none' | 'option' | 'radio' | 'tab';
  'aria-pressed'?: boolean;
}

/** What a phone is told in place of `role` and `aria-pressed`, which React Native's touchable keeps for itself. */
const toPhoneRole = (role: TouchableProps['role'] = 'button') => (role === 'option' ? 'menuitem' : role);

const beyond = (size: number) => Math.max(0, (heights.touch - size) / 2);

/**
 * The kit's press feedback. What a small control lacks of the least touch area lies around it, unseen. Where that would
 * cover a neighbour, `hitSlop` says how far it reaches.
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
    const [across, down] = [beyond(width), beyond(height)];
    if (missing || across || down) setMissing({ top: down, right: across, bottom: down, left: across });
  };
  const { role, 'aria-pressed': isPressed, ...props } = rest;
  // Whoever cannot see would take it for a button that is off.
  if (role === 'none' && props.disabled)
    return (
      <View accessible onLayout={onLayout} {...(props as ViewProps)}>
        {children}
      </View>
    );
  return (
    <TouchableOpacity
      accessibilityRole={toPhoneRole(role)}
      aria-selected={isPressed}
      activeOpacity={0.6}
      hitSlop={hitSlop ?? missing}
      onLayout={measure}
      {...props}
    >
      {children}
    </TouchableOpacity>
  );
}

/** For the browser, which knows no touch margins: an unseen child that reaches beyond its parent. */
export function TouchMargin({ hitSlop }: Pick<TouchableProps, 'hitSlop'>) {
  if (hitSlop == null) return <View style={styles.margin} />;
  const side = (name: keyof Insets) => -(typeof hitSlop === 'number' ? hitSlop : (hitSlop[name] ?? 0));
  const given = { top: side('top'), right: side('right'), bottom: side('bottom'), left: side('left') };
  return <View style={[styles.margin, given]} />;
}

const missing = `min(0px, (100% - ${heights.touch}px) / 2)` as unknown as number;
const styles = StyleSheet.create({
  margin: { position: 'absolute', top: missing, right: missing, bottom: missing, left: missing },
});
