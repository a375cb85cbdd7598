import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../../ui/buttons/Touchable.tsx';
import type { TextStyleName } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { Gradient } from '../../ui/theme/palettes.ts';
import { heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<TouchableProps, 'children' | 'style'> {
  fill: Gradient;
  width?: DimensionValue;
  textStyle?: TextStyleName;
  children: ReactNode;
}

export function GradientFillButton({ fill, width, textStyle = 'pBold', children, ...rest }: Props) {
  const { foreground2 } = useThemeColors();
  return (
    <Touchable {...rest} style={{ width }}>
      <LinearGradient colors={fill} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.shape}>
        <VLText textStyle={textStyle} color={foreground2} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
          {children}
        </VLText>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  shape: {
    height: heights.button,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space[16],
    borderRadius: radius.button,
  },
});
