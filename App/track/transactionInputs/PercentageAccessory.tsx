import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { type ThemeProps, withThemeColors } from '../../ui/theme/withThemeColors.tsx';

const percentages = [-20, -10, -5, -3, 3, 5, 10, 20];

interface Props extends ThemeProps {
  onPress: (percentage: number) => void;
}

function Percentages({ colors, onPress }: Props) {
  const list = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      keyboardDismissMode="none"
      // Starts in the middle, between losses and gains.
      onContentSizeChange={(width) =>
        list.current?.scrollTo({ x: (width - windowDimensions.width) / 2, animated: false })
      }
      contentContainerStyle={styles.chips}
    >
      {percentages.map((percentage) => (
        <Touchable
          key={percentage}
          onPress={() => onPress(percentage)}
          style={[styles.chip, { backgroundColor: percentage > 0 ? colors.up : colors.down }]}
        >
          <VLText textStyle="pBold" color={colors.foreground2}>
            {`${percentage > 0 ? '+' : ''}${percentage}%`}
          </VLText>
        </Touchable>
      ))}
    </ScrollView>
  );
}

/** Steps from the current price, for a target price. */
export const PercentageAccessory = withThemeColors(Percentages);

const styles = StyleSheet.create({
  chips: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  chip: { width: 56, height: 36, marginHorizontal: 5, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
});
