import { shallowEqual } from 'react-redux';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { OldPriceProps } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import type { TextStyleName } from '../../ui/text/textStyles.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { type FigurePair, selectFigureCoin, selectFigureDeltaType, selectTimeFramePrices } from './figures.ts';

interface Props extends FigurePair, Omit<OldPriceProps, 'price' | 'displayCoin' | 'displayAsPercentage'> {
  /** Shows "—" as long as the figures are on their way. */
  loading?: boolean;
  textStyle: TextStyleName;
}

/** How far the price has moved over the chosen time frame, as a percentage or as an amount. */
export function TimeFramePriceDelta({
  coinId,
  baseCoinId,
  exchangeId,
  displayInFiat = false,
  loading = true,
  style,
  ...rest
}: Props) {
  const pair = { coinId, baseCoinId, exchangeId, displayInFiat };
  const { price, previousPrice } = useAppSelector((state) => selectTimeFramePrices(state, pair), shallowEqual);
  const displayCoin = useAppSelector((state) => selectFigureCoin(state, pair));
  const priceDeltaType = useAppSelector(selectFigureDeltaType);
  return (
    <PriceDelta
      {...rest}
      price={loading ? 0 : price}
      previousPrice={loading ? 0 : previousPrice}
      displayCoin={displayCoin}
      priceDeltaType={priceDeltaType}
      style={[tabular, style]}
    />
  );
}
