import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { helpKeyboard } from './browserKeyboard.ts';

/** In a browser gestures need no root, and the first screen does not wait for their code. */
export function GestureRoot({ children }: { children: ReactNode }) {
  useEffect(helpKeyboard, []);
  return <View style={{ flex: 1, overflow: 'hidden' }}>{children}</View>;
}
