import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { motion } from '../../ui/theme/motion.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Tells what fingers can do here. Touches go through it. */
export function ScrollPinchToolTip() {
  const { foreground, rules } = useThemeColors();
  const { t } = useLocale();
  const items = [
    { icon: 'Scroll', text: t('chartHint.scroll') },
    { icon: 'PinchZoom', text: t('chartHint.pinchToZoom') },
  ] as const;
  return (
    <Animated.View exiting={FadeOut.duration(motion.fast)} pointerEvents="none" style={styles.centre}>
      <View style={[styles.plate, { backgroundColor: `${rules}E6` }]}>
        {items.map(({ icon, text }) => (
          <View key={icon} style={styles.item}>
            <Icon name={icon} size={24} color={foreground} />
            <VLText textStyle="pBold" color={foreground}>
              {text}
            </VLText>
          </View>
        ))}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  plate: { flexDirection: 'row', gap: space[32], padding: space[24], borderRadius: radius.card },
  item: { alignItems: 'center', gap: space[8] },
});
