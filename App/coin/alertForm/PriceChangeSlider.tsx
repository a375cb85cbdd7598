import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Slider } from './Slider.tsx';

interface Props {
  percentage: number;
  onChange: (percentage: number) => void;
}

/** Above the keyboard: whole percentages. */
export function PriceChangeSlider({ percentage, onChange }: Props) {
  const { ui2 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={styles.slider}>
      <Slider
        aria-label={tLegacy('price_change')}
        minimumValue={1}
        maximumValue={100}
        step={1}
        value={Math.trunc(percentage) || 1}
        onValueChange={onChange}
        minimumTrackColor={ui2}
        maximumTrackColor={ui2}
      />
    </View>
  );
}

const styles = StyleSheet.create({ slider: { paddingHorizontal: edge.text } });
