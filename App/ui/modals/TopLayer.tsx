/*
 * Puts its children over everything else by the means each platform has: a `FullWindowOverlay` on
 * iOS, a transparent `Modal` elsewhere. On iOS `onBack` is not used.
 */
import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';

export interface TopLayerProps {
  children: ReactNode;
  /** After the phone's back button, or Escape. */
  onBack?: () => void;
}

/** Covers the whole app, the phone's own modals too. */
export function TopLayer({ children, onBack }: TopLayerProps) {
  // Gestures need a root of their own here, because on Android a `Modal` is a separate native
  // window, outside the app's root view.
  const content = <GestureHandlerRootView style={styles.all}>{children}</GestureHandlerRootView>;
  if (process.env.EXPO_OS === 'ios')
    return (
      <FullWindowOverlay>
        <View style={StyleSheet.absoluteFill}>{content}</View>
      </FullWindowOverlay>
    );
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="none" onRequestClose={onBack}>
      {content}
    </Modal>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
