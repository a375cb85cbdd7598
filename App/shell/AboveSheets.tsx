import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';
import { Layer } from './Layer.tsx';

/** Layers over the screens and their sheets. Android draws its sheets in windows of their own, above everything. */
export function AboveSheets({ children }: { children: ReactNode }) {
  if (process.env.EXPO_OS !== 'ios') return <Layer>{children}</Layer>;
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      <GestureHandlerRootView pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {children}
      </GestureHandlerRootView>
    </FullWindowOverlay>
  );
}
