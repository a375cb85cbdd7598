import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { TabView } from 'react-native-tab-view';
import { HoldingsTab } from '../../track/history/HoldingsTab.tsx';
import { HoldingsHeader } from '../../track/profitLoss/HoldingsHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { pagerStyle } from '../../ui/tabs/pager.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { CoinAlertsTab } from '../alertsTab/CoinAlertsTab.tsx';
import { OrderBookTab } from '../exchangeTabs/OrderBookTab.tsx';
import { TradeHistoryTab } from '../exchangeTabs/TradeHistoryTab.tsx';
import { CoinProfileTab } from '../profile/CoinProfileTab.tsx';
import { CoinViewTabBar } from './CoinViewTabBar.tsx';
import { type CoinViewTab, DETAILS_TAB, TAB_ORDER } from './tabs.ts';

const titleKeys: Record<CoinViewTab, string> = {
  'Coin View Details Tab': 'coinview_details_tab_title',
  'Coin View Profile Tab': 'profile',
  'Coin View Profit/Loss Tab': 'profit_loss',
  'Coin View Holdings Tab': 'transactions',
  'Coin View Alerts Tab': 'coinview_alerts_tab_title',
  'Coin View Orderbook Tab': 'coinview_book_tab_orderbook',
  'Coin View Trade History Tab': 'coinview_book_tab_trade_history',
};

interface Props {
  index: number;
  onIndexChange: (index: number) => void;
  /** A finger drags the chart: the page stays. */
  locked: boolean;
  logPageView: (pageKey: string, userRefreshed?: boolean) => void;
  navigation: NavigationProp<ParamListBase>;
  isPricingEnabled: boolean;
  orderBookEnabled: boolean;
  details: ReactNode;
}

export function CoinViewTabs({
  index,
  onIndexChange,
  locked,
  logPageView,
  navigation,
  isPricingEnabled,
  orderBookEnabled,
  details,
}: Props) {
  const { tLegacy } = useLocale();
  const routes = TAB_ORDER.map((tabAnalyticsKey) => {
    const tabLabel = tLegacy(titleKeys[tabAnalyticsKey]);
    return { key: tabAnalyticsKey, title: tabLabel };
  });

  const logShown = useEffectEvent(() => logPageView(TAB_ORDER[index] ?? DETAILS_TAB));
  // Once for each tab that is shown.
  useEffect(() => logShown(), [index]);

  const shared = { navigation, tabAnalyticsFunc: logPageView };
  const drawTab = (key: CoinViewTab) => {
    switch (key) {
      case 'Coin View Details Tab':
        return details;
      case 'Coin View Profile Tab':
        return <CoinProfileTab navigation={navigation} />;
      case 'Coin View Profit/Loss Tab':
        return <HoldingsHeader {...shared} />;
      case 'Coin View Holdings Tab':
        return <HoldingsTab {...shared} />;
      case 'Coin View Alerts Tab':
        return <CoinAlertsTab {...shared} />;
      case 'Coin View Orderbook Tab':
        return <OrderBookTab isPricingEnabled={isPricingEnabled} orderBookEnabled={orderBookEnabled} />;
      case 'Coin View Trade History Tab':
        return <TradeHistoryTab isPricingEnabled={isPricingEnabled} orderBookEnabled={orderBookEnabled} />;
    }
  };

  return (
    <TabView
      style={pagerStyle}
      // The details are always there: they load the pair's figures.
      lazy={({ route }) => route.key !== DETAILS_TAB}
      initialLayout={{ width: windowDimensions.width }}
      navigationState={{ index, routes }}
      onIndexChange={(next) => !locked && onIndexChange(next)}
      swipeEnabled={!locked}
      renderScene={({ route }) => drawTab(route.key)}
      renderTabBar={(props) => <CoinViewTabBar {...props} />}
    />
  );
}
