/*
 * Shows a list whose rows can be held, carried and put down elsewhere. The pan gesture runs in
 * worklets and keeps its state in shared values, while React holds only which row is lifted and
 * the rows as they were then. Activation fills the shared values and schedules start; each
 * movement updates the row's place and its target; the release animates the row to that target and
 * then schedules end. The caller hears of the move from end, and a layout effect clears the drag
 * only once React has dropped the hold.
 */
import {
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type FlatList,
  Platform,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { lightTap } from '../../device/haptics.ts';
import { motion } from '../theme/motion.ts';
import { lift } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { smoothly } from '../utils/smoothly.ts';
import { landingIndex, type Move, placeMove, shiftFor } from './sorting.ts';

export interface SortableListHandle {
  readonly scrollOffset: number;
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
}

interface Props<Item> {
  ref?: Ref<SortableListHandle>;
  data: readonly Item[];
  /** All rows are equally high. */
  renderItem: (row: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  onRowMoved: (move: Move) => void;
  /** A row was lifted; other gestures around the list should rest until it is put down. */
  onItemActive?: () => void;
  onItemInactive?: () => void;
  sortable?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  header?: ReactNode;
  footer?: ReactNode;
  empty?: ReactElement;
  separator?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const longPress = 300;
/**
 * The list starts to scroll when the row's lower edge comes within this distance of the bottom, or
 * its upper edge within half of it from the top.
 */
const scrollZone = 60;

/** A held row comes off the list and can be put down elsewhere. */
export function SortableList<Item>({
  ref,
  data,
  renderItem,
  keyExtractor,
  onRowMoved,
  onItemActive,
  onItemInactive,
  sortable = true,
  refreshControl,
  header,
  footer,
  empty,
  separator,
  contentContainerStyle,
  style,
}: Props<Item>) {
  const { rules2 } = useThemeColors();
  const list = useAnimatedRef<FlatList<Item>>();
  const frame = useRef<View>(null);
  /** A lifted row, and the list it came from: that one stands still, whatever comes in under the finger. */
  const [held, setHeld] = useState<{ index: number; rows: readonly Item[] }>();
  // Everything drawn during a drag comes from this snapshot, so the indexes in from and to keep
  // their meaning even if data changes meanwhile.
  const rows = held?.rows ?? data;
  const lifted = held?.index;
  const count = rows.length;

  const offset = useSharedValue(0);
  const height = useSharedValue(0);
  const headHeight = useSharedValue(0);
  // Height of one row with its separator, measured on the first row; 0 until then, and no row can
  // be lifted before it is known.
  const pitch = useSharedValue(0);
  // Index of the lifted row; -1 means that nothing is held, which the worklets, the rows and the
  // touch listener all test.
  const from = useSharedValue(-1);
  const to = useSharedValue(-1);
  /** Upper edge of the lifted row, from the top of the list's window. */
  const top = useSharedValue(0);
  const grabbed = useSharedValue(0);

  // The offset is read through a getter, so the caller gets the current position without a render
  // for each scroll event.
  useImperativeHandle(ref, () => ({
    get scrollOffset() {
      return offset.get();
    },
    scrollToOffset: (target) => list.current?.scrollToOffset(target),
  }));

  const onScroll = useAnimatedScrollHandler((event) => {
    offset.set(event.contentOffset.y);
  });

  // Turns the row's place in the window into one in the list: with top 130, offset 100, a header
  // of 50 and a pitch of 60, 180 / 60 gives index 3.
  const aim = () => {
    'worklet';
    to.set(landingIndex(top.get() + offset.get() - headHeight.get(), pitch.get(), count));
  };

  // While a row is held near an edge, the list moves on below it.
  const scrolling = useFrameCallback(() => {
    if (from.get() < 0) return;
    const beyondEnd = top.get() + pitch.get() - (height.get() - scrollZone);
    const beyondStart = scrollZone / 2 - top.get();
    // Points per frame, growing with the depth in the zone: 20 beyond gives 5, and from 48 on it
    // stays at 12. The bottom is tested first, and a negative speed scrolls up.
    const speed = beyondEnd > 0 ? Math.min(12, beyondEnd / 4) : beyondStart > 0 ? -Math.min(12, beyondStart / 4) : 0;
    if (speed === 0) return;
    scrollTo(list, 0, Math.max(0, offset.get() + speed), false);
    // The finger may rest while the list moves below it, so no update would come from the gesture;
    // the target has to be worked out again here.
    aim();
  }, false);

  // Runs on the React side after the worklet has accepted the row; it takes the snapshot and wakes
  // the frame callback, which is created inactive.
  const start = (index: number) => {
    setHeld({ index, rows: data });
    scrolling.setActive(true);
    lightTap();
    onItemActive?.();
  };
  const end = (fromIndex: number, toIndex: number) => {
    scrolling.setActive(false);
    setHeld(undefined);
    // Both indexes belong to the snapshot, so placeMove looks them up by key in the current data;
    // a row put back on its own place, or one whose key is gone, reports nothing.
    const move = fromIndex !== toIndex && placeMove({ fromIndex, toIndex }, rows, data, keyExtractor);
    if (move) onRowMoved(move);
    onItemInactive?.();
  };

  // The rows stop making room in the drawing that shows them in their new order.
  useLayoutEffect(() => {
    // Clearing this earlier would send the rows back to their old places while the old order is
    // still drawn, and show the hidden row beside its carried copy.
    if (lifted === undefined) from.set(-1);
  }, [lifted, from]);

  const drag = usePanGesture({
    // @ts-expect-error: Not in the library's types. A gesture whose settings change forgets what its detector says.
    touchAction: 'auto',
    enabled: sortable && count > 1,
    activateAfterLongPress: longPress,
    onActivate: ({ y }) => {
      'worklet';
      // The finger's place below the header: y 200, offset 100 and a header of 50 give 250, which
      // at a pitch of 60 is row 4, grabbed 10 below its upper edge.
      const inList = y + offset.get() - headHeight.get();
      const index = Math.floor(inList / pitch.get());
      // Refuses a second row while one is held or still landing, and touches on the header or
      // below the last row.
      if (from.get() >= 0 || pitch.get() === 0 || index < 0 || index >= count) return;
      grabbed.set(inList - index * pitch.get());
      top.set(y - grabbed.get());
      from.set(index);
      to.set(index);
      scheduleOnRN(start, index);
    },
    onUpdate: ({ y }) => {
      'worklet';
      if (from.get() < 0) return;
      top.set(y - grabbed.get());
      aim();
    },
    // Also runs for touches that never became a drag; those leave from at -1 and stop at the
    // check.
    onFinalize: () => {
      'worklet';
      const [fromIndex, toIndex] = [from.get(), to.get()];
      if (fromIndex < 0) return;
      // The reverse of aim: from index 3 back to 50 + 180 - 100 = 130 in the window. The hold ends
      // only after this animation.
      const landing = headHeight.get() + toIndex * pitch.get() - offset.get();
      top.set(
        withTiming(landing, { duration: motion.fast, easing: motion.ease }, () => {
          'worklet';
          scheduleOnRN(end, fromIndex, toIndex);
        }),
      );
    },
  });

  // A browser would scroll with the finger that carries the row. It asks only who listened before the finger came.
  useEffect(() => {
    const element = frame.current as unknown as HTMLElement | null;
    if (Platform.OS !== 'web' || !element) return;
    // Cancels the browser's scrolling only while a row is held. The listener must not be passive,
    // as preventDefault has no effect in a passive one.
    const hold = (event: Event) => from.get() >= 0 && event.preventDefault();
    element.addEventListener('touchmove', hold, { passive: false });
    return () => element.removeEventListener('touchmove', hold);
  }, [from]);

  const carried = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));
  const liftedItem = lifted === undefined ? undefined : rows[lifted];

  return (
    <GestureDetector gesture={drag} touchAction="auto">
      <View
        ref={frame as never}
        onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
        style={[styles.frame, style]}
      >
        <Animated.FlatList
          ref={list as never}
          data={rows as Item[]}
          keyExtractor={keyExtractor}
          renderItem={({ item, index }) => (
            <Row
              item={item}
              index={index}
              from={from}
              to={to}
              pitch={pitch}
              renderItem={renderItem as (row: { item: unknown; index: number }) => ReactElement}
              separator={index < count - 1 && separator}
            />
          )}
          onScroll={onScroll}
          scrollEventThrottle={16}
          scrollEnabled={lifted === undefined}
          refreshControl={refreshControl}
          ListHeaderComponent={
            <View onLayout={({ nativeEvent }) => headHeight.set(nativeEvent.layout.height)}>{header}</View>
          }
          ListFooterComponent={footer ? <View>{footer}</View> : undefined}
          ListEmptyComponent={empty}
          showsVerticalScrollIndicator={false}
          removeClippedSubviews={false}
          initialNumToRender={14}
          {...smoothly}
          contentContainerStyle={contentContainerStyle}
        />
        {liftedItem !== undefined && lifted !== undefined && (
          <Animated.View style={[styles.lifted, lift, { backgroundColor: rules2 }, carried]}>
            {renderItem({ item: liftedItem, index: lifted })}
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

/**
 * The shared values keep their identity while their contents change, so a drag moves the rows
 * through their animated styles without breaking the memo.
 */
interface RowProps {
  index: number;
  from: SharedValue<number>;
  to: SharedValue<number>;
  pitch: SharedValue<number>;
  item: unknown;
  renderItem: (row: { item: unknown; index: number }) => ReactElement;
  separator: ReactNode;
}

/** The list draws all its rows again whenever it draws some more: those that stay the same are left alone. */
const Row = memo(function Row({ index, from, to, pitch, item, renderItem, separator }: RowProps) {
  // The lifted row stays in the list, invisible, to keep its space. When the drag is over the
  // shift drops to 0 without animation, because the new order already puts each row where it had
  // moved to.
  const yielding = useAnimatedStyle(() => {
    const shift = shiftFor(index, from.get(), to.get(), pitch.get());
    return {
      opacity: index === from.get() ? 0 : 1,
      transform: [{ translateY: from.get() < 0 ? 0 : withTiming(shift, { duration: motion.fast }) }],
    };
  });
  return (
    <Animated.View
      // The first row has a separator, and so has the height that counts.
      onLayout={index === 0 ? ({ nativeEvent }) => pitch.set(nativeEvent.layout.height) : undefined}
      style={yielding}
    >
      {renderItem({ item, index })}
      {separator}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  lifted: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
