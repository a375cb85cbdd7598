import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectPortfolioDefaultFiatCoin } from '../../track/portfolios/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getGlobalMarketData } from '../coinSearch/actions.ts';
import { selectGlobalMarketData } from '../coinSearch/selectors.ts';
import type { GlobalMarketData } from '../coinSearch/types.ts';
import type { Coin } from '../coins/types.ts';
import { GlobalMarketHeaderSkeleton } from './GlobalMarketHeaderSkeleton.tsx';
import { createGlobalMarketStyles } from './globalMarketStyles.ts';

interface Props {
  displayCoin?: Coin;
  /** Turns amounts in the portfolio's fiat currency into the display coin. The rows have another one. */
  fiatToExchangeCurrencyRate: number;
  toggleBitcoinPrices: () => void;
}

/** The whole crypto market in three figures. */
export function GlobalMarketHeader({ displayCoin, fiatToExchangeCurrencyRate: rate, toggleBitcoinPrices }: Props) {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const [styles] = useThemedStyles(createGlobalMarketStyles);
  const figures = useAppSelector(selectGlobalMarketData);
  const fiat = useAppSelector(selectPortfolioDefaultFiatCoin)?.symbol ?? 'USD';
  const [answeredFiat, setAnsweredFiat] = useState<string>();
  // Another portfolio can have another currency. All other reads are the markets page's.
  useEffect(
    () => whenIdle(() => dispatch(unasked(getGlobalMarketData({ fiat }))).then(() => setAnsweredFiat(fiat))),
    [dispatch, fiat],
  );
  const isKnown = figures.fiat === fiat;
  if (!isKnown && answeredFiat !== fiat) return <GlobalMarketHeaderSkeleton />;

  const { current, twentyFourHour }: GlobalMarketData = isKnown ? figures : { current: {}, twentyFourHour: {} };
  const amount = (now?: number | null, before?: number | null) => ({
    displayCoin,
    price: (now ?? Number.NaN) * rate,
    previousPrice: (before ?? Number.NaN) * rate,
  });
  return (
    <View style={styles.row}>
      <Column
        isFirst
        label={tLegacy('coinview_details_tab_market_cap')}
        {...amount(current.totalMarketCap, twentyFourHour.totalMarketCap)}
        onPress={toggleBitcoinPrices}
      />
      <Column
        label={tLegacy('markets_24hr_vol')}
        {...amount(current.totalVolume24h, twentyFourHour.totalVolume24h)}
        onPress={toggleBitcoinPrices}
      />
      <Column
        label={`₿ ${tLegacy('dominance')}`}
        price={(current.btcDominance ?? Number.NaN) / 100}
        previousPrice={(twentyFourHour.btcDominance ?? Number.NaN) / 100}
      />
    </View>
  );
}

interface ColumnProps {
  isFirst?: boolean;
  label: string;
  price: number;
  previousPrice: number;
  /** A share of the market unless given. */
  displayCoin?: Coin;
  onPress?: () => void;
}

function Column({ isFirst, label, price, previousPrice, displayCoin, onPress }: ColumnProps) {
  const { appLanguage } = useLocale();
  const [styles, { text2 }] = useThemedStyles(createGlobalMarketStyles);
  const value = (
    <OldPrice
      textStyle="H6"
      price={price}
      displayCoin={displayCoin}
      displayAsPercentage={!onPress}
      forceFiat
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.5}
    />
  );
  return (
    <View style={[styles.column, isFirst && styles.first]}>
      <VLText
        textStyle="xs"
        color={text2}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={styles.label}
      >
        {label.toLocaleUpperCase(appLanguage)}
      </VLText>
      {onPress ? (
        <Touchable hitSlop={10} onPress={onPress} style={styles.value}>
          {value}
        </Touchable>
      ) : (
        value
      )}
      <PriceDelta
        textStyle="smallBold"
        price={price}
        previousPrice={previousPrice}
        priceDeltaType="percent"
        numberOfLines={1}
      />
    </View>
  );
}
