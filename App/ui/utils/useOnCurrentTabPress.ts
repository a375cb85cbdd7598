import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';

interface Scrollable {
  scrollToOffset?(to: { offset: number; animated?: boolean }): void;
  scrollTo?(to: { y: number; animated?: boolean }): void;
}

/** A press on the tab that is already shown: up to the top, or a refresh when the list is there. */
export function useOnCurrentTabPress(
  list: RefObject<Scrollable | null>,
  scrollOffset: RefObject<number>,
  refresh?: () => void,
) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const latestRefresh = useRef(refresh);
  useEffect(() => {
    latestRefresh.current = refresh;
  });
  useEffect(() => {
    // The tab bar may be some navigators up.
    let tabs: NavigationProp<ParamListBase> | undefined = navigation;
    while (tabs && tabs.getState()?.type !== 'tab') tabs = tabs.getParent();
    return tabs?.addListener('tabPress' as never, () => {
      if (!navigation.isFocused()) return;
      if (scrollOffset.current <= 0) latestRefresh.current?.();
      else if (list.current?.scrollToOffset) list.current.scrollToOffset({ offset: 0, animated: true });
      else list.current?.scrollTo?.({ y: 0, animated: true });
    });
  }, [navigation, list, scrollOffset]);
}
