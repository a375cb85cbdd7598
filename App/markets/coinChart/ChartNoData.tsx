import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { motion } from '../../ui/theme/motion.ts';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { chartHeight } from './chartHeight.ts';

interface Props {
  /** As high as the chart of the coin view, or as high as its parent. */
  variant?: 'fixed' | 'flex';
  /** The candles could not be had: asks for them again. Without it there are none. */
  onRetry?: () => void;
}

// Late enough not to flash up between a new time frame and the request for it.
const appearing = FadeIn.delay(motion.fast).duration(motion.fast);

export function ChartNoData({ variant = 'fixed', onRetry }: Props) {
  const { text2 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  return (
    <Animated.View entering={appearing} style={[styles.centre, variant === 'fixed' ? styles.fixed : styles.flex]}>
      <VLText textStyle="small" color={text2} textAlign="center" numberOfLines={3}>
        {tLegacy(onRetry ? 'migration_title_error' : 'coinview_details_tab_no_data')}
      </VLText>
      {onRetry && (
        <CompactButton height={heights.outlined} textStyle="smallBold" onPress={onRetry}>
          {t('retry')}
        </CompactButton>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60, gap: space[12] },
  fixed: { height: chartHeight },
  flex: { flex: 1 },
});
