import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { TextStyleName } from '../text/textStyles.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { heights, radius, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { Touchable, type TouchableProps } from './Touchable.tsx';

interface Props extends Omit<TouchableProps, 'children'> {
  children?: string;
  height?: number;
  /** A named style, or a style laid over the caption's. */
  textStyle?: TextStyleName | StyleProp<TextStyle>;
}

/** A chip with a caption. */
export function CompactButton({ children, height = heights.chip, textStyle = 'xsBold', style, ...rest }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const [name, over] = textStyle && typeof textStyle === 'string' ? [textStyle] : (['xsBold', textStyle] as const);
  return (
    <Touchable {...rest} style={[styles.button, { height }, style]}>
      <VLText numberOfLines={1} textStyle={name} color={colors.foreground} style={over}>
        {children}
      </VLText>
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: space[12],
      borderWidth: 1,
      borderColor: colors.ui1,
      borderRadius: radius.chip,
    },
  });
