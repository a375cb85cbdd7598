import { use } from 'react';
import { View } from 'react-native';
import { CoinViewContext } from '../../coin/coinView/CoinViewContext.ts';
import { updatePriceDeltaType } from '../../core/settings/actions.ts';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { selectPriceDeltaType } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { ProfitAndLoss } from '../coinWatches/types.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { getPairFigures, isLong } from './figures.ts';
import { pnlStyles } from './pnlStyles.ts';

const figure = { textStyle: 'pBold', numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.5 } as const;
const touch = { top: space[12], bottom: space[12] };

/** What the trades of the coin in view against one other coin have brought, counted in that coin. */
export function PairProfitLossRow({ item }: { item: ProfitAndLoss }) {
  const { foreground } = useThemeColors();
  const { coinId, exchangeId } = use(CoinViewContext);
  const dispatch = useAppDispatch();
  const coin = useVLCoin(coinId);
  const priceDeltaType = useAppSelector(selectPriceDeltaType);
  const price = useAppSelector((state) => selectPriceThunk(state)({ coinId, baseCoinId: item.coin.id, exchangeId }));
  const { netCost, cost, outcome } = getPairFigures(item, price);
  return (
    <View style={pnlStyles.row}>
      <View style={pnlStyles.col1}>
        <VLText {...figure} color={foreground} style={pnlStyles.flex1}>
          {`${getCoinDisplaySymbol(coin)}/${getCoinDisplaySymbol(item.coin)}`}
        </VLText>
      </View>
      <View style={[pnlStyles.col2, { paddingLeft: space[12] }]}>
        <OldPrice {...figure} abbreviate={isLong(netCost)} price={netCost} displayCoin={item.coin} style={tabular} />
      </View>
      <VLHapticTouchableOpacity
        hitSlop={touch}
        onPress={() => dispatch(updatePriceDeltaType())}
        style={[pnlStyles.col3, { paddingLeft: space[12] }]}
      >
        <PriceDelta
          {...figure}
          abbreviate={isLong(outcome - cost)}
          price={outcome}
          previousPrice={cost || (priceDeltaType === priceDeltaTypes.PERCENT ? Number.NaN : 0)}
          priceDeltaType={priceDeltaType}
          displayCoin={item.coin}
          style={tabular}
        />
      </VLHapticTouchableOpacity>
    </View>
  );
}
