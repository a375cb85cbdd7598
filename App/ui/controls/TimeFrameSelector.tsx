import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { heights, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props<TimeFrame extends string> {
  /** In the order of its values: names such as "1W", which have a text in every language. */
  timeframes: Readonly<Record<string, TimeFrame>>;
  selectedTimeFrame: TimeFrame;
  /** Hears every press, also on the one that is selected. */
  setSelectedTimeFrame: (timeFrame: TimeFrame) => void;
  /** Takes the place of the space above and below. */
  containerStyle?: StyleProp<ViewStyle>;
}

export function TimeFrameSelector<TimeFrame extends string>({
  timeframes,
  selectedTimeFrame,
  setSelectedTimeFrame,
  containerStyle,
}: Props<TimeFrame>) {
  const { foreground, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={containerStyle ?? { paddingVertical: isSmall() ? 16 : 30 }}>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        role="tablist"
        style={styles.strip}
        contentContainerStyle={styles.items}
      >
        {Object.values(timeframes).map((timeFrame) => {
          const isSelected = timeFrame === selectedTimeFrame;
          return (
            <Touchable
              key={timeFrame}
              role="tab"
              aria-selected={isSelected}
              onPress={() => setSelectedTimeFrame(timeFrame)}
              style={styles.item}
            >
              <VLText textStyle={isSelected ? 'smallBold' : 'small'} color={isSelected ? foreground : text3}>
                {tLegacy(timeFrame)}
              </VLText>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const lineHeight = 20;

const styles = StyleSheet.create({
  // As high as a finger needs, and in the way of its neighbours no more than a line of text.
  strip: { flexGrow: 0, height: heights.touch, marginVertical: (lineHeight - heights.touch) / 2 },
  items: { flexGrow: 1, paddingHorizontal: 20 },
  // Some languages write whole words: a tab grows with its label.
  item: {
    flexGrow: 1,
    minWidth: heights.touch,
    paddingHorizontal: space[4],
    alignItems: 'center',
    justifyContent: 'center',
  },
});
