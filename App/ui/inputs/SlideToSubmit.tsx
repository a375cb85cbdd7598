import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Arrow } from '../../images/Arrow.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../utils/useAsyncCallbackWithLock.ts';
import { useLayout } from '../utils/useLayout.ts';

interface Props {
  /** The knob stays at the end only for `true`. */
  onSubmit: () => unknown;
  disabled?: boolean;
  sliderTextTranslationKey?: string;
  variant?: 'primary' | 'secondary';
}

const height = isSmall() ? 58 : 70;
const back = { duration: 250 };

/** Confirms what moves money: only a drag over nine tenths of the track submits. */
export function SlideToSubmit({
  onSubmit,
  disabled = false,
  sliderTextTranslationKey = 'form.slideToSubmit',
  variant = 'primary',
}: Props) {
  const colors = useThemeColors();
  const { t } = useLocale();
  const [layout, onLayout] = useLayout();
  const width = layout?.width ?? 0;
  const distance = useSharedValue(0);
  const [isSubmitting, setIsSubmitting] = useState(false);
  useNarrowBackSwipe();

  const submit = useAsyncCallbackWithLock(async () => {
    setIsSubmitting(true);
    let isDone = false;
    try {
      isDone = (await onSubmit()) === true;
    } catch {
      // The caller tells the user; here it counts like any result that is not true.
    }
    setIsSubmitting(false);
    if (!isDone) distance.set(withTiming(0, back));
  });

  const pan = usePanGesture({
    enabled: !disabled && !isSubmitting && width > 0,
    minDistance: 0,
    shouldCancelWhenOutside: false,
    onUpdate: ({ translationX }) => {
      'worklet';
      distance.set(translationX);
    },
    onDeactivate: ({ translationX, canceled }) => {
      'worklet';
      if (!canceled && translationX >= 0.9 * width) {
        distance.set(width);
        scheduleOnRN(submit);
      } else {
        distance.set(withTiming(0, back));
      }
    },
  });

  const knob = useAnimatedStyle(() => ({
    width: height + (Math.min(Math.max(distance.get() / (width || 1), 0), 1) || 0) * Math.max(0, width - height),
  }));

  return (
    <View onLayout={onLayout} style={[styles.track, { backgroundColor: colors.rules }]}>
      <VLText
        textStyle="pBold"
        color={colors.foreground}
        textAlign="center"
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.label}
      >
        {t(sliderTextTranslationKey)}
      </VLText>
      <GestureDetector gesture={pan}>
        <Animated.View
          // A screen reader cannot drag: its double tap stands for the slide.
          accessible
          role="button"
          aria-label={t(sliderTextTranslationKey)}
          aria-busy={isSubmitting}
          aria-disabled={disabled}
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={() => !disabled && submit()}
          style={[styles.knob, { backgroundColor: variant === 'primary' ? colors.up : colors.down }, knob]}
        >
          <View style={styles.arrow}>
            <Arrow color={colors.foreground2} width={isSmall() ? 28 : 33} height={isSmall() ? 24 : 28} />
          </View>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

/** Or sliding the knob would pull the page back. */
function useNarrowBackSwipe() {
  const navigation = useNavigation();
  useEffect(() => {
    navigation.setOptions({ gestureResponseDistance: { start: 20 } });
  }, [navigation]);
}

const styles = StyleSheet.create({
  track: { height, borderRadius: 10, justifyContent: 'center', overflow: 'hidden' },
  label: { marginLeft: height, marginRight: 16, textTransform: 'uppercase' },
  knob: { position: 'absolute', left: 0, top: 0, height, borderRadius: 10, alignItems: 'flex-end' },
  arrow: { width: height, height, alignItems: 'center', justifyContent: 'center' },
});
