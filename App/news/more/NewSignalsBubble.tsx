import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { ToolTip } from '../../ui/empty/ToolTip.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { motion } from '../../ui/theme/motion.ts';

/** The last tab stands near the side of the screen: the bubble keeps away from it, its arrow does not. */
const SHIFT = 24;

export function NewSignalsBubble({ count }: { count: number }) {
  const { t } = useLocale();
  return (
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
