import { StyleSheet, View } from 'react-native';
import type { OrderbookEntry } from '../../markets/orderbooks/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { FaintZero } from './FaintZero.tsx';

export const BOOK_ROW_HEIGHT = 25;

export function OrderBookRow({ price, size, type }: OrderbookEntry) {
  const { down, up } = useThemeColors();
  const { formatPrice, formatQuantity } = useLocale();
  return (
    <View style={styles.row}>
      <FaintZero value={size} text={formatQuantity(size)} textStyle="xs" style={styles.cell} />
      <VLText
        textStyle="xs"
        color={type === 'BUY' ? up : down}
        textAlign="center"
        numberOfLines={1}
        style={styles.cell}
      >
        {formatPrice(price)}
      </VLText>
      <FaintZero
        value={price * size}
        text={formatPrice(price * size)}
        textStyle="xs"
        textAlign="right"
        style={styles.cell}
      />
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
  cell: { ...tabular, flex: 1 },
});
