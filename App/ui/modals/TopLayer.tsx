import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FullWindowOverlay } from 'react-native-screens';

/** Covers the whole app, the phone's own modals too. */
export function TopLayer({ children }: { children: ReactNode }) {
  const content = <GestureHandlerRootView style={styles.all}>{children}</GestureHandlerRootView>;
  if (process.env.EXPO_OS === 'ios')
    return (
      <FullWindowOverlay>
        <View style={StyleSheet.absoluteFill}>{content}</View>
      </FullWindowOverlay>
    );
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="none">
      {content}
    </Modal>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
