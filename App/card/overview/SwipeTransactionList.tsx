import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { lookUp } from '../../core/data.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { TovraSwipeTransactionStatus } from '../../wallet/enums.ts';
import { HistoryLine } from '../../wallet/history/HistoryLine.tsx';
import { useSwipeCardDetails, useSwipeCardLockStatus, useSwipeTransactions } from '../hooks.ts';
import type { SwipeTransactionRecord } from '../types.ts';

/** What was paid with the card, under `header`, which scrolls along. */
export function SwipeTransactionList({ header }: { header: ReactElement }) {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const [transactions, { isRefreshing, refresh, ...state }] = useSwipeTransactions();
  const { number } = useSwipeCardDetails();
  const isLocked = useSwipeCardLockStatus();
  /** The payments may be there, and the card above them not. */
  const isCardMissing = !number || isLocked === null;
  return (
    <FlatList
      data={transactions}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <SwipeTransactionRow transaction={item} />}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
      ListHeaderComponent={
        <>
          {header}
          {transactions.length > 0 && isCardMissing && state.hasFailed && <LoadFailed onRetry={state.retry} />}
          <VLText role="heading" textStyle="H5" color={foreground} style={styles.heading}>
            {t('trading.History')}
          </VLText>
        </>
      }
      ListEmptyComponent={
        <EmptyList {...state} skeleton={<HistorySkeleton />}>
          <View style={styles.empty}>
            <VLText textStyle="p" color={text2}>
              {t('swipe.emptyTransactions')}
            </VLText>
          </View>
        </EmptyList>
      }
      contentContainerStyle={styles.list}
    />
  );
}

const states = {
  [TovraSwipeTransactionStatus.DECLINED]: ['Canceled', 'down'],
  [TovraSwipeTransactionStatus.PENDING]: ['pending', 'color8'],
  [TovraSwipeTransactionStatus.COMPLETED]: ['completed', 'text2'],
} as const;

export function SwipeTransactionRow({ transaction }: { transaction: SwipeTransactionRecord }) {
  const { t } = useLocale();
  const colors = useThemeColors();
  const coin = useTovraCoinBySymbol(transaction.coin);
  const state = lookUp(states, transaction.status);
  return (
    <HistoryLine label={transaction.merchant} time={transaction.time} coin={coin} size={-transaction.size}>
      {state && (
        <VLText textStyle={colors.theme === light ? 'smallBold' : 'small'} color={colors[state[1]]} numberOfLines={1}>
          {t(state[0])}
        </VLText>
      )}
    </HistoryLine>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: space[8], paddingBottom: space[32] },
  heading: { marginTop: space[24], marginBottom: space[8], marginHorizontal: edge.text },
  empty: { marginHorizontal: edge.text },
});
