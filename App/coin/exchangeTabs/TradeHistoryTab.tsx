import { FlatList } from 'react-native';
import type { OrderbookTrade } from '../../markets/orderbooks/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BookFrame, type BookTabProps } from './BookFrame.tsx';
import { TradeHistoryRow, tradeColumns } from './TradeHistoryRow.tsx';
import { useOrderbook } from './useOrderbook.ts';

const shownTrades = 100;

const renderTrade = ({ item: { size, ...trade } }: { item: OrderbookTrade }) => (
  <TradeHistoryRow {...trade} amount={size} />
);
const keyOf = ({ id }: OrderbookTrade, index: number) => `${id ?? ''}-${index}`;

/** The latest trades of the pair on the exchange. */
export function TradeHistoryTab(props: BookTabProps) {
  const { tLegacy } = useLocale();
  const { book, baseSymbol, isRefused, isWaiting, onRetry } = useOrderbook();
  return (
    <BookFrame
      {...props}
      columns={[
        { text: tLegacy('trade_size'), flex: tradeColumns.size },
        { text: `${tLegacy('price')} (${baseSymbol})`, flex: tradeColumns.price, align: 'right' },
        { text: tLegacy('total'), flex: tradeColumns.total, align: 'right' },
        { text: tLegacy('coinview_book_tab_time'), flex: tradeColumns.time, align: 'right' },
      ]}
      isRefused={isRefused}
      onRetry={onRetry}
      isWaiting={isWaiting}
      isEmpty={Boolean(book) && !book?.recent?.length}
      emptyTextKey="coinview_book_tab_no_trades_message"
    >
      <FlatList
        data={book?.recent?.slice(0, shownTrades)}
        renderItem={renderTrade}
        keyExtractor={keyOf}
        initialNumToRender={30}
        windowSize={30}
        showsVerticalScrollIndicator={false}
      />
    </BookFrame>
  );
}
