import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type NumberProp, Svg } from 'react-native-svg';

interface WordMarkProps {
  /** What a screen reader says: the mark stands in place of the word. */
  label: string;
  width: NumberProp;
  height: NumberProp;
  viewBox: string;
  children: ReactNode;
}

export const WordMark = ({ label, ...canvas }: WordMarkProps) => (
  <View accessible role="img" aria-label={label}>
    <Svg fill="none" {...canvas} />
  </View>
);
