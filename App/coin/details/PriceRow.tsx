import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { updatePriceDeltaType } from '../../core/settings/actions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { space } from '../../ui/theme/space.ts';
import { BASE_COIN_MODES, CoinViewContext } from '../coinView/CoinViewContext.ts';
import { DisplayCoinPrice } from '../figures/DisplayCoinPrice.tsx';
import type { FigurePair } from '../figures/figures.ts';
import { TimeFramePriceDelta } from '../figures/TimeFramePriceDelta.tsx';

interface Props extends FigurePair {
  loading: boolean;
  onPricePress: () => void;
}

/** A tap on the price changes its currency, one on the change between amount and percentage. */
export function PriceRow({ loading, onPricePress, ...pair }: Props) {
  const dispatch = useAppDispatch();
  const { baseCoinMode } = use(CoinViewContext);
  const isInFiat = pair.baseCoinId === useAppSelector(selectFiatCoin)?.id;
  return (
    <View style={styles.row}>
      <VLHapticTouchableOpacity
        disabled={isInFiat && baseCoinMode === BASE_COIN_MODES.DEFAULT_FIAT}
        onPress={onPricePress}
        style={styles.price}
      >
        <DisplayCoinPrice
          {...pair}
          textStyle="H3"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          style={styles.figure}
        />
      </VLHapticTouchableOpacity>
      <VLHapticTouchableOpacity onPress={() => dispatch(updatePriceDeltaType())}>
        <TimeFramePriceDelta {...pair} loading={loading} textStyle="smallBold" numberOfLines={1} />
      </VLHapticTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space[8] },
  price: { flexShrink: 1 },
  figure: { lineHeight: Math.round((textStyles.H3.fontSize ?? 32) * 1.2) },
});
