import { type ReactNode, useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { asDialog } from '../../ui/modals/asDialog.ts';

/** Covers the whole app until it is answered: the phone's back button does nothing here. */
export function FirstRunPage({ label, children }: { label: string; children: ReactNode }) {
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => listener.remove();
  }, []);
  return (
    <View {...asDialog} aria-label={label} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
