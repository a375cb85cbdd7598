import { useIsFocused } from '@react-navigation/native';
import { Children, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { space } from '../../ui/theme/space.ts';

interface Props {
  /** What is false or empty is left out. */
  children: ReactNode;
  /** The card that is shown first. */
  start?: number;
  /** Moves on by itself. */
  autoplay?: boolean;
}

const gap = space[8];
const side = space[24];
/** On each side: whoever swipes past an end sees the others again. */
const CLONES = 2;
/** It rests once it has not moved for so long. */
const RESTING_TIME = 120;
const AUTOPLAY_DELAY = 3000;

const wrap = (place: number, count: number) => ((place % count) + count) % count;

/** Cards side by side, round and round. Those beside the one in the middle show a strip of themselves. */
export function Carousel({ children, start = 0, autoplay = false }: Props) {
  const { width } = useWindowDimensions();
  const isFocused = useIsFocused();
  const isStill = useReducedMotion();
  const cards = Children.toArray(children);
  const count = cards.length;
  const clones = count > 1 ? CLONES : 0;
  const step = width - 2 * side + gap;

  const scroller = useRef<ScrollViewInstance>(null);
  const current = useRef(start);
  const offset = useRef(0);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  useEffect(() => () => clearTimeout(resting.current), []);

  const scrollTo = (place: number, animated: boolean) =>
    scroller.current?.scrollTo({ x: (place + clones) * step, y: 0, animated });
  /** From a clone to the card itself, which nobody notices. */
  const settle = () => {
    const place = Math.round(offset.current / step);
    // Between two cards a finger still holds it.
    if (Math.abs(offset.current - place * step) > 2) return;
    current.current = wrap(place - clones, count);
    if (place - clones !== current.current) scrollTo(current.current, false);
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A browser puts a list that it hides back to its start.
    if (!nativeEvent.layoutMeasurement.width) return;
    offset.current = nativeEvent.contentOffset.x;
    clearTimeout(resting.current);
    resting.current = setTimeout(settle, RESTING_TIME);
  };

  const moveOn = useEffectEvent(() => {
    if (!isHeld.current) scrollTo(current.current + 1, true);
  });
  const isPlaying = autoplay && isFocused && !isStill && count > 1;
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(moveOn, AUTOPLAY_DELAY);
    return () => clearInterval(timer);
  }, [isPlaying]);

  if (!width || !count) return null;
  const places = Array.from({ length: count + 2 * clones }, (_, index) => index - clones);
  return (
    <ScrollView
      ref={scroller}
      horizontal
      scrollEnabled={count > 1}
      onScroll={onScroll}
      onScrollBeginDrag={() => {
        isHeld.current = true;
      }}
      onScrollEndDrag={() => {
        isHeld.current = false;
      }}
      scrollEventThrottle={16}
      contentOffset={{ x: (wrap(start, count) + clones) * step, y: 0 }}
      // Also when a card has gone, or another has come.
      onContentSizeChange={() => {
        current.current = wrap(Math.min(current.current, count - 1), count);
        scrollTo(current.current, false);
      }}
      snapToInterval={step}
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      directionalLockEnabled
      style={snapping}
      contentContainerStyle={{ gap, paddingHorizontal: side }}
    >
      {places.map((place) => (
        <View key={place} aria-hidden={place < 0 || place >= count} style={[{ width: width - 2 * side }, snapPoint]}>
          {cards[wrap(place, count)]}
        </View>
      ))}
    </ScrollView>
  );
}

// Browsers snap by styles of their own.
const isWeb = Platform.OS === 'web';
const snapping: ViewStyle = {
  flexGrow: 0,
  ...(isWeb && ({ scrollSnapType: 'x mandatory', scrollPaddingLeft: side } as ViewStyle)),
};
const snapPoint = isWeb && ({ scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle);
