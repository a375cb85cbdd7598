import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { ConnectExchangeList } from './ConnectExchangeList.tsx';

export function AddCoinWatchHeader() {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={styles.header}>
      <VLText role="heading" textStyle="H5" color={foreground} style={styles.heading}>
        {tLegacy('connect_exchange')}
      </VLText>
      <ConnectExchangeList />
      <View style={styles.line}>
        <Divider />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: space[24], paddingBottom: space[12] },
  heading: { marginHorizontal: edge.text },
  line: { marginLeft: edge.text },
});
