import { Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSignalsEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TabBarIcon } from '../../ui/icons/TabBarIcon.tsx';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { selectUnreadSignalCount } from '../signals/selectors.ts';

const BUBBLE_TIME = 4000;

// The tabs do not wait for what it needs to move.
const NewSignalsBubble = lazyPart(() => import('./NewSignalsBubble.tsx').then((m) => m.NewSignalsBubble));

export function NewsTabIcon({ focused }: { focused: boolean }) {
  const unread = useAppSelector(selectUnreadSignalCount);
  const count = useSignalsEnabled() ? unread : 0;
  // Once told, more of them are no news: only the next ones after none are.
  const [isNews, setIsNews] = useState(true);
  useEffect(() => {
    if (count === 0) {
      setIsNews(true);
      return;
    }
    const timer = setTimeout(() => setIsNews(false), BUBBLE_TIME);
    return () => clearTimeout(timer);
  }, [count]);

  return (
    <View>
      <TabBarIcon focused={focused} name="News" />
      <Suspense>{count > 0 && isNews && <NewSignalsBubble count={count} />}</Suspense>
    </View>
  );
}
