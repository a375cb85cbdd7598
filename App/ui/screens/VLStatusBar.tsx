import { StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { useInsets } from '../theme/useInsets.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  /** For the strip above the place where this stands. The phone draws no ground of its own behind the time. */
  backgroundColor?: string;
  barStyle?: StatusBarStyle;
}

export function VLStatusBar({ backgroundColor, barStyle }: Props) {
  const { statusBarContent } = useThemeColors();
  const { top } = useInsets();
  return (
    <View>
      {backgroundColor && <View style={[styles.strip, { height: top, backgroundColor }]} />}
      <StatusBar barStyle={barStyle ?? statusBarContent} hidden={false} />
    </View>
  );
}

const styles = StyleSheet.create({ strip: { position: 'absolute', bottom: 0, left: 0, right: 0 } });
