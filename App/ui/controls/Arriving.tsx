import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingIndicator } from './LoadingIndicator.tsx';

const PATIENCE = 500;

/** Stands for what is still being loaded. Nothing flashes up for what comes at once. */
export function Arriving({ children }: { children?: ReactNode }) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    isLate && (
      <View style={{ flex: 1 }}>
        {children}
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <LoadingIndicator loading />
        </View>
      </View>
    )
  );
}
