import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Covers what stands before it, and only where it draws something: it takes no touches itself. What is covered whole is not read out either. */
export const Layer = ({ isCovered, children }: { isCovered?: boolean; children: ReactNode }) => (
  <View aria-hidden={isCovered} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
    {children}
  </View>
);
