import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  animate: boolean;
  /** Where the spinner stands, such as `{ top: '33%' }`; in the middle unless told. */
  style?: StyleProp<ViewStyle>;
}

/** A spinner over its parent, which can still be touched. */
export function LoadingOverlay({ animate, style }: Props) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  if (!animate) return null;
  return (
    <View pointerEvents="none" role="progressbar" aria-label={t('loading...')} style={[styles.cover, style]}>
      <ActivityIndicator size="large" color={foreground} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 3, alignItems: 'center', justifyContent: 'center' },
});
