import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { createMounts } from '../utils/createMounts.ts';
import { type BannerParams, bannerEvent, bannerTakenBack, forgetBanner, getBanner } from './banner.ts';

const way = 500;

const useIsMounted = createMounts();

/** Shows what anybody tells through `showVLBanner`, above all screens. On a phone each window has one: the topmost tells. */
export function VLBanner() {
  const isTopmost = useIsMounted('last');
  const [styles, colors] = useThemedStyles(createStyles);
  const [banner, setBanner] = useState<BannerParams>({ message: '' });
  const [isShown, setShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const offset = useSharedValue(0);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  const [{ show, hide }] = useState(() => {
    const hide = (duration = 300) => {
      clearTimeout(timer.current);
      forgetBanner();
      setShown(false);
      offset.set(withTiming(0, { duration, easing: Easing.in(Easing.cubic) }));
    };
    const show = (next: BannerParams) => {
      clearTimeout(timer.current);
      setBanner(next);
      setShown(true);
      offset.set(withTiming(way, { duration: 300, easing: Easing.out(Easing.cubic) }));
      timer.current = setTimeout(hide, 5000);
    };
    return { show, hide };
  });

  useEffect(() => {
    if (!isTopmost) return;
    const begun = getBanner();
    if (begun) show(begun);
    const stops = [bannerEvent.on(show), bannerTakenBack.on(() => hide())];
    return () => {
      for (const stop of stops) stop();
      clearTimeout(timer.current);
      setShown(false);
      offset.set(0);
    };
  }, [isTopmost, show, hide, offset]);

  const hideFast = () => hide(200);
  const swipe = usePanGesture({
    activeOffsetY: [-5, Number.MAX_SAFE_INTEGER],
    onActivate: () => {
      'worklet';
      scheduleOnRN(hideFast);
    },
  });

  const { message, iconName, onPress } = banner;
  return (
    <Animated.View pointerEvents="box-none" aria-hidden={!isShown} style={[styles.band, moving]}>
      <GestureDetector gesture={swipe}>
        <Touchable
          activeOpacity={0.8}
          role={onPress ? 'button' : 'none'}
          focusable={isShown}
          onPress={() => {
            hideFast();
            onPress?.();
          }}
          style={styles.pill}
        >
          {iconName && (
            <Icon
              name={iconName}
              size={18}
              color={iconName === 'Error' ? colors.down : colors.up}
              style={styles.icon}
            />
          )}
          <VLText role="status" textStyle="p" color={colors.foreground} style={styles.message}>
            {message}
          </VLText>
        </Touchable>
      </GestureDetector>
    </Animated.View>
  );
}

const createStyles = (colors: ThemeColors, small: boolean, insets: { top: number }) =>
  StyleSheet.create({
    band: {
      position: 'absolute',
      top: -way,
      left: 0,
      right: 0,
      zIndex: 2,
      alignItems: 'center',
      paddingTop: Math.max(insets.top, 8),
    },
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      marginHorizontal: 16,
      paddingHorizontal: small ? 26 : 32,
      paddingVertical: small ? 14 : 16,
      borderRadius: 36,
      backgroundColor: colors.rules3,
      boxShadow: '2px 0px 20px rgba(0, 0, 0, 0.6)',
    },
    icon: { marginRight: 10 },
    message: { flexShrink: 1 },
  });
