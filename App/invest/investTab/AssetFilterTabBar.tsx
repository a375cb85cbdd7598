import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLTabBar } from '../../ui/tabs/VLTabBar.tsx';
import { useTradableContent } from '../tradableContent.ts';
import { useAssetTabs } from './assetTabs.ts';

/** Narrows the list below it. */
export function AssetFilterTabBar() {
  const { t } = useLocale();
  const tabs = useAssetTabs();
  const [chosen, choose] = useTradableContent();
  const index = Math.max(
    0,
    tabs.findIndex(({ filter }) => filter === chosen),
  );
  // A tab view would move it, but there are no pages: all tabs share one list.
  const [position] = useState(() => new Animated.Value(index));
  useEffect(() => {
    Animated.timing(position, {
      toValue: index,
      duration: 240,
      easing: Easing.bezier(0.2, 0, 0, 1),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [index, position]);

  const select = (key: string) => {
    const tab = tabs.find(({ titleKey }) => titleKey === key);
    if (tab) choose(tab.filter);
  };
  return (
    <VLTabBar
      navigationState={{ index, routes: tabs.map(({ titleKey }) => ({ key: titleKey, title: t(titleKey) })) }}
      position={position}
      layout={{ width: 0, height: 0 }}
      jumpTo={select}
    />
  );
}
