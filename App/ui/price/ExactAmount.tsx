import type { StyleProp, TextStyle } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { AutoScaleText } from '../text/AutoScaleText.tsx';
import { textStyles } from '../text/textStyles.ts';
import type { DisplayCoin } from './currencySign.ts';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';

interface Props {
  coin: DisplayCoin | undefined;
  /** Larger than the other figures around it. */
  isMain?: boolean;
  style?: StyleProp<TextStyle>;
  /** Not known yet, or not at all: a dash. */
  children: number | undefined;
}

/** An amount of the exchange with all its digits: what is reviewed is what leaves. */
export function ExactAmount({ coin, isMain = false, style, children: amount }: Props) {
  const { formatNumber } = useLocale();
  const isKnown = amount !== undefined && !Number.isNaN(amount);
  const digits =
    isKnown && formatNumber(amount, { minimumFractionDigits: coin?.fiat ? 2 : 0, maximumFractionDigits: 20 });
  const isMarked = coin?.fiat && coin.currencySign;
  return (
    <AutoScaleText minimumFontScale={0.4} style={[style, isMain && textStyles.H4]}>
      {isKnown ? (isMarked ? `${coin.currencySign}${digits}` : `${digits} ${coin?.id ?? ''}`) : PRICE_FALLBACK_SYMBOL}
    </AutoScaleText>
  );
}
