import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { CoinViewContext } from '../../coin/coinView/CoinViewContext.ts';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectExchangeCurrencyCoinId, selectPriceThunk } from '../../markets/prices/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { selectPositionByCoinIdThunk } from '../coinWatches/selectors.ts';
import { cycleSelectedPortfolioDisplayCurrency } from '../portfolios/actions.ts';
import { selectPortfolioDisplayCurrency } from '../portfolios/selectors.ts';
import { QuantityText } from '../trackTab/QuantityText.tsx';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { getOverviewFigures, isLong } from './figures.ts';
import { InfoButton } from './InfoButton.tsx';

interface CellProps {
  labelKey: string;
  /** Explains how the figure is worked out. */
  info?: { titleKey: string; textKey: string; analyticsKey: string };
  onPress?: () => void;
  children: ReactNode;
}

function Cell({ labelKey, info, onPress, children }: CellProps) {
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const { appLanguage, tLegacy } = useLocale();
  return (
    <View style={styles.cell}>
      <View style={styles.label}>
        <VLText
          textStyle="xs"
          color={text2}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={styles.labelText}
        >
          {tLegacy(labelKey).toLocaleUpperCase(appLanguage)}
        </VLText>
        {info && (
          <InfoButton
            title={`${tLegacy(info.titleKey)} ${tLegacy('formula')}`}
            text={tLegacy(info.textKey)}
            analyticsKey={info.analyticsKey}
            size={11}
            style={styles.info}
            hitSlop={infoTouch}
          />
        )}
      </View>
      {onPress ? (
        <VLHapticTouchableOpacity onPress={onPress} hitSlop={valueTouch}>
          {children}
        </VLHapticTouchableOpacity>
      ) : (
        children
      )}
    </View>
  );
}

// Each reaches away from the other.
const infoTouch = { top: 30, right: 16, bottom: 4, left: 16 };
const valueTouch = { top: 0, right: 0, bottom: 20, left: 0 };

const figure = {
  textStyle: 'H6',
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
  minimumFontScale: 0.5,
  style: tabular,
} as const;

/** What the selected portfolio holds of the coin in view, what it cost, and what it has become. */
export function HoldingsOverview() {
  const [styles] = useThemedStyles(createStyles);
  const { coinId, exchangeId } = use(CoinViewContext);
  const dispatch = useAppDispatch();
  const coin = useVLCoin(coinId);
  const displayCoin = useAppSelector(selectPortfolioDisplayCurrency);
  const displayCoinId = displayCoin?.id;
  const position = useAppSelector((state) => selectPositionByCoinIdThunk(state)({ coinId }));
  const price = useAppSelector((state) => selectPriceThunk(state)({ coinId, baseCoinId: displayCoinId, exchangeId }));
  const displayRate = useAppSelector((state) =>
    selectPriceThunk(state)({ coinId: displayCoinId, baseCoinId: selectExchangeCurrencyCoinId(state) }),
  );
  const { marketValue, netCost, averageNetCost, cost, outcome } = getOverviewFigures(position, displayCoinId, {
    price: coin?.isPricingEnabled === false ? undefined : price,
    displayRate,
  });
  const showNextCurrency = () => dispatch(cycleSelectedPortfolioDisplayCurrency());

  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <Cell labelKey="coinview_holdings_tab_market_value" onPress={showNextCurrency}>
          <OldPrice {...figure} abbreviate={isLong(marketValue)} price={marketValue} displayCoin={displayCoin} />
        </Cell>
        <Cell labelKey="holdings">
          <QuantityText
            {...figure}
            abbreviate={false}
            quantity={position.quantity}
            displayCoin={coin}
            showSymbol={false}
          />
        </Cell>
      </View>
      <View style={styles.row}>
        <Cell
          labelKey="coinview_holdings_tab_net_cost"
          info={{
            titleKey: 'coinview_holdings_tab_net_cost',
            textKey: 'net_cost_info_text',
            analyticsKey: 'Net Cost',
          }}
          onPress={showNextCurrency}
        >
          <OldPrice {...figure} abbreviate={isLong(netCost)} price={netCost} displayCoin={displayCoin} />
        </Cell>
        <Cell
          labelKey="coinview_holdings_tab_average_net_cost"
          info={{
            titleKey: 'coinview_holdings_tab_average_net_cost',
            textKey: 'average_buy_info_text',
            analyticsKey: 'Net Cost',
          }}
          onPress={showNextCurrency}
        >
          <OldPrice {...figure} abbreviate={isLong(averageNetCost)} price={averageNetCost} displayCoin={displayCoin} />
        </Cell>
      </View>
      <View style={styles.row}>
        <Cell
          labelKey="coinview_holdings_tab_profit_loss"
          info={{ titleKey: 'profit_loss', textKey: 'pnl_info_text', analyticsKey: 'Profit/Loss' }}
        >
          <PriceDelta
            {...figure}
            abbreviate={isLong(outcome - cost)}
            price={outcome}
            previousPrice={cost}
            displayCoin={displayCoin}
          />
        </Cell>
        <Cell
          labelKey="profit_loss_percent"
          info={{
            titleKey: 'profit_loss_percent',
            textKey: 'pnl_percentage_info_text',
            analyticsKey: 'Profit/Loss',
          }}
        >
          <PriceDelta
            {...figure}
            price={outcome}
            // What cost nothing has won no percentage.
            previousPrice={cost || Number.NaN}
            displayCoin={displayCoin}
            priceDeltaType={priceDeltaTypes.PERCENT}
          />
        </Cell>
      </View>
    </View>
  );
}

const createStyles = ({ rules }: ThemeColors) => {
  const line = { borderColor: rules };
  return StyleSheet.create({
    box: { height: 240, borderTopWidth: VLHairlineWidth, ...line },
    // Each cell has a line on its right. That of the last one falls outside the box, and is not seen.
    row: { flex: 1, flexDirection: 'row', marginRight: -1, borderBottomWidth: VLHairlineWidth, ...line },
    cell: {
      flex: 1,
      minWidth: 0,
      alignItems: 'flex-start',
      justifyContent: 'center',
      gap: space[2],
      paddingHorizontal: edge.coin,
      borderRightWidth: VLHairlineWidth,
      ...line,
    },
    label: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
    labelText: { flexShrink: 1 },
    info: { marginLeft: 5 },
  });
};
