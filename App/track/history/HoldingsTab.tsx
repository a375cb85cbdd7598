import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { CoinWatchActions } from '../../coin/actions/CoinWatchActions.tsx';
import { CoinViewContext } from '../../coin/coinView/CoinViewContext.ts';
import { SectionTitle } from '../../coin/coinView/SectionTitle.tsx';
import { HOLDINGS_TAB } from '../../coin/coinView/tabs.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';
import { appEvents } from '../../shell/open/events.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getTransactions, loadMoreTransactions } from '../portfolios/actions.ts';
import { selectSelectedPortfolioId, selectTransactionsByCoinIdThunk } from '../portfolios/selectors.ts';
import { type Transaction, TransactionTypes } from '../portfolios/types.ts';
import { usePortfoliosLoad } from '../portfolios/usePortfoliosLoad.ts';
import { AddTransactionBar } from '../profitLoss/AddTransactionBar.tsx';
import { useSharedRun } from '../transactionInputs/useSharedRun.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { HistorySkeleton } from './HistorySkeleton.tsx';
import { TransactionRow } from './TransactionRow.tsx';
import { TransferTransactionRow } from './TransferTransactionRow.tsx';

interface Props {
  navigation: NavigationProp<ParamListBase>;
  tabAnalyticsFunc: (pageKey: string, userRefreshed?: boolean) => void;
  /** The coin is a currency: this page is then all that the coin view shows. */
  fiat?: boolean;
}

const keyOf = ({ id, dateUpdated }: Transaction, index: number) => `${index}_${id}_${dateUpdated}`;

