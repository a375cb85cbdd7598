import { useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

/** The last measured place of a view, and what to give it as `onLayout`. */
export function useLayout(keepFirst = false) {
  const [layout, setLayout] = useState<LayoutRectangle>();
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setLayout((last) => (keepFirst && last ? last : nativeEvent.layout));
  return [layout, onLayout] as const;
}
