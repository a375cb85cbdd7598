import { useAppSelector } from '../../core/store/hooks.ts';
import { OldPrice, type OldPriceProps } from '../../ui/price/OldPrice.tsx';
import { tabular, tabularLarge, textStyles } from '../../ui/text/textStyles.ts';
import { type FigurePair, selectDisplayPrice, selectFigureCoin } from './figures.ts';

interface Props extends FigurePair, Omit<OldPriceProps, 'price' | 'displayCoin'> {
  quantity?: number;
}

/** What a coin costs now, in the pair's own base coin or in the user's fiat currency. */
export function DisplayCoinPrice({
  coinId,
  baseCoinId,
  exchangeId,
  displayInFiat = false,
  quantity = 1,
  style,
  ...rest
}: Props) {
  const pair = { coinId, baseCoinId, exchangeId, displayInFiat };
  const price = useAppSelector((state) => selectDisplayPrice(state, pair));
  const displayCoin = useAppSelector((state) => selectFigureCoin(state, pair));
  const size = rest.textStyle ? (textStyles[rest.textStyle].fontSize ?? 0) : 0;
  return (
    <OldPrice
      {...rest}
      price={price * quantity}
      displayCoin={displayCoin}
      style={[size >= 27 ? tabularLarge : tabular, style]}
    />
  );
}
