import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentType, Suspense, useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { TovraAnalytics } from '../../core/analytics/AnalyticsLegacy.ts';
import { useNewsEnabled, useSignalsEnabled } from '../../core/region/gates.ts';
import { TrackOnboarding } from '../../rewards/coachMarks/TrackOnboarding.tsx';
import { TrackTabOnboardingPrompt } from '../../rewards/coachMarks/TrackTabOnboardingPrompt.tsx';
import { Arriving } from '../../ui/controls/Arriving.tsx';
import { HeaderTitleLeft } from '../../ui/headers/HeaderTitleLeft.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { pagerStyle } from '../../ui/tabs/pager.ts';
import { VLTabBar } from '../../ui/tabs/VLTabBar.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { SignalOnboardingPrompt } from '../signalItem/SignalOnboardingPrompt.tsx';
import { type MoreTabKey, type MoreTabPage, moreTabPages } from './pages.ts';
import { useNavigateToNewsView } from './useNavigateToNewsView.ts';

interface Params {
  /** An article to open. */
  url?: string;
  /** The page to show first. */
  page?: MoreTabKey;
}

const pages: Record<MoreTabKey, ComponentType> = {
  news: lazyPart(() => import('./NewsFeed.tsx').then((m) => m.NewsFeed)),
  signals: lazyPart(() => import('../signalItem/SignalsFeed.tsx').then((m) => m.SignalsFeed)),
  track: lazyPart(() => import('../../track/trackTab/TrackTabWrapper.tsx').then((m) => m.TrackTabWrapper)),
  markets: lazyPart(() => import('../../markets/marketsTab/MarketsTabWrapper.tsx').then((m) => m.MarketsTabWrapper)),
};

function renderPage({ route }: { route: MoreTabPage }) {
  const Page = pages[route.key];
  return (
    <Suspense fallback={<Arriving />}>
      <Page />
    </Suspense>
  );
}

/** The tab with the news, the signals, the user's portfolios and the markets. */
export function MoreScreen() {
  const { t } = useLocale();
  const { rules4 } = useThemeColors();
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  const { params } = useRoute<RouteProp<{ More: Params | undefined }, 'More'>>();
  const isFocused = useIsFocused();
  const openArticle = useNavigateToNewsView();
  const isShown: Partial<Record<MoreTabKey, boolean>> = { news: useNewsEnabled(), signals: useSignalsEnabled() };
  const routes = moreTabPages
    .filter(({ key }) => isShown[key] !== false)
    .map((page) => ({ ...page, title: t(page.titleKey) }));
  const indexOf = (key?: MoreTabKey) => routes.findIndex((route) => route.key === key);

  const [rememberedIndex, remember] = useAppSetting('newsTabIndex');
  const wanted = params?.url ? 'news' : params?.page;
  // The key, not the position: pages before it can go when the user signs in elsewhere.
  const [selected, setSelected] = useState(() => routes[indexOf(wanted)]?.key ?? routes[rememberedIndex ?? 0]?.key);
  const select = (index: number) => {
    setSelected(routes[index]?.key);
    remember(index);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new request moves the user to another page.
  useEffect(() => {
    const index = indexOf(wanted);
    if (index >= 0) select(index);
  }, [params]);
  const url = params?.url;
  // biome-ignore lint/correctness/useExhaustiveDependencies: an article opens once.
  useEffect(() => {
    if (url && isShown.news && /^https?:\/\//i.test(url)) openArticle({ url });
  }, [url]);

  const pageName = routes[indexOf(selected)]?.pageName;
  useEffect(() => {
    if (isFocused && pageName) TovraAnalytics.trackScreen(pageName);
  }, [isFocused, pageName]);

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <HeaderTitleLeft title={t('tabs.more')} onSettingsPress={() => navigate('Modal_SettingsStack')} />
      <TabView
        style={pagerStyle}
        lazy
        initialLayout={{ width: windowDimensions.width }}
        navigationState={{ index: Math.max(0, indexOf(selected)), routes }}
        onIndexChange={select}
        // In a browser the pages would move together with the portfolios inside.
        swipeEnabled={Platform.OS !== 'web' || selected !== 'track'}
        renderScene={renderPage}
        renderTabBar={(props) => <VLTabBar {...props} inactiveColor={rules4} style={styles.tabs} />}
      />
      {selected === 'signals' && isShown.signals && <SignalOnboardingPrompt />}
      {selected === 'track' && (
        <>
          <TrackOnboarding />
          <TrackTabOnboardingPrompt />
        </>
      )}
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: edge.box, marginBottom: space[16] } });
