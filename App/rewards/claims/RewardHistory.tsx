import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize } from '../../ui/buttons/types.ts';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { getTovraTransactionId } from '../../wallet/wallets/transactionId.ts';
import { useInviteFriendsEntrypoint } from '../referral/entrypoints.ts';
import { loadRewardHistory } from '../rewards/loadRewardHistory.ts';
import { selectRewardHistory } from '../rewards/selectors.ts';
import { CoinBadge } from './CoinBadge.tsx';
import { getDeed, getEntryKind } from './history.ts';

/** How points came and went. */
export function RewardHistory() {
  const { foreground } = useThemeColors();
  const { dispatch, getState } = useAppStore();
  const { bottom } = useInsets();
  const session = useAppSelector(selectSignedInExchangeSession);
  const entries = useAppSelector(selectRewardHistory).filter(getEntryKind);
  /** How the latest first page ended, and for whom it was. */
  const [latest, setLatest] = useState<{ session: number; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const load = useCallback(
    async (isPressed = true) => {
      if (session === null) return;
      // What is on its way again is no longer called failed.
      setLatest((held) => (held?.hasFailed ? undefined : held));
      const { error } = await dispatch(unaskedUnless(isPressed, loadRewardHistory()));
      setLatest({ session, hasFailed: !!error });
    },
    [dispatch, session],
  );
  useEffect(() => void load(false), [load]);
  const refresh = async () => {
    setIsRefreshing(true);
    await load();
    setIsRefreshing(false);
  };

  const paging = usePaging(async () => {
    const look = () => {
      const history = selectRewardHistory(getState());
      return { known: history.length, drawn: history.filter(getEntryKind).length };
    };
    let before = look();
    if (session === null || !before.known) return {};
    for (;;) {
      const page = await dispatch(loadRewardHistory({ older: true }));
      const now = look();
      // The list asks for more only when it has grown: pages of which nothing is drawn are passed over.
      if (page.error || now.drawn > before.drawn || now.known <= before.known) return page;
      before = now;
    }
  });

  const isLoading = session !== null && latest?.session !== session;
  return (
    <FlatList
      data={entries}
      keyExtractor={getTovraTransactionId}
      renderItem={({ item }) =>
        getEntryKind(item) === 'claimed' ? <Claimed {...item} /> : <PointsAwarded {...item} />
      }
      ListEmptyComponent={
        isLoading ? (
          <HistorySkeleton />
        ) : latest?.hasFailed ? (
          <LoadFailed onRetry={() => void load()} />
        ) : (
          <NothingYet />
        )
      }
      {...paging}
      onEndReachedThreshold={1}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
      contentContainerStyle={{ paddingBottom: bottom ? 50 : 40 }}
    />
  );
}

function NothingYet() {
  const { t } = useLocale();
  const invite = useInviteFriendsEntrypoint();
  return (
    <EmptyState title={t('rewards.historyWillShowUpHere')} text={t('rewards.startCollectingPointsForFreeCrypto')}>
      <View style={styles.button}>
        <Button size={ButtonSize.medium} onPress={invite}>
          {t('rewards.inviteFriends')}
        </Button>
      </View>
    </EmptyState>
  );
}

function Entry({ picture, text, time, points }: { picture: ReactNode; text: string; time: string; points: string }) {
  const { foreground, text2 } = useThemeColors();
  const { formatDateTime } = useLocale();
  return (
    <View style={styles.row}>
      {picture}
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1} adjustsFontSizeToFit>
          {text}
        </VLText>
        <VLText textStyle="small" color={text2}>
          {formatDateTime(normalizeIsoDate(time), 'MMM D, YYYY')}
        </VLText>
      </View>
      <VLText textStyle="pBold" color={foreground} style={tabular}>
        {points}
      </VLText>
    </View>
  );
}

function Claimed({ time, data }: WalletTransaction) {
  const { t, formatQuantity } = useLocale();
  const coin = useTovraCoinBySymbol(data.quoteCurrency);
  const { size = 0, price = 0 } = data;
  return (
    <Entry
      picture={<CoinBadge coin={data.quoteCurrency} size={40} />}
      text={t('rewards.claimedAsset', { n: formatQuantity(price * size), asset: coin?.id ?? data.quoteCurrency ?? '' })}
      time={time}
      points={`-${size}`}
    />
  );
}

function PointsAwarded({ time, data }: WalletTransaction) {
  const { color4, foreground2 } = useThemeColors();
  const { t } = useLocale();
  const { key, icon } = getDeed(data.notes);
  return (
    <Entry
      picture={
        <View style={[styles.badge, { backgroundColor: color4 }]}>
          <Icon name={icon} size={24} color={foreground2} />
        </View>
      }
      text={t(key)}
      time={time}
      points={String(data.size ?? 0)}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    height: heights.rowMarket,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  texts: { flex: 1 },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  button: { flexDirection: 'row' },
});
