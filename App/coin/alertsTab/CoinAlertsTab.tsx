import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, SectionList, StyleSheet, View } from 'react-native';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { useWithNotifications } from '../../shell/open/notificationPermission.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { usePortfoliosLoad } from '../../track/portfolios/usePortfoliosLoad.ts';
import { MODE_TYPES } from '../../track/transactionForm/types.ts';
import { useVLCoin } from '../../track/transactionInputs/useVLCoin.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { inPortfolio } from '../actions/inPortfolio.ts';
import type { AlertFormParams } from '../alertForm/types.ts';
import { getAlertsByCoin } from '../alerts/actions.ts';
import {
  selectAreAlertsKnownThunk,
  selectCursorThunk,
  selectCustomAlertsByCoinAndBaseThunk,
  selectPercentageAlertsByCoinAndBaseThunk,
} from '../alerts/selectors.ts';
import type { Alert } from '../alerts/types.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { SectionTitle } from '../coinView/SectionTitle.tsx';
import { ALERTS_TAB } from '../coinView/tabs.ts';
import { AlertRow } from './AlertRow.tsx';

interface Props {
  navigation: NavigationProp<ParamListBase>;
  tabAnalyticsFunc: (pageKey: string, userRefreshed?: boolean) => void;
}

const keyOf = ({ id }: Alert) => id;
const Line = () => <Divider />;

/** The coin's alerts in the selected portfolio, whatever their base and exchange. */
export function CoinAlertsTab({ navigation, tabAnalyticsFunc }: Props) {
  const { coinId, baseCoinId, exchangeId } = use(CoinViewContext);
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const coin = useVLCoin(coinId);
  const targets = useAppSelector(selectCustomAlertsByCoinAndBaseThunk)({ coinId });
  const changes = useAppSelector(selectPercentageAlertsByCoinAndBaseThunk)({ coinId });
  const withNotifications = useWithNotifications();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const areAllKnown = useAppSelector(selectAreAlertsKnownThunk)(portfolioId);
  const lastPage = useAppSelector(selectCursorThunk)(portfolioId);
  /** Of each portfolio and coin, whether the latest load of the tab's own has failed. Nothing until it has ended. */
  const [failures, setFailures] = useState<Record<string, boolean | undefined>>({});
  const of = `${portfolioId} ${coinId}`;
  const load = async (isPressed = false) => {
    if (!portfolioId) return;
    const { error } = await dispatch(unaskedUnless(isPressed, getAlertsByCoin({ coinId, portfolioId })));
    setFailures((held) => ({ ...held, [of]: error === true }));
  };
  const loadMissing = useEffectEvent(() => {
    if (areAllKnown) return;
    setFailures({});
    void load();
  });
  // The portfolio's list may end before it comes to this coin. Each time it is read, it takes the coin's alerts away.
  useEffect(() => loadMissing(), [of, lastPage]);
  const own = {
    isLoading: !areAllKnown && failures[of] === undefined,
    hasFailed: !areAllKnown && failures[of] === true,
    retry: () => {
      setFailures({});
      void load(true);
    },
  };
  const portfolios = usePortfoliosLoad();

  const refresh = async () => {
    tabAnalyticsFunc(ALERTS_TAB, true);
    setIsRefreshing(true);
    await load(true);
    setIsRefreshing(false);
  };
  const add = useDebouncedCallback(() => {
    const params: AlertFormParams = { baseCoinId, coinId, exchangeId, mode: MODE_TYPES.CREATE };
    withNotifications(() => dispatch(inPortfolio(() => navigation.navigate('Modal_AlertStack', params))));
  });

  const refreshControl = <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />;
  const sections = [
    { title: tLegacy('target_price'), data: targets },
    { title: tLegacy('price_change'), data: changes },
  ].filter(({ data }) => data.length > 0);

  return (
    <View style={styles.tab}>
      {sections.length > 0 ? (
        <SectionList
          sections={sections}
          keyExtractor={keyOf}
          renderItem={({ item }) => <AlertRow item={item} navigation={navigation as never} />}
          renderSectionHeader={({ section }) => (
            <View style={styles.title}>
              <SectionTitle title={section.title} />
            </View>
          )}
          ItemSeparatorComponent={Line}
          renderSectionFooter={() => <Line />}
          stickySectionHeadersEnabled={false}
          refreshControl={refreshControl}
          showsVerticalScrollIndicator={false}
          style={styles.tab}
        />
      ) : (
        <ScrollView refreshControl={refreshControl} showsVerticalScrollIndicator={false} style={styles.tab}>
          <EmptyList {...(portfolioId ? own : portfolios)} inset={edge.coin} skeleton={<HistorySkeleton />}>
            <EmptyState
              inset={edge.coin}
              title={tLegacy('coinview_alerts_tab_no_alerts_title')}
              text={tLegacy('coinview_alerts_tab_no_alerts_text', { name: coin?.name ?? '' })}
            />
          </EmptyList>
        </ScrollView>
      )}
      <BottomBar style={styles.bar}>
        <Button size="sm" variant="foreground" onPress={add}>
          {tLegacy('add_alert')}
        </Button>
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  title: { paddingHorizontal: edge.coin },
  bar: { position: 'relative', paddingHorizontal: edge.coin },
});