/** The coin view's page of transactions in the selected portfolio. */
export function HoldingsTab({ navigation, tabAnalyticsFunc, fiat = false }: Props) {
  const { coinId } = use(CoinViewContext);
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const coin = useVLCoin(coinId);
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const hideBalancesMode = useAppSelector(selectHideBalancesMode);
  const { transactions } = useAppSelector((state) => selectTransactionsByCoinIdThunk(state)({ coinId }));
  const [hasFailed, setHasFailed] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const [expandedTXs, setExpandedTXs] = useState<Record<string, boolean>>({});

  const hasMorePages = useRef(false);
  const load = async (limit?: number, isPressed = false) => {
    if (!portfolioId) return;
    hasMorePages.current = limit !== undefined;
    const { error } = await dispatch(unaskedUnless(isPressed, getTransactions({ portfolioId, coinId, limit })));
    setHasFailed(error === true);
  };
  const loadFirst = useEffectEvent(load);
  // A link can open a coin before any portfolio is there.
  useEffect(() => whenIdle(() => void loadFirst()), [portfolioId]);
  const loadSynced = useEffectEvent((sync: { portfolioId: string }) => {
    if (sync.portfolioId === portfolioId) void load();
  });
  // As many as there were: who changed one further down still sees it afterwards.
  const loadAgain = () => void load(hasMorePages.current ? transactions?.length : undefined);
  const loadChanged = useEffectEvent(loadAgain);
  // Another phone may have changed some. Whoever edits the old copy of one would undo that.
  useReturnToApp(loadAgain);
  const logShown = useEffectEvent(() => {
    if (fiat) tabAnalyticsFunc(HOLDINGS_TAB);
  });
  useEffect(() => {
    const endings = [
      appEvents.on('completedPortfolioSync', loadSynced),
      // A trade also stands on the pages of its other coins.
      appEvents.on('transactionHistoryChanged', loadChanged),
      whenIdle(logShown),
    ];
    return () => {
      for (const end of endings) end();
    };
  }, []);

  const refresh = async () => {
    tabAnalyticsFunc(HOLDINGS_TAB, true);
    setIsLoading(true);
    await load(undefined, true);
    setIsLoading(false);
  };

  const loadMore = useSharedRun(async () => {
    const { cursor } = selectTransactionsByCoinIdThunk(getState())({ coinId });
    if (!cursor?.hasMore || !cursor.next) return {};
    const page = await dispatch(loadMoreTransactions({ portfolioId, coinId, cursor: cursor.next }));
    if (!page.error) hasMorePages.current = true;
    return page;
  });
  const paging = usePaging(loadMore);

  const refreshControl = <RefreshControl refreshing={isLoading} onRefresh={refresh} tintColor={foreground} />;
  const title = (
    <View style={styles.title}>
      <SectionTitle title={tLegacy('history')} />
    </View>
  );
  const isExpanded = (index: number) => {
    const transaction = transactions?.[index];
    return transaction !== undefined && expandedTXs[keyOf(transaction, index)] === true;
  };

  const portfolios = usePortfoliosLoad();
  const own = {
    isLoading: !transactions && !hasFailed,
    hasFailed: !transactions && hasFailed,
    retry: () => {
      setHasFailed(false);
      void load(undefined, true);
    },
  };
  // Nobody is told to begin before it is known that there is nothing yet.
  const drawEmpty = () => (
    <EmptyList
      {...(portfolioId ? own : portfolios)}
      inset={edge.coin}
      skeleton={
        <>
          {title}
          <HistorySkeleton />
        </>
      }
    >
      <EmptyState
        inset={edge.coin}
        title={tLegacy('coinview_holdings_tab_no_holdings_title')}
        text={tLegacy('coinview_holdings_tab_no_holdings_text', { name: coin?.name ?? '' })}
      />
    </EmptyList>
  );
  const drawContent = () => {
    if (transactions?.length && hideBalancesMode)
      return (
        <EmptyState
          inset={edge.coin}
          title={tLegacy('hide_balance_title')}
          text={tLegacy('hide_balance_holdings_description')}
        />
      );
    if (transactions?.length)
      return (
        <FlatList
          data={transactions}
          extraData={expandedTXs}
          keyExtractor={keyOf}
          renderItem={({ item, index }) => (
            <HistoryItem
              coinId={coinId}
              transaction={item}
              navigation={navigation}
              hasLineAbove={index === 0 && !isExpanded(0)}
              hasLineBelow={!isExpanded(index) && !isExpanded(index + 1)}
              onToggleExpand={(collapsed) => {
                const key = keyOf(item, index);
                setExpandedTXs((held) => (Boolean(held[key]) === !collapsed ? held : { ...held, [key]: !collapsed }));
              }}
            />
          )}
          ListHeaderComponent={title}
          {...paging}
          onEndReachedThreshold={2.5}
          refreshControl={refreshControl}
          showsVerticalScrollIndicator={false}
          style={styles.page}
        />
      );
    return (
      <ScrollView contentContainerStyle={styles.empty} refreshControl={refreshControl} style={styles.page}>
        {drawEmpty()}
      </ScrollView>
    );
  };

  return (
    <View style={styles.page}>
      <View style={styles.page}>{drawContent()}</View>
      {fiat ? (
        <BottomBar style={styles.bar}>
          <CoinWatchActions navigation={navigation} />
        </BottomBar>
      ) : (
        <AddTransactionBar navigation={navigation} />
      )}
    </View>
  );
}

interface ItemProps {
  coinId: string;
  transaction: Transaction;
  navigation: NavigationProp<ParamListBase>;
  hasLineAbove: boolean;
  hasLineBelow: boolean;
  onToggleExpand: (collapsed: boolean) => void;
}

function HistoryItem({ transaction, navigation, hasLineAbove, hasLineBelow, ...rest }: ItemProps) {
  const { baseCoin, coin, exchange, transactionType } = transaction;
  const lastPrice = useAppSelector((state) =>
    selectPriceThunk(state)({ coinId: coin.id, baseCoinId: baseCoin?.id, exchangeId: exchange?.id }),
  );
  const row = { ...rest, transaction, navigation: navigation as never };
  return (
    <>
      {hasLineAbove && <Divider fullWidth={false} />}
      {transactionType === TransactionTypes.TRANSFER ? (
        <TransferTransactionRow {...row} />
      ) : (
        <TransactionRow {...row} lastPrice={lastPrice} priceDeltaType={priceDeltaTypes.PERCENT} />
      )}
      <Divider fullWidth={false} {...(!hasLineBelow && { lineColor: 'transparent' })} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingHorizontal: edge.coin, paddingBottom: space[4] },
  empty: { flexGrow: 1 },
  bar: { position: 'relative', paddingHorizontal: edge.coin },
});
