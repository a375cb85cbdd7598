import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { helpKeyboard } from './browserKeyboard.ts';
import { dropEchoes } from './doubleTaps.ts';

/** In a browser gestures need no root, and the first screen does not wait for their code. */
export function GestureRoot({ children }: { children: ReactNode }) {
  useEffect(helpKeyboard, []);
  useEffect(dropEchoes, []);
  return <View style={{ flex: 1, overflow: 'hidden' }}>{children}</View>;
}
