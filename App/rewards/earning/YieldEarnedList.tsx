import { FlatList, StyleSheet, View } from 'react-native';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { selectMarketByNameThunk } from '../../invest/markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../../invest/markets/types.ts';
import { useTovraPriceInUSD } from '../../invest/portfolioValue.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { AssetRow, assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { CoinAmount } from '../../wallet/CoinAmount.tsx';
import { selectPriceInUSDBySymbolThunk } from '../../wallet/prices/selectors.ts';
import { getTotalYieldPayments } from '../yield/actions.ts';
import type { AccruedYieldRecord } from '../yield/types.ts';
import { useSortYieldSummaryList } from '../yieldSummary/useSortYieldSummaryList.ts';
import { YieldEarnedListHeader } from './YieldEarnedListHeader.tsx';

/** What each coin has earned. */
export function YieldEarnedList() {
  const { foreground } = useThemeColors();
  const records = useSortYieldSummaryList();
  const { isRefreshing, refresh, ...load } = usePersonalLoad(() => [getTotalYieldPayments()]);
  return (
    <View style={styles.all}>
      <YieldEarnedListHeader />
      <FlatList
        data={records}
        keyExtractor={({ coin }) => coin}
        renderItem={({ item }) => <EarnedRow {...item} />}
        ItemSeparatorComponent={Gap}
        ListEmptyComponent={
          <EmptyList {...load} skeleton={null} inset={edge.text - edge.exchange}>
            {null}
          </EmptyList>
        }
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

function EarnedRow({ coin, size }: AccruedYieldRecord) {
  const { foreground, text2 } = useThemeColors();
  const { getState } = useAppStore();
  const record = useTovraCoinBySymbol(coin);
  const approximatePrice = useAppSelector(selectPriceInUSDBySymbolThunk)(coin);
  // A coin without a market has a price of 0 there.
  const value = (useTovraPriceInUSD(coin) || approximatePrice || Number.NaN) * size;
  const open = () => {
    const market = selectMarketByNameThunk(getState())(`${coin}/${AllowedTovraMarketQuoteCurrency}`);
    if (market) mainNav.navigate('Invest Coin Screen', { marketName: market.name });
    else mainNav.navigate('WalletDetails', { assetSymbol: coin });
  };
  return (
    <AssetRow picture={<ExchangeCoinImage coin={record} />} title={record?.name ?? coin} subtitle={coin} onPress={open}>
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} adjustsFontSizeToFit style={tabular}>
        <DenominatedPrice>{value}</DenominatedPrice>
      </VLText>
      <VLText textStyle="small" color={text2} numberOfLines={1} style={tabular}>
        <CoinAmount coin={record}>{size}</CoinAmount>
      </VLText>
    </AssetRow>
  );
}

const styles = StyleSheet.create({
  all: { flex: 1 },
  gap: { height: assetRowGap },
  list: { paddingHorizontal: edge.exchange, paddingVertical: space[16] },
});
