import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { MessariCoinProfile } from './types.ts';

export function CoinProfileHeader({ coinId, profile }: { coinId: string; profile: MessariCoinProfile }) {
  const { foreground, text2 } = useThemeColors();
  const coin = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId }));
  const symbol = getCoinDisplaySymbol(coin);
  return (
    <View style={styles.row}>
      <View style={styles.names}>
        <VLText
          role="heading"
          textStyle="H5"
          color={foreground}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
        >
          {coin?.name || symbol} ({symbol})
        </VLText>
        <VLText textStyle="H5" color={text2}>
          {profile.tagline}
        </VLText>
      </View>
      <ConnectedCoinImage coinId={coinId} style={styles.logo} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[16] },
  names: { flex: 1, gap: space[2] },
  logo: { width: 50, height: 50 },
});
