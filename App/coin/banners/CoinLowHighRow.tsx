import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { selectFigureCoin } from '../figures/figures.ts';
import { selectHigh, selectLow } from './lowHigh.ts';

interface Props {
  /** Of the time frame in view. */
  candleSizeMinutes: number;
  displayInFiat: boolean;
}

/** The lowest and the highest price of the time frame. */
export function CoinLowHighRow({ candleSizeMinutes, displayInFiat }: Props) {
  const { coinId, baseCoinId, exchangeId } = use(CoinViewContext);
  const { foreground, text2 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const pair = { coinId, baseCoinId, exchangeId, displayInFiat, candleSizeMinutes };
  const displayCoin = useAppSelector((state) => selectFigureCoin(state, pair));
  const low = useAppSelector((state) => selectLow(state, pair));
  const high = useAppSelector((state) => selectHigh(state, pair));

  const drawFigure = (textKey: string, price: number | undefined) => (
    <View style={styles.figure}>
      <VLText textStyle="xs" color={text2}>
        {tLegacy(textKey).toLocaleUpperCase(appLanguage)}
      </VLText>
      <OldPrice
        textStyle="xs"
        color={foreground}
        price={price}
        displayCoin={displayCoin}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[tabular, styles.price]}
      />
    </View>
  );
  return (
    <View style={styles.row}>
      {drawFigure('coinview_details_tab_low', low)}
      {drawFigure('coinview_details_tab_high', high)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: space[12],
    paddingHorizontal: edge.coin,
    paddingTop: space[12],
  },
  figure: { flexShrink: 1, flexDirection: 'row', gap: space[4] },
  price: { flexShrink: 1 },
});
