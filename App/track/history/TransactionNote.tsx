import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function TransactionNote({ note }: { note?: string | null }) {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  if (!note) return null;
  return (
    <View style={styles.note}>
      <VLText textStyle="xs" color={text2}>
        {tLegacy('coinview_holdings_tab_notes')}
      </VLText>
      <VLText textStyle="xs" color={text2}>
        {note}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({ note: { gap: space[2], paddingHorizontal: edge.coin, paddingTop: 11 } });
