import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Arrow } from '../../images/Arrow.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useLayout } from '../utils/useLayout.ts';

interface Props {
  /** After `true` the knob stays at the end, and nothing more is taken: a second slide would pay again. */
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
  const [isTaken, setIsTaken] = useState(false);
  const isLocked = useRef(false);
  useNarrowBackSwipe();

  const submit = async () => {
    if (isLocked.current) return;
    isLocked.current = true;
    setIsTaken(true);
    distance.set(width);
    let isDone = false;
    try {
      isDone = (await onSubmit()) === true;
    } catch {
      // The caller tells the user; here it counts like any result that is not true.
    }
    if (isDone) return;
    isLocked.current = false;
    setIsTaken(false);
    distance.set(withTiming(0, back));
  };
  const isOff = disabled || isTaken;
  const confirm = () => {
    if (!disabled) void submit();
  };

  const pan = usePanGesture({
    enabled: !isOff && width > 0,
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
      } else if (translationX !== 0) {
        // In a browser a press of Enter ends here as well, after it has submitted.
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
        // The knob says it.
        aria-hidden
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
          accessible
          role="button"
          aria-label={t(sliderTextTranslationKey)}
          aria-disabled={isOff}
          {...(Platform.OS === 'web' ? inBrowsers(confirm) : byDoubleTap(confirm))}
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

/** A screen reader cannot drag: its double tap stands for the slide. iPhones and Android tell of it by other names. */
const byDoubleTap = (confirm: () => void): ComponentProps<typeof View> =>
  Platform.OS === 'ios'
    ? { onAccessibilityTap: confirm }
    : { accessibilityActions: [{ name: 'activate' }], onAccessibilityAction: confirm };

/**
 * Enter, Space and screen readers click without a pointer. A mouse's own click, or the end of a drag, confirms nothing;
 * neither does a key still held from the page before.
 */
const inBrowsers = (confirm: () => void) =>
  ({
    onClick: ({ detail, buttons }: MouseEvent) => {
      if (detail === 0 || buttons === 1) confirm();
    },
    onKeyDown: (event: KeyboardEvent) => {
      if (event.repeat) event.preventDefault();
    },
  }) as object as ComponentProps<typeof View>;

/** Or sliding the knob would pull the page back. */
function useNarrowBackSwipe() {
  const navigation = useNavigation();
  useEffect(() => {
    navigation.setOptions({ gestureResponseDistance: { start: 20 } });
  }, [navigation]);
}

const styles = StyleSheet.create({
  track: { height, borderRadius: 10, justifyContent: 'center' },
  label: { marginLeft: height + 12, marginRight: 12, textTransform: 'uppercase' },
  knob: { position: 'absolute', left: 0, top: 0, height, borderRadius: 10, alignItems: 'flex-end' },
  arrow: { width: height, height, alignItems: 'center', justifyContent: 'center' },
});
