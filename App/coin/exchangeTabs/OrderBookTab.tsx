import { use } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import type { OrderbookEntry } from '../../markets/orderbooks/types.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { BookFrame, type BookTabProps } from './BookFrame.tsx';
import { BOOK_ROW_HEIGHT, OrderBookRow } from './OrderBookRow.tsx';
import { useOrderbook } from './useOrderbook.ts';

const shownOrders = 50;

const renderOrder = ({ item }: { item: OrderbookEntry }) => <OrderBookRow {...item} />;
const placeOf = (_: unknown, index: number) => ({ length: BOOK_ROW_HEIGHT, offset: BOOK_ROW_HEIGHT * index, index });

function Orders({ orders, inverted }: { orders?: OrderbookEntry[] | null; inverted?: boolean }) {
  return (
    <FlatList
      data={orders?.slice(0, shownOrders)}
      renderItem={renderOrder}
      keyExtractor={(_, index) => String(index)}
      getItemLayout={placeOf}
      initialNumToRender={20}
      windowSize={20}
      inverted={inverted}
      showsVerticalScrollIndicator={false}
      style={styles.orders}
    />
  );
}

/** What others offer above the current price, and what they bid below it: the nearest stand next to it. */
export function OrderBookTab(props: BookTabProps) {
  const { coinId, baseCoinId, exchangeId } = use(CoinViewContext);
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const { book, baseSymbol, isRefused, isWaiting, onRetry } = useOrderbook();
  const base = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId: baseCoinId }));
  const price = useAppSelector((state) => selectPriceThunk(state)({ coinId, baseCoinId, exchangeId }));
  return (
    <BookFrame
      {...props}
      columns={[
        { text: tLegacy('coinview_book_tab_order_size') },
        { text: `${tLegacy('price')} (${baseSymbol})`, align: 'center' },
        { text: tLegacy('total'), align: 'right' },
      ]}
      isRefused={isRefused}
      onRetry={onRetry}
      isWaiting={isWaiting}
      isEmpty={Boolean(book) && !book?.asks?.length && !book?.bids?.length}
      emptyTextKey="coinview_book_tab_no_orderbook_message"
    >
      <Orders orders={book?.asks} inverted />
      <Divider />
      <View style={styles.price}>
        <OldPrice
          textStyle="pBold"
          color={foreground}
          price={price}
          displayCoin={base}
          forceCoinSymbol
          style={tabular}
        />
      </View>
      <Divider />
      <Orders orders={book?.bids} />
    </BookFrame>
  );
}

const styles = StyleSheet.create({
  orders: { flex: 1 },
  price: { height: 35, alignItems: 'center', justifyContent: 'center' },
});
