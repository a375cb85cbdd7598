import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { pagerStyle } from '../../ui/tabs/pager.ts';
import { VLTabBar } from '../../ui/tabs/VLTabBar.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { RewardHistory } from './RewardHistory.tsx';
import { RewardsList } from './RewardsList.tsx';

const renderPage = ({ route }: { route: { key: string } }) =>
  route.key === 'history' ? <RewardHistory /> : <RewardsList />;

/** All levels, and how points came and went. */
export function AllRewards() {
  const { t } = useLocale();
  const { params } = useRoute<RouteProp<Pick<RootRoutes, 'AllRewardsStack'>>>();
  const [index, setIndex] = useState(0);
  // Whoever is sent here again finds the screen open, perhaps on its other page.
  useEffect(() => setIndex(params?.tab === 'history' ? 1 : 0), [params]);
  const routes = [
    { key: 'rewardsTab', title: t('rewards.rewards') },
    { key: 'history', title: t('rewards.history') },
  ];
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('rewards.allRewards')} />
      <TabView
        style={pagerStyle}
        lazy
        initialLayout={{ width: windowDimensions.width }}
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={renderPage}
        renderTabBar={(props) => <VLTabBar {...props} style={styles.tabs} />}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: edge.box, marginBottom: space[16] } });
