/*
 * Gives gesture handlers the root view they need, and lets an echo catcher see each touch before
 * the children do.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { createEchoCatcher } from './doubleTaps.ts';

const style = { flex: 1 };

export function GestureRoot({ children }: { children: ReactNode }) {
  // The catcher is created once and kept, so what it remembers survives a new render. Returning
  // true in the capture phase claims the touch, and the children do not get it.
  const [isEcho] = useState(createEchoCatcher);
  return (
    <GestureHandlerRootView style={style}>
      <View style={style} onStartShouldSetResponderCapture={isEcho}>
        {children}
      </View>
    </GestureHandlerRootView>
  );
}
