import { StyleSheet, View } from 'react-native';
import { ExchangeCoinImage } from '../coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../price/useTovraCoinBySymbol.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

/** An exchange coin by its id. */
export function CoinRow({ symbol }: { symbol: string }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const coin = useTovraCoinBySymbol(symbol);
  return (
    <View style={styles.row}>
      <View style={styles.frame}>
        <ExchangeCoinImage coin={coin} />
      </View>
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {coin?.name}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {coin?.id}
        </VLText>
      </View>
    </View>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: { height: small ? 66 : 72, flexDirection: 'row', alignItems: 'center', gap: 12 },
    frame: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.text2,
      borderRadius: 20,
    },
    texts: { flex: 1, gap: 2 },
  });
