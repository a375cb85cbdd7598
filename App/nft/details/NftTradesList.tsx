import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { RefreshControl } from '../../device/RefreshControl';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useSelectNftTradesById } from '../hooks.ts';
import { NftPrice } from '../NftPrice.tsx';
import { readTime } from '../rules/time.ts';
import type { NftTrade } from '../types.ts';

export function NftTradeRow({ item }: { item: NftTrade }) {
  const { foreground, text2 } = useThemeColors();
  const { formatDateTime } = useLocale();
  return (
    <View style={styles.row}>
      <VLText textStyle="p" color={text2}>
        {formatDateTime(readTime(item.time), 'MMMM DD, YYYY')}
      </VLText>
      <NftPrice textStyle="pBold" color={foreground} currency={item.quoteCurrency || 'USD'}>
        {item.price}
      </NftPrice>
    </View>
  );
}

interface Props {
  /** Above the trades, and scrolled with them. */
  headerComponent: ReactElement;
  nftId: string;
  /** The first answer is still to come. */
  isLoading: boolean;
  onRefresh: () => void;
  refreshing: boolean;
}

export function NftTradesList({ headerComponent, nftId, isLoading, onRefresh, refreshing }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const trades = useSelectNftTradesById(nftId);
  return (
    <FlatList
      style={styles.list}
      data={trades}
      keyExtractor={({ id }, index) => `trade_${id}_${index}`}
      renderItem={({ item }) => <NftTradeRow item={item} />}
      ListHeaderComponent={headerComponent}
      ListEmptyComponent={
        <EmptyList isLoading={isLoading || refreshing} hasFailed={!trades} retry={onRefresh} skeleton={null}>
          <VLText textStyle="p" color={text2} style={styles.empty}>
            {t('nft.thisNftHasNotBeenTradedYet')}
          </VLText>
        </EmptyList>
      }
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={foreground} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: 50 },
  empty: { marginHorizontal: edge.text },
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: edge.text,
  },
});
