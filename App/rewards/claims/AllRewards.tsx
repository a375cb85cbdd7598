/*
 * Shows the rewards list and the points history as two tabbed pages under one header. The index is
 * held here, so that both the tabs and the route's params can change it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { TabbedPages } from '../../ui/tabs/TabbedPages.tsx';
import { RewardHistory } from './RewardHistory.tsx';
import { RewardsList } from './RewardsList.tsx';

/**
 * The order of the keys has to match the titles passed below and the numbers in the effect:
 * rewards is 0, history is 1.
 */
const pages = { rewardsTab: RewardsList, history: RewardHistory };

/** All levels, and how points came and went. */
export function AllRewards() {
  const { t } = useLocale();
  const { params } = useRoute<RouteProp<Pick<RootRoutes, 'AllRewardsStack'>>>();
  // The first render shows page 0; a tab of 'history' switches to 1 in the effect after it. The
  // effect runs again only for a new params object, so the user's own switching is left alone in
  // between.
  const [index, setIndex] = useState(0);
  // Whoever is sent here again finds the screen open, perhaps on its other page.
  useEffect(() => setIndex(params?.tab === 'history' ? 1 : 0), [params]);
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('rewards.allRewards')} />
      <TabbedPages
        pages={pages}
        titles={[t('rewards.rewards'), t('rewards.history')]}
        index={index}
        setIndex={setIndex}
      />
    </SafeAreaScreen>
  );
}
