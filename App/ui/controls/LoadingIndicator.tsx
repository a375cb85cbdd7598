import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Lies over its parent while something loads or is sent. */
export function LoadingIndicator({ loading }: { loading: boolean }) {
  const { foreground, rules } = useThemeColors();
  const { t } = useLocale();
  if (!loading) return null;
  return (
    <View role="progressbar" aria-label={t('loading...')} style={styles.cover}>
      <View style={[styles.disc, { backgroundColor: `${rules}F2` }]}>
        <ActivityIndicator size="large" color={foreground} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 3, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
});
