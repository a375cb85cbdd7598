/*
 * Shows an asset's wallet page as one scrolling list: the caller's content, the recurring
 * purchases, then the transactions. History and plans load separately, each with its own waiting
 * and failure display, while pulling down refreshes both. When balances are hidden, a plain scroll
 * view with an explanation replaces the list. Buying regularly passes an investment gate and, if
 * it is still unread, a document about the asset before the plan screen opens.
 */
import type { ReactNode } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useCanTradeStonks } from '../../core/region/gates.ts';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTokenizedStocksAllowed } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { useLoadRecurringPlans, useSelectEnabledRecurringPlansByCoin } from '../../invest/recurring/hooks.ts';
import { useNavToKeyInformationDocument } from '../../invest/trade/keyInformation.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { AssetSymbolProvider } from '../assetSymbol.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { getTovraTransactionId } from '../wallets/transactionId.ts';
import { RecurringBuyItem } from './RecurringBuyItem.tsx';
import { useHistory } from './useHistory.ts';
import { WalletTransactionRow } from './WalletTransactionRow.tsx';

interface Props {
  /**
   * Selects the history and the plans, and is handed to the rows through AssetSymbolProvider, so
   * that a trade knows from which side it is seen.
   */
  assetSymbol: string;
  /** Stands above the history, and scrolls with it. */
  children?: ReactNode;
}

/** What buys an asset regularly, and all that ever happened to it. */
export function WalletHistoryList({ assetSymbol, children }: Props) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const isHidden = useAppSelector(selectHideBalancesMode);
  const { entries, isLoading, hasFailed, retry, isRefreshing, refresh, paging } = useHistory(assetSymbol);
  // The plans' refresh is taken out under another name, as the history has one too; the rest goes
  // to RecurringOrders as its state.
  const { refresh: refreshPlans, ...plans } = useLoadRecurringPlans();
  // This return must stay below the hooks above, which React needs to run in the same order on
  // every render, also when the setting is switched while the page is open.
  if (isHidden)
    return (
      <ScrollView style={styles.fill}>
        {children}
        <Heading text={t('trading.History')} />
        <Words text={t('yourHistoryIsNotViewableWhenHidden')} />
      </ScrollView>
    );
  // The plans stand in the list's header, so they remain visible when there are no transactions.
  // The placeholder, the failure and the empty text belong to the empty list; entries that are
  // already there stay on screen if a later load fails.
  return (
    <AssetSymbolProvider value={assetSymbol}>
      <FlatList<WalletTransaction>
        data={entries}
        keyExtractor={getTovraTransactionId}
        renderItem={({ item }) => <WalletTransactionRow transaction={item} />}
        ListHeaderComponent={
          <>
            {children}
            <RecurringOrders assetSymbol={assetSymbol} state={plans} />
            <Heading text={t('trading.History')} />
          </>
        }
        ListEmptyComponent={
          // Nobody is told that there is nothing before it is known.
          isLoading ? <HistorySkeleton /> : hasFailed ? <LoadFailed onRetry={retry} /> : <HistoryEmptyText />
        }
        {...paging}
        onEndReachedThreshold={1}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={() => void Promise.all([refresh(), refreshPlans()])}
            tintColor={foreground}
          />
        }
        style={styles.fill}
        contentContainerStyle={styles.list}
      />
    </AssetSymbolProvider>
  );
}

interface OrdersProps {
  assetSymbol: string;
  /**
   * Without refresh, because pulling down the whole list takes care of that.
   */
  state: Omit<ReturnType<typeof useLoadRecurringPlans>, 'refresh'>;
}

/**
 * Lists the plans for the asset and offers to set one up. With plans at hand they are shown
 * whatever the load is doing; without any, waiting comes first, then failure, then the text in
 * favour of a plan.
 */
