import { StyleSheet, View } from 'react-native';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { heights, space } from '../../ui/theme/space.ts';
import { type ThemeProps, withThemeColors } from '../../ui/theme/withThemeColors.tsx';
import type { Coin } from '../coins/types.ts';
import { columns } from './columns.ts';

interface Props extends ThemeProps {
  coin: Coin;
  coinPrice: number;
  coinPrice24h: number;
  displayCoin?: Coin;
  /** Turns amounts in the exchange currency into the display coin. */
  fiatToExchangeCurrencyRate: number;
  /** A fraction. */
  percentChange?: number;
}

function Row({
  coin,
  coinPrice,
  coinPrice24h,
  displayCoin,
  fiatToExchangeCurrencyRate,
  percentChange,
  colors: { theme, foreground, text2 },
}: Props) {
  const { rank, marketCapExc } = coin;
  const place = rank === undefined || rank === null ? PRICE_FALLBACK_SYMBOL : String(rank);
  const amount = { displayCoin, numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7, style: tabular };
  return (
    <View style={styles.row}>
      <View style={[columns.first, styles.coin]}>
        <VLText
          textStyle="small"
          color={text2}
          style={[styles.rank, place.length > 2 && { fontSize: place.length > 3 ? 9 : 10 }]}
        >
          {place}
        </VLText>
        <ConnectedCoinImage coinId={coin.id} />
        <View style={styles.names}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
            {getCoinDisplaySymbol(coin)}
          </VLText>
          <VLText textStyle="small" color={text2} numberOfLines={1}>
            {coin.name}
          </VLText>
        </View>
      </View>
      <View style={columns.second}>
        <OldPrice {...amount} textStyle="pBold" price={coinPrice} />
        <PriceDelta
          {...amount}
          color={text2}
          textStyle={theme === light ? 'smallBold' : 'small'}
          priceDeltaType="percent"
          percentChange={percentChange}
          previousPrice={coinPrice24h}
          price={coinPrice}
          showCurrencySign={false}
        />
      </View>
      <View style={columns.third}>
        <OldPrice
          {...amount}
          forceFiat
          textStyle="pBold"
          price={
            marketCapExc
              ? marketCapExc * fiatToExchangeCurrencyRate
              : (coin.circulatingSupply ?? Number.NaN) * coinPrice
          }
        />
        <OldPrice
          {...amount}
          forceFiat
          textStyle="small"
          color={text2}
          price={(coin.volume24hr ?? Number.NaN) * fiatToExchangeCurrencyRate}
        />
      </View>
    </View>
  );
}

/** One coin of the markets list. */
export const MarketRow = withThemeColors(Row);

const styles = StyleSheet.create({
  // Two lines stand a little above the middle, for the lower one is lighter.
  row: { height: heights.rowMarket, flexDirection: 'row', alignItems: 'center', paddingBottom: 2 },
  coin: { flexDirection: 'row', alignItems: 'center' },
  // The logos line up, and long ranks do not touch them.
  rank: { ...tabular, minWidth: 22, fontSize: 12 },
  names: { flexShrink: 1, marginLeft: space[8] },
});
