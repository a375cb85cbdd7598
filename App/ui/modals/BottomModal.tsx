/*
 * Slides a sheet up from the bottom edge over a dimmed backdrop and lets the user pull it down by
 * its grip. `progress` runs the opening and closing, `pulled` adds the finger's way on top, and
 * the measured `height` scales both the slide and the distance that counts as a dismissal. Closing
 * is always a request: each way out calls `dismiss`, and the window stays until `isPresent` ends.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLocale } from '../locale/context.ts';
import { motion } from '../theme/motion.ts';
import type { ThemeColors } from '../theme/palettes.ts';
import { height as screenHeight } from '../theme/screen.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { VRKeyboardAvoidingView } from '../utils/VRKeyboardAvoidingView.tsx';
import { ModalWindow } from './ModalWindow.tsx';
import { useAppearance } from './useAppearance.ts';
import { useClosesWithPage } from './useClosesWithPage.ts';

interface Props {
  show: boolean;
  /** After the back button, a tap beside the sheet, a swipe down, or when its page is left: the caller then clears `show`. */
  dismiss: () => void;
  /** When the sheet is gone. */
  onModalHide?: () => void;
  /** Takes all the height there may be, in place of what the content needs. */
  maxHeight?: boolean;
  /** Names the sheet to a screen reader. */
  label: string;
  /**
   * Applied last, so it can override the sheet's own colour, padding or height.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The app's sheet. Content that must scroll brings its own scroll view. */
export function BottomModal({ show, dismiss, onModalHide, maxHeight = false, label, style, children }: Props) {
  const [styles] = useThemedStyles(createStyles);
  const { tLegacy } = useLocale();
  // The window follows `isPresent` and not `show`, which leaves the sheet mounted while it moves
  // out.
  const { isPresent, progress } = useAppearance(...useClosesWithPage(show, dismiss, onModalHide));
  const isStill = useReducedMotion();
  // Until `onLayout` has measured the sheet, a whole screen is assumed, so that it starts out of
  // sight whatever its height.
  const height = useSharedValue(screenHeight);
  const pulled = useSharedValue(0);

  const dimming = useAnimatedStyle(() => ({ opacity: progress.get() }));
  // With a height of 600 and a progress of 0.25 the sheet stands 450 below its place. With reduced
  // motion it fades there instead, and only the finger moves it.
  const rising = useAnimatedStyle(() => ({
    opacity: isStill ? progress.get() : 1,
    transform: [{ translateY: (isStill ? 0 : (1 - progress.get()) * height.get()) + pulled.get() }],
  }));

  // Recognised after 5 points downwards. It is attached to the grip alone, so scrolling in the
  // content does not pull the sheet.
  const pull = usePanGesture({
    activeOffsetY: 5,
    onUpdate: ({ translationY }) => {
      'worklet';
      // Pulling up gives a negative way; held at 0, or the sheet would come off the bottom edge.
      pulled.set(Math.max(0, translationY));
    },
    onDeactivate: ({ translationY, velocityY }) => {
      'worklet';
      // A sheet 600 high closes after more than 200, or after a quick flick of any length. This
      // runs on the UI thread, while `dismiss` belongs to the JavaScript thread.
      if (translationY > height.get() / 3 || velocityY > 800) scheduleOnRN(dismiss);
      // Goes back in either case, so the sheet is in place again if the caller keeps `show`.
      pulled.set(withTiming(0, { duration: motion.move, easing: motion.ease }));
    },
  });

  return (
    <ModalWindow visible={isPresent} animationType="none" onRequestClose={dismiss}>
      <Animated.View style={[styles.backdrop, dimming]}>
        <Pressable aria-label={tLegacy('close')} role="button" onPress={dismiss} style={styles.all} />
      </Animated.View>
      <VRKeyboardAvoidingView pointerEvents="box-none" style={styles.place}>
        <Animated.View
          role="dialog"
          aria-modal
          aria-label={label}
          onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
          style={[styles.sheet, maxHeight && styles.stretched, rising, style]}
        >
          <GestureDetector gesture={pull}>
            <View style={styles.grip}>
              <View style={styles.handle} />
            </View>
          </GestureDetector>
          <View style={maxHeight ? styles.all : styles.content}>{children}</View>
        </Animated.View>
      </VRKeyboardAvoidingView>
    </ModalWindow>
  );
}

/**
 * The grip's padding is part of the area to pull by: 10 + 5 + 35 makes it 50 high, or 37 on small
 * screens, though the handle shows only 5.
 */
const createStyles = (colors: ThemeColors, small: boolean, insets: { bottom: number }) =>
  StyleSheet.create({
    all: { flex: 1 },
    backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    place: { flex: 1, justifyContent: 'flex-end' },
    sheet: {
      maxHeight: '92%',
      paddingBottom: insets.bottom,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: colors.rules2,
    },
    stretched: { height: '92%' },
    grip: { alignItems: 'center', paddingTop: 10, paddingBottom: small ? 22 : 35 },
    handle: { width: 40, height: 5, borderRadius: 3, backgroundColor: colors.ui1 },
    content: { flexShrink: 1 },
  });