function RecurringOrders({ assetSymbol, state: { isLoading, hasFailed, retry } }: OrdersProps) {
  const { foreground, text3 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const plans = useSelectEnabledRecurringPlansByCoin(assetSymbol);
  // The first value tells whether the document must still be shown, the second leads to it.
  const [isUnread, read] = useNavToKeyInformationDocument(assetSymbol, 'plan');
  const makePlan = () => mainNav.navigate('Modal_RecurringBuysStack', { assetSymbol, recurringBuyFlow: true });
  // The gate wraps the choice between document and plan, so the identity check comes before both.
  // Once the document is read, the same press goes straight to the plan.
  const setUp = useInvestGate(() => (isUnread ? read() : makePlan()), undefined, undefined, assetSymbol);
  const isStock = !!useTovraCoinBySymbol(assetSymbol)?.tokenizedEquity;
  // Who holds one may trade stocks in so far as he may sell it.
  const isAllowed = !!useAppSelector(selectTokenizedStocksAllowed);
  // The hook stands first in the condition so that it runs on every render; behind isStock or
  // isAllowed it could be skipped, which breaks React's order of hooks. A stock is closed if
  // either permission is missing, while a coin that is not a stock never is.
  const isClosed = !(useCanTradeStonks() && isAllowed) && isStock;
  // A closed stock that still has plans keeps its section, so they can be opened, but gets no
  // button for a new one.
  if (isClosed && !plans.length) return null;
  // Who believes that there is none yet makes a second one.
  const isWaiting = isLoading && !plans.length;
  // After a failure without plans, the button below turns into a retry. If plans are already
  // known, a failed reload changes nothing here.
  const isUnknown = hasFailed && !plans.length;
  return (
    <>
      <Heading text={t('recurring.recurringOrders')} />
      {plans.map((plan) => (
        <RecurringBuyItem key={plan.id} item={plan} />
      ))}
      {isWaiting ? (
        <WordsSkeleton />
      ) : isUnknown ? (
        <Words text={tLegacy('explore_check_internet')} />
      ) : (
        !plans.length && <RecurringOrdersText />
      )}
      {!isClosed && (
        <View style={styles.button}>
          <GhostButton
            disabled={isWaiting}
            textStyle={{ color: isWaiting ? text3 : foreground }}
            onPress={isUnknown ? retry : setUp}
          >
            {t(isUnknown ? 'retry' : 'recurring.setUpRecurringBuy')}
          </GhostButton>
        </View>
      )}
    </>
  );
}

/** Two lines. */
function WordsSkeleton() {
  // Uses the padding and text height of real words, with a shorter second bar, so the page moves
  // little when the text arrives.
  return (
    <SkeletonShimmer
      skeleton={
        <View style={[styles.words, styles.lines]}>
          <Skeleton height={14} />
          <Skeleton width="60%" height={14} />
        </View>
      }
    />
  );
}

function RecurringOrdersText() {
  const { t } = useLocale();
  return <Words text={t('recurring.dollarCostAverageText')} />;
}

function HistoryEmptyText() {
  const { t } = useLocale();
  return <Words text={t('trading.historyEmpty')} />;
}

function Heading({ text }: { text: string }) {
  const { foreground } = useThemeColors();
  return (
    <VLText role="heading" textStyle="H6" color={foreground} style={styles.heading}>
      {text}
    </VLText>
  );
}

function Words({ text }: { text: string }) {
  const { text2 } = useThemeColors();
  return (
    <VLText textStyle="p" color={text2} style={styles.words}>
      {text}
    </VLText>
  );
}

/**
 * The list ends with some padding, so the last entry does not stick to the edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: space[32] },
  heading: { marginTop: space[24], marginBottom: space[8], paddingHorizontal: edge.text },
  words: { paddingHorizontal: edge.text },
  lines: { gap: space[8], paddingVertical: isSmall() ? 0 : space[4] },
  button: { flexDirection: 'row', marginTop: space[16], paddingHorizontal: edge.exchange },
});
