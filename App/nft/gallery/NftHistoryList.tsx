import type { ReactNode } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getUserBids, getUserFills } from '../actions.ts';
import { NftPrice } from '../NftPrice.tsx';
import { useNftNavigation } from '../routes.ts';
import { getQuoteCurrency } from '../rules/amounts.ts';
import { getCountdown, readTime } from '../rules/time.ts';
import { selectFills, selectNFTBids } from '../selectors.ts';
import type { NftFill, NftRecord } from '../types.ts';
import { useMinute } from '../useMinute.ts';

interface RowProps {
  nft: NftRecord;
  price: number | null | undefined;
  time: string | null | undefined;
  children?: ReactNode;
}

function Row({ nft, price, time, children }: RowProps) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { formatDateTime } = useLocale();
  const { navigate } = useNftNavigation();
  return (
    <Touchable role="link" onPress={() => navigate('NftDetails', { nftId: nft.id })} style={styles.row}>
      <View style={styles.line}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
          {nft.name}
        </VLText>
        <NftPrice textStyle="pBold" color={foreground} currency={getQuoteCurrency(nft)}>
          {price ?? 0}
        </NftPrice>
      </View>
      <View style={styles.line}>
        <VLText textStyle="small" color={text2}>
          {time ? formatDateTime(readTime(time), 'MMMM DD, YYYY') : ''}
        </VLText>
        {children}
      </View>
    </Touchable>
  );
}

const HistoryRow = ({ nftFill: { nft, price, time } }: { nftFill: NftFill }) => (
  <Row nft={nft} price={price} time={time} />
);

function ActiveBidsRow({ nft }: { nft: NftRecord }) {
  const { color7 } = useThemeColors();
  const { auction } = nft;
  const now = useMinute(!!auction?.endTime);
  return (
    <Row nft={nft} price={auction?.bestBid} time={auction?.bidTime}>
      {auction?.endTime && (
        <VLText textStyle="small" color={color7}>
          {getCountdown(auction, now)}
        </VLText>
      )}
    </Row>
  );
}

type Entry = NftRecord | NftFill;

export function NftHistoryList() {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const bids = useAppSelector(selectNFTBids);
  const fills = useAppSelector(selectFills);
  const { isRefreshing, refresh, ...state } = usePersonalLoad(() => [getUserBids(), getUserFills()]);
  const isKnown = !state.isLoading && !state.hasFailed;
  const sections: { title: string; none: string; data: Entry[] }[] = [
    { title: t('nft.activeBids'), none: t('nft.noActiveBids'), data: bids },
    { title: t('nft.trades'), none: t('nft.yourNftTradesWillAppearOnceYouMakeATransaction'), data: fills },
  ];
  return (
    <SectionList
      sections={sections.filter(({ data }) => isKnown || data.length)}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => ('nft' in item ? <HistoryRow nftFill={item} /> : <ActiveBidsRow nft={item} />)}
      renderSectionHeader={({ section: { title } }) => (
        <VLText role="heading" textStyle="H5" color={foreground} style={styles.title}>
          {title}
        </VLText>
      )}
      renderSectionFooter={({ section: { none, data } }) => (
        <View style={styles.end}>
          {!data.length && (
            <VLText textStyle="p" color={text2}>
              {none}
            </VLText>
          )}
        </View>
      )}
      ListFooterComponent={
        // Also below the one that is known already: without a word the other would seem to be empty.
        bids.length && fills.length ? undefined : (
          <EmptyList {...state} skeleton={<HistorySkeleton />}>
            {null}
          </EmptyList>
        )
      }
      stickySectionHeadersEnabled={false}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
      contentContainerStyle={{ paddingBottom: 50 }}
    />
  );
}

const createStyles = (_colors: ThemeColors) =>
  StyleSheet.create({
    title: { marginHorizontal: edge.text, marginBottom: space[8] },
    row: { minHeight: 60, justifyContent: 'center', gap: 2, paddingHorizontal: edge.text },
    line: { flexDirection: 'row', justifyContent: 'space-between', gap: space[12] },
    name: { flex: 1 },
    end: { marginHorizontal: edge.text, marginBottom: space[24] },
  });
