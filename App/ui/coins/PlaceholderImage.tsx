import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { initialsOf, PlaceholderImageSize } from './placeholder.ts';

interface Props {
  name?: string;
  size?: PlaceholderImageSize;
  style?: StyleProp<ViewStyle>;
}

/** The letters of a coin that has no logo. */
export function PlaceholderImage({ name, size = PlaceholderImageSize.sm, style }: Props) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  return (
    <View aria-hidden style={[styles.circle, styles[size], style]}>
      <VLText
        textStyle={size === PlaceholderImageSize.lg ? 'p' : 'xs'}
        color={foreground}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
      >
        {initialsOf(name)}
      </VLText>
    </View>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 45, backgroundColor: colors.ui1 },
    smImage: { width: small ? 20 : 24, height: small ? 20 : 24 },
    lgImage: { width: 42, height: 42 },
  });
