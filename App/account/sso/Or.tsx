import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Between one way to an account and the others. */
export function Or() {
  const { t } = useLocale();
  const { text2, ui1 } = useThemeColors();
  const line = <View style={[styles.line, { backgroundColor: ui1 }]} />;
  return (
    <View style={styles.row}>
      {line}
      <VLText textStyle="small" color={text2}>
        {t('OR')}
      </VLText>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    marginVertical: space[24],
    marginHorizontal: edge.text,
  },
  line: { flex: 1, height: 1 },
});
