import type { ReactNode } from 'react';
import { View } from 'react-native';

/** In a browser gestures need no root, and the first screen does not wait for their code. */
export const GestureRoot = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1, overflow: 'hidden' }}>{children}</View>
);
