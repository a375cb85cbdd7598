/*
 * Works out the change from previousPrice to price, picks a colour by its direction and leaves the
 * drawing to OldPrice. The amount and the fraction are kept apart: one of them is drawn, while the
 * fraction decides the colour in both forms.
 */
import { type PriceDeltaType, priceDeltaTypes } from '../../core/settings/constants.ts';
import { isZeroPercent } from '../locale/numbers.ts';
import type { TextStyleName } from '../text/textStyles.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';
import { OldPrice, type OldPriceProps } from './OldPrice.tsx';
import { subtract } from './subtract.ts';

interface Props extends Omit<OldPriceProps, 'price' | 'displayAsPercentage'> {
  price: number;
  previousPrice: number;
  /** A change known beforehand, as a fraction: it decides the percentage and the colour. */
  percentChange?: number | null;
  priceDeltaType?: PriceDeltaType;
  showSign?: boolean;
  hideIfInvalid?: boolean;
  textStyle: TextStyleName;
}

/** The change between two prices, as an amount or as a percentage. */
export function PriceDelta({
  price,
  previousPrice,
  percentChange,
  priceDeltaType = priceDeltaTypes.PRICE,
  showSign = true,
  hideIfInvalid = false,
  style,
  ...rest
}: Props) {
  const colors = useThemeColors();
  const change = subtract(price, previousPrice);
  // A percentChange of 0, null or NaN gives way to the computed fraction. With a previousPrice of
  // 0 that is Infinity for a rise, or NaN for no change.
  const fraction = percentChange || change / previousPrice;
  if (hideIfInvalid && !change) return null;
  const isPercent = priceDeltaType === priceDeltaTypes.PERCENT;
  // A fraction such as -0.00005 reads 0.00%, so it gets no colour as a percentage, yet keeps it as
  // an amount.
  const direction = isPercent && isZeroPercent(fraction) ? 0 : fraction;
  const directionColor = direction > 0 ? colors.up : direction < 0 ? colors.down : undefined;
  return (
    <OldPrice
      showNegativeSign={showSign}
      showPositiveSign={showSign}
      {...rest}
      price={(isPercent ? fraction : change) || PRICE_FALLBACK_SYMBOL}
      displayAsPercentage={isPercent}
      style={directionColor ? [style, { color: directionColor }] : style}
    />
  );
}
