import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { getKeyboardTop, onKeyboardMove } from '../../device/keyboard';
import { measureCovered } from './measureCovered.ts';

interface Props extends ComponentProps<typeof View> {
  enabled?: boolean;
}

/** Ends its content above the keyboard. */
export function VRKeyboardAvoidingView({ enabled = true, style, ...rest }: Props) {
  const view = useRef<ViewInstance>(null);
  // The page may have come while the keyboard was up.
  const keyboardTop = useRef(getKeyboardTop());
  const [covered, setCovered] = useState(0);
  const measure = () => measureCovered(view.current, keyboardTop.current, setCovered);
  useEffect(
    () =>
      onKeyboardMove((top) => {
        keyboardTop.current = top;
        measureCovered(view.current, top, setCovered);
      }),
    [],
  );
  return (
    <View
      {...rest}
      ref={view}
      // Some phones make the window smaller only after they have told of the keyboard.
      onLayout={measure}
      style={[{ flex: 1 }, style, enabled && { paddingBottom: covered }]}
    />
  );
}
