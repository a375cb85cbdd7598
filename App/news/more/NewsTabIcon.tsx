import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSignalsEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TabBarIcon } from '../../shell/navigation/TabBarIcon.tsx';
import { ToolTip } from '../../ui/empty/ToolTip.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { motion } from '../../ui/theme/space.ts';
import { selectUnreadSignalCount } from '../signals/selectors.ts';

const BUBBLE_TIME = 4000;
/** The last tab stands near the side of the screen: the bubble keeps away from it, its arrow does not. */
const SHIFT = 24;

export function NewsTabIcon({ focused }: { focused: boolean }) {
  const { t } = useLocale();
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
      {count > 0 && isNews && (
        <Animated.View
          entering={FadeIn.duration(motion.fast)}
          exiting={FadeOut.duration(motion.fast)}
          style={styles.bubble}
        >
          <ToolTip
            bottom
            text={t(count === 1 ? 'newSignal' : 'newSignals', { num: count < 100 ? count : '99+' })}
            numberOfLines={1}
            offset={8}
            radius={17}
            textPadding={16}
            arrowPosition={SHIFT}
          />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The arrow ends above the dot, which has the same colour.
  bubble: {
    position: 'absolute',
    top: -106,
    left: -SHIFT,
    right: SHIFT,
    height: 100,
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
});
