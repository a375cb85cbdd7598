/*
 * Draws a white text on a gradient box of fixed size. A text too wide for the 36 points shrinks
 * instead of stretching the box. The default gradient is read from lightColors and not from the
 * current theme, so it stays the same in each.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { lightColors } from '../theme/palettes.ts';
import { radius } from '../theme/space.ts';

interface Props {
  text: string;
  /** Spread from left to right. */
  gradientColor?: readonly [string, string, ...string[]];
}

export function SmallBadge({ text, gradientColor = lightColors.gradientOrange }: Props) {
  return (
    <LinearGradient colors={gradientColor} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.box}>
      <VLText textStyle="xsBold" color="white" numberOfLines={1} adjustsFontSizeToFit>
        {text}
      </VLText>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 36,
    height: 18,
    marginLeft: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.badge,
  },
});
