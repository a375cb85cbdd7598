import { StyleSheet, View } from 'react-native';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { useLocale } from '../../ui/locale/context.ts';
import type { DisplayCoin } from '../../ui/price/currencySign.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { Candle } from '../candles/types.ts';

interface Props {
  candle: Candle;
  coin?: DisplayCoin;
  baseCoin?: DisplayCoin;
}

const fitting = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 } as const;
const figure = { ...fitting, textStyle: 'pBold', style: tabular } as const;

export function SelectedCandleStats({ candle, coin, baseCoin }: Props) {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const { open, high, low, close, coinVolume } = candle;
  const price = (value: number) => <OldPrice {...figure} price={value} displayCoin={baseCoin} />;
  const rows = [
    [
      ['open', price(open)],
      ['coinview_details_tab_high', price(high)],
    ],
    [
      ['candle_close', price(close)],
      ['coinview_details_tab_low', price(low)],
    ],
    [
      ['coinview_details_tab_volume', <OldPrice key="volume" {...figure} price={coinVolume} displayCoin={coin} />],
      [
        'coinview_details_tab_change',
        <PriceDelta
          key="change"
          {...figure}
          price={close}
          previousPrice={open}
          priceDeltaType={priceDeltaTypes.PERCENT}
          showSign={false}
        />,
      ],
    ],
  ] as const;
  return (
    <View>
      {rows.map((columns) => (
        <View key={columns[0][0]} style={styles.row}>
          {columns.map(([label, value]) => (
            <View key={label} style={styles.column}>
              <VLText {...fitting} textStyle="p" color={text2}>
                {tLegacy(label)}
              </VLText>
              <View style={styles.value}>{value}</View>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[24] },
  column: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', gap: space[8] },
  value: { flexShrink: 1 },
});
