import type { StyleProp, TextStyle } from 'react-native';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  length: number;
  /** From one more on it warns. */
  long: number;
  max: number;
  style?: StyleProp<TextStyle>;
}

export function Counter({ length, long, max, style }: Props) {
  const { color1, down, text2 } = useThemeColors();
  return (
    <VLText textStyle="small" color={length >= max ? down : length > long ? color1 : text2} style={style}>
      {length}
    </VLText>
  );
}
