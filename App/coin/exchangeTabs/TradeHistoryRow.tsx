import { isToday } from 'date-fns/isToday';
import { StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { PHONE_MEETS_HEIGHT_REQS } from '../../track/transactionInputs/phoneHeight.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { FaintZero } from './FaintZero.tsx';
import { BOOK_ROW_HEIGHT } from './OrderBookRow.tsx';

interface Props {
  amount: number;
  price: number;
  /** Who took the offer: a buyer paid the price asked, a seller the price bid. */
  takerSide: 'BUY' | 'SELL';
  /** In UTC. */
  date: string;
}

export const tradeColumns = { size: 1, price: 1.1, total: 1, time: 0.9 } as const;

export function TradeHistoryRow({ amount, price, takerSide, date }: Props) {
  const { down, text3, up } = useThemeColors();
  const { formatDateTime, formatPrice, formatQuantity } = useLocale();
  const textStyle = PHONE_MEETS_HEIGHT_REQS ? 'small' : 'xs';
  const time = new Date(normalizeIsoDate(date));
  const rest = { textStyle, textAlign: 'right', numberOfLines: 1 } as const;
  return (
    <View style={styles.row}>
      <FaintZero value={amount} text={formatQuantity(amount)} textStyle={textStyle} style={styles.size} />
      <VLText {...rest} color={takerSide === 'BUY' ? up : down} style={styles.price}>
        {price ? formatPrice(price) : PRICE_FALLBACK_SYMBOL}
      </VLText>
      <FaintZero {...rest} value={price * amount} text={formatPrice(price * amount)} style={styles.total} />
      <VLText {...rest} color={text3} style={styles.time}>
        {formatDateTime(time, isToday(time) ? 'HH:mm:ss' : 'MMM, D')}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: BOOK_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[8],
    paddingHorizontal: edge.coin,
  },
  size: { ...tabular, flex: tradeColumns.size },
  price: { ...tabular, flex: tradeColumns.price },
  total: { ...tabular, flex: tradeColumns.total },
  time: { ...tabular, flex: tradeColumns.time },
});
