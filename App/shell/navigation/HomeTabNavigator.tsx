import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ReactNode, Suspense, useDeferredValue, useState } from 'react';
import type { LayoutRectangle } from 'react-native';
import { useSignalsEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { NewsTabIcon } from '../../news/more/NewsTabIcon.tsx';
import type { MoreTabKey } from '../../news/more/pages.ts';
import { selectUnreadSignalCount } from '../../news/signals/selectors.ts';
import { BottomTabLayoutProvider } from '../../rewards/coachMarks/bottomTabLayout.ts';
import { PortfolioLoader } from '../../track/portfolios/PortfolioLoader.tsx';
import { Arriving } from '../../ui/controls/Arriving.tsx';
import { TabBarIcon } from '../../ui/icons/TabBarIcon.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { HomeTabBar } from './HomeTabBar.tsx';
import { TabBarLabel } from './TabBarLabel.tsx';

type HomeTabs = {
  /** Whether to ask for money in the account, once its owner is signed in. */
  InvestTab: { showFundAccount?: boolean } | undefined;
  WalletTab: { showFundAccount?: boolean } | undefined;
  /** An article to open, or the page to show. */
  More: { url?: string; page?: MoreTabKey } | undefined;
};

const Tab = createBottomTabNavigator<HomeTabs>();
const InvestTab = lazyPart(() => import('../../invest/investTab/InvestTab.tsx').then((m) => m.InvestTab));
const WalletTab = lazyPart(() => import('../../wallet/walletTab/WalletTab.tsx').then((m) => m.WalletTab));
const MoreScreen = lazyPart(() => import('../../news/more/MoreScreen.tsx').then((m) => m.MoreScreen));

/** The tabs stand first, and what was pressed shows at once. */
function TabPage({ children }: { children: ReactNode }) {
  const isTime = useDeferredValue(true, false);
  return <Suspense fallback={<Arriving />}>{isTime && children}</Suspense>;
}

export function HomeTabNavigator() {
  const { background, down, foreground, text3 } = useThemeColors();
  const isAnyUnread = useAppSelector((state) => selectUnreadSignalCount(state) > 0);
  const hasUnread = useSignalsEnabled() && isAnyUnread;
  const [tabBar, setTabBar] = useState<LayoutRectangle>();
  const areTabsUp = useDeferredValue(true, false);
  return (
    <BottomTabLayoutProvider value={tabBar}>
      {areTabsUp && <PortfolioLoader />}
      <Tab.Navigator
        initialRouteName="InvestTab"
        tabBar={(props) => <HomeTabBar {...props} onLayout={({ nativeEvent }) => setTabBar(nativeEvent.layout)} />}
        screenLayout={({ children }) => <TabPage>{children}</TabPage>}
        screenOptions={{
          headerShown: false,
          lazy: true,
          tabBarHideOnKeyboard: true,
          tabBarActiveTintColor: foreground,
          tabBarInactiveTintColor: text3,
          tabBarLabelPosition: 'below-icon',
          tabBarStyle: { backgroundColor: background, borderTopWidth: 0, elevation: 0 },
          sceneStyle: { backgroundColor: background },
        }}
      >
        <Tab.Screen
          name="InvestTab"
          component={InvestTab}
          options={{
            tabBarIcon: ({ focused }) => <TabBarIcon focused={focused} name="Invest" />,
            tabBarLabel: ({ focused }) => <TabBarLabel focused={focused} labelKey="markets.invest" />,
          }}
        />
        <Tab.Screen
          name="WalletTab"
          component={WalletTab}
          options={{
            tabBarIcon: ({ focused }) => <TabBarIcon focused={focused} name="Wallet" />,
            tabBarLabel: ({ focused }) => <TabBarLabel focused={focused} labelKey="tabs.wallet" />,
          }}
        />
        <Tab.Screen
          name="More"
          component={MoreScreen}
          options={{
            tabBarIcon: ({ focused }) => <NewsTabIcon focused={focused} />,
            tabBarLabel: ({ focused }) => <TabBarLabel focused={focused} labelKey="tabs.more" />,
            tabBarBadge: hasUnread ? '' : undefined,
            tabBarBadgeStyle: { backgroundColor: down, height: 12, minWidth: 12, borderRadius: 6 },
          }}
        />
      </Tab.Navigator>
    </BottomTabLayoutProvider>
  );
}
