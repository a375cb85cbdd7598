import { createContext } from 'react';
import type { ViewInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface Shimmer {
  colors: readonly [string, string];
  /** Runs from 0 to 1, again and again. */
  phase: SharedValue<number>;
  /** The box that all shapes inside share one shine in. */
  box: ViewInstance | null;
  width: number;
  height: number;
}

export const ShimmerContext = createContext<Shimmer | undefined>(undefined);
