import { StyleSheet, View } from 'react-native';
import type { Coin } from '../../markets/coins/types.ts';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** A coin in a list to choose from. */
export function CoinLine({ coin }: { coin: Coin }) {
  const { foreground, text2 } = useThemeColors();
  return (
    <View style={styles.line}>
      <ConnectedCoinImage coinId={coin.id} />
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
        {coin.name}
      </VLText>
      <VLText textStyle="small" color={text2}>
        {getCoinDisplaySymbol(coin)}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 64, flexDirection: 'row', alignItems: 'center', gap: space[8] },
  name: { flexShrink: 1, marginLeft: space[4] },
});
