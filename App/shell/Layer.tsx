import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Covers what stands before it, and only where it draws something: it takes no touches itself. */
export const Layer = ({ children }: { children: ReactNode }) => (
  <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
    {children}
  </View>
);
