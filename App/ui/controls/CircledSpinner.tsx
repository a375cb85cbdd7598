import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** In the middle of a page on which the user can only wait. */
export function CircledSpinner() {
  const { t } = useLocale();
  const { foreground, ui1 } = useThemeColors();
  return (
    <View role="progressbar" aria-label={t('loading...')} style={[styles.ring, { borderColor: ui1 }]}>
      <ActivityIndicator size="large" color={foreground} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 50 },
});
