import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { windowDimensions } from '../theme/screen.ts';
import { heights, radius, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Touchable, type TouchableProps } from './Touchable.tsx';

export interface OverridableButtonProps extends Omit<TouchableProps, 'children'> {
  children?: ReactNode;
  /** Replace the palette's for this button alone. */
  colorsOverride?: Partial<ThemeColors>;
  width?: number | ((screen: { width: number }) => number);
  height?: number;
  textStyle?: 'buttonM' | 'pBold' | 'smallBold' | 'xsBold' | 'small';
}

export function OverridableButton({
  children,
  colorsOverride,
  width,
  height = heights.button,
  textStyle = 'buttonM',
  style,
  ...rest
}: OverridableButtonProps) {
  const colors = { ...useThemeColors(), ...colorsOverride };
  const wide = typeof width === 'function' ? width(windowDimensions) : width;
  return (
    <Touchable {...rest} style={[styles.button, { width: wide, height, backgroundColor: colors.foreground }, style]}>
      <VLText textStyle={textStyle} color={colors.background} textAlign="center" numberOfLines={1} adjustsFontSizeToFit>
        {children}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space[16],
    borderRadius: radius.button,
  },
});
