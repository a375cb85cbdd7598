import { use, useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CoinViewContext } from '../../coin/coinView/CoinViewContext.ts';
import { SectionTitle } from '../../coin/coinView/SectionTitle.tsx';
import { PNL_TAB } from '../../coin/coinView/tabs.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getCoinWatches, updateProfitLossSortDirection } from '../coinWatches/actions.ts';
import {
  selectAreCoinWatchesKnownThunk,
  selectPNLSortDirection,
  selectPositionByCoinIdThunk,
  selectProfitAndLossArrayByCoinThunk,
} from '../coinWatches/selectors.ts';
import { type ProfitAndLoss, pnlSortDirections } from '../coinWatches/types.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { usePortfoliosLoad } from '../portfolios/usePortfoliosLoad.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { HoldingsOverview } from './HoldingsOverview.tsx';
import { PairProfitLossRow } from './PairProfitLossRow.tsx';
import { pnlStyles } from './pnlStyles.ts';

interface Props {
  tabAnalyticsFunc: (pageKey: string, userRefreshed?: boolean) => void;
}

const keyOf = (_item: ProfitAndLoss, index: number) => String(index);
const Line = () => <Divider />;

/** The position in the coin in view as a whole, and then pair by pair. */
export function ProfitLossList({ tabAnalyticsFunc }: Props) {
  const { coinId } = use(CoinViewContext);
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const coin = useVLCoin(coinId);
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const position = useAppSelector((state) => selectPositionByCoinIdThunk(state)({ coinId }));
  const pairs = useAppSelector(selectProfitAndLossArrayByCoinThunk)({ coinId });
  const isKnown = useAppSelector(selectAreCoinWatchesKnownThunk)(portfolioId);
  const [hasFailed, setHasFailed] = useState(false);
  const [loading, setLoading] = useState(false);

  const load = async (isPressed = false) => {
    if (!portfolioId) return;
    const { error } = await dispatch(unaskedUnless(isPressed, getCoinWatches({ portfolioId })));
    setHasFailed(error === true);
  };
  const loadFirst = useEffectEvent(load);
  // A link can open a coin before any portfolio is there.
  useEffect(() => whenIdle(() => void loadFirst()), [portfolioId]);

  const refresh = async () => {
    setLoading(true);
    tabAnalyticsFunc(PNL_TAB, true);
    await load(true);
    setLoading(false);
  };

  const hasPosition = Object.keys(position).length > 0;
  const portfolios = usePortfoliosLoad();
  const own = {
    isLoading: !isKnown && !hasFailed,
    hasFailed: !isKnown && hasFailed,
    retry: () => {
      setHasFailed(false);
      void load(true);
    },
  };
  // Nobody is told to begin before it is known that there is nothing yet.
  const empty = (
    <EmptyList {...(portfolioId ? own : portfolios)} inset={edge.coin} skeleton={undefined}>
      <EmptyState
        inset={edge.coin}
        title={tLegacy('coinview_holdings_tab_no_holdings_title')}
        text={tLegacy('coinview_holdings_tab_no_holdings_text', { name: coin?.name ?? '' })}
      />
    </EmptyList>
  );
  return (
    <FlatList
      data={pairs}
      keyExtractor={keyOf}
      renderItem={({ item }) => <PairProfitLossRow item={item} />}
      ItemSeparatorComponent={Line}
      ListHeaderComponent={
        hasPosition ? (
          <>
            <View style={styles.title}>
              <SectionTitle title={tLegacy('overview')} />
            </View>
            <HoldingsOverview />
            {pairs.length > 0 && <PairListHeader />}
          </>
        ) : undefined
      }
      ListEmptyComponent={hasPosition ? undefined : empty}
      ListFooterComponent={pairs.length > 0 ? Line : undefined}
      refreshControl={<RefreshControl refreshing={loading} onRefresh={refresh} tintColor={foreground} />}
      showsVerticalScrollIndicator={false}
      style={pnlStyles.flex1}
    />
  );
}

function PairListHeader() {
  const { foreground, text3 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const isAscending = useAppSelector(selectPNLSortDirection) === pnlSortDirections.ASCENDING;
  const upper = (key: string) => tLegacy(key).toLocaleUpperCase(appLanguage);
  return (
    <>
      <View style={styles.title}>
        <SectionTitle title={tLegacy('trading_pair')} />
      </View>
      <View style={pnlStyles.headerWrapper}>
        <View style={pnlStyles.col1}>
          <Touchable onPress={() => dispatch(updateProfitLossSortDirection())} style={styles.sort}>
            <VLText textStyle="xsBold" color={foreground} numberOfLines={1}>
              {upper('pair')}
            </VLText>
            <Icon
              name={isAscending ? 'sort_down' : 'sort_up'}
              size={6}
              color={foreground}
              style={pnlStyles.arrowIcon}
            />
          </Touchable>
        </View>
        <View style={pnlStyles.col2}>
          <VLText textStyle="xsBold" color={text3} numberOfLines={1}>
            {upper('coinview_holdings_tab_net_cost')}
          </VLText>
        </View>
        <View style={pnlStyles.col3}>
          <VLText textStyle="xsBold" color={text3} numberOfLines={1}>
            {upper('profit_loss')}
          </VLText>
        </View>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: edge.coin },
  sort: { flexDirection: 'row', alignItems: 'center' },
});
