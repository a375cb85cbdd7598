import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props<Key extends string, TimeFrame extends string> {
  /** In the order of the bar. */
  availableTimeFrames: Readonly<Record<Key, TimeFrame>>;
  /** Texts of the older catalogue. */
  timeFrameTranslationKeys: Readonly<Record<Key, string>>;
  currentTimeFrame: TimeFrame;
  changeTimeFrame: (timeFrame: TimeFrame) => void;
  /** White on the portfolio's colour, in both themes. */
  portfolioChartMode?: boolean;
}

export function TimeFrameBar<Key extends string, TimeFrame extends string>({
  availableTimeFrames,
  timeFrameTranslationKeys,
  currentTimeFrame,
  changeTimeFrame,
  portfolioChartMode = false,
}: Props<Key, TimeFrame>) {
  const { background, foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const scroller = useRef<ScrollViewInstance>(null);
  const barWidth = useRef(0);
  const currentEnd = useRef(0);
  const isPlaced = useRef(false);
  const items = Object.entries(availableTimeFrames) as [Key, TimeFrame][];

  // Once: later on the user sees what was pressed.
  const showCurrent = () => {
    if (isPlaced.current || !barWidth.current || !currentEnd.current) return;
    isPlaced.current = true;
    const beyond = currentEnd.current - barWidth.current;
    if (beyond > 0) scroller.current?.scrollTo({ x: beyond, animated: false });
  };

  const [pill, ownText, otherText, otherOpacity] = portfolioChartMode
    ? ['#FFFFFF', '#000000', '#FFFFFF', 0.5]
    : [foreground, background, foreground, 1];
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        barWidth.current = nativeEvent.layout.width;
        showCurrent();
      }}
      style={styles.bar}
    >
      {items.map(([key, timeFrame]) => {
        const isCurrent = timeFrame === currentTimeFrame;
        return (
          <VLHapticTouchableOpacity
            key={key}
            role="tab"
            aria-selected={isCurrent}
            hitSlop={{ top: 4, bottom: 4 }}
            onPress={() => !isCurrent && changeTimeFrame(timeFrame)}
            onLayout={({ nativeEvent: { layout } }) => {
              if (!isCurrent) return;
              currentEnd.current = layout.x + layout.width;
              showCurrent();
            }}
            style={styles.item}
          >
            <View style={[styles.pill, isCurrent && { backgroundColor: pill }]}>
              <VLText
                textStyle="smallBold"
                color={isCurrent ? ownText : otherText}
                style={!isCurrent && { opacity: otherOpacity }}
              >
                {tLegacy(timeFrameTranslationKeys[key])}
              </VLText>
            </View>
          </VLHapticTouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 1, marginVertical: 10 },
  // Some languages write whole words here: "1 settimana".
  item: { minWidth: 56, height: 36, paddingHorizontal: 6, alignItems: 'center', justifyContent: 'center' },
  pill: {
    minWidth: 44,
    height: 30,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
  },
});
