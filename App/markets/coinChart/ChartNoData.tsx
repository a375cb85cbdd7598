import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { motion } from '../../ui/theme/motion.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { chartHeight } from './chartHeight.ts';

interface Props {
  /** As high as the chart of the coin view, or as high as its parent. */
  variant?: 'fixed' | 'flex';
}

// Late enough not to flash up between a new time frame and the request for it.
const appearing = FadeIn.delay(motion.fast).duration(motion.fast);

export function ChartNoData({ variant = 'fixed' }: Props) {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <Animated.View entering={appearing} style={[styles.centre, variant === 'fixed' ? styles.fixed : styles.flex]}>
      <VLText textStyle="small" color={text2} textAlign="center" numberOfLines={3}>
        {tLegacy('coinview_details_tab_no_data')}
      </VLText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
  fixed: { height: chartHeight },
  flex: { flex: 1 },
});
