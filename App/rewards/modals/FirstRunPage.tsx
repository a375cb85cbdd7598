import { type ReactNode, useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { takeFocus } from '../../ui/modals/takeFocus.ts';

/** Covers the whole app until it is answered: the phone's back button does nothing here. */
export function FirstRunPage({ label, children }: { label: string; children: ReactNode }) {
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => listener.remove();
  }, []);
  return (
    <View ref={takeFocus} tabIndex={-1} role="dialog" aria-modal aria-label={label} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
