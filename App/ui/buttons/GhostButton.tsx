import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { radius, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { Touchable, type TouchableProps } from './Touchable.tsx';

interface Props extends Omit<TouchableProps, 'children'> {
  children?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  /** Follows the text, and stays whole when that is cut. */
  icon?: ReactNode;
}

/** Low and outlined, for second choices. */
export function GhostButton({ children, icon, style, textStyle, ...rest }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <Touchable {...rest} style={[styles.button, style]}>
      <VLText
        textStyle="small"
        color={colors.text2}
        textAlign="center"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={[styles.text, textStyle]}
      >
        {children}
      </VLText>
      {icon}
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) => {
  const height = small ? 34 : 38;
  return StyleSheet.create({
    button: {
      flex: 1,
      height,
      minHeight: height,
      maxHeight: height,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: small ? space[4] : space[8],
      paddingHorizontal: small ? space[8] : space[12],
      borderWidth: 1,
      borderColor: colors.ui1,
      borderRadius: radius.chip,
    },
    text: { flexShrink: 1 },
  });
};
