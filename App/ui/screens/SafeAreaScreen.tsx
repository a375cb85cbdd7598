import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useInsets } from '../theme/useInsets.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** True keeps clear of the safe area; a number is the space itself, kept even where the safe area needs less. */
export interface Insets {
  top?: boolean | number;
  bottom?: boolean | number;
}

export const maybeStandardInsets: Insets = { top: true, bottom: true };

interface Props extends ComponentProps<typeof View> {
  setInsets?: Insets;
}

const spaceFor = (wanted: boolean | number | undefined, inset: number) =>
  typeof wanted === 'number' ? Math.max(wanted, inset) : wanted ? inset : 0;

export function SafeAreaScreen({ setInsets = maybeStandardInsets, style, ...rest }: Props) {
  const { background } = useThemeColors();
  const insets = useInsets();
  return (
    <View
      {...rest}
      style={[
        {
          flex: 1,
          backgroundColor: background,
          paddingTop: spaceFor(setInsets.top, insets.top),
          paddingBottom: spaceFor(setInsets.bottom, insets.bottom),
        },
        style,
      ]}
    />
  );
}
