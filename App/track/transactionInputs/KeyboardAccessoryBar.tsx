import { type ComponentProps, use, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewInstance } from 'react-native';
import { getKeyboardTop, useKeyboardVisible } from '../../device/keyboard';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { measureCovered } from '../../ui/utils/measureCovered.ts';
import { KeyboardAccessoryContext } from './KeyboardAccessoryContext.ts';
import { accessoryHeight } from './phoneHeight.ts';

interface Props {
  /** Height of the buttons at the bottom. Keyboards cover them; a browser has none, and the bar stands on top of them. */
  buttonsHeight?: number;
}

// A press would take the focus away from the field that the bar belongs to.
const keepsFocus = (
  Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : {}
) as ComponentProps<typeof View>;

/** Stands directly above the keyboard, at once and without moving. */
export function KeyboardAccessoryBar({ buttonsHeight = 0 }: Props) {
  const { rules } = useThemeColors();
  const { component } = use(KeyboardAccessoryContext);
  const isKeyboardUp = useKeyboardVisible();
  const screen = useRef<ViewInstance>(null);
  const [covered, setCovered] = useState(0);

  const measure = () => measureCovered(screen.current, getKeyboardTop(), setCovered);
  // Another field may bring another keyboard.
  useLayoutEffect(measure, [isKeyboardUp, component]);

  return (
    <View ref={screen} onLayout={measure} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {component && isKeyboardUp ? (
        <View
          {...keepsFocus}
          style={[styles.bar, { backgroundColor: rules, bottom: Platform.OS === 'web' ? buttonsHeight : covered }]}
        >
          {component}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: accessoryHeight,
    justifyContent: 'center',
  },
});
