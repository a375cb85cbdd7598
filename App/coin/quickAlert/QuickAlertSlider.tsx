/*
 * Offers a slider for the target price, a submit button and a link that calls `showKeyboard` for a
 * price typed by hand. The parent holds the price: a move of the slider is rounded, goes up
 * through `onPriceChange` and comes back as `price`, which is also what the button submits.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Slider } from '../alertForm/Slider.tsx';
import { SubmitButton } from './SubmitButton.tsx';
import { roundTarget } from './target.ts';

interface Props {
  /**
   * Sets the range: at 50,000 the slider runs from 40,000 to 60,000. While undefined it counts as
   * 0, and both ends are 0.
   */
  currentPrice: number | undefined;
  price: number | undefined;
  isSaving: boolean;
  /**
   * Gets the level cut to five significant digits: 43,217.89 arrives as 43,218.
   */
  onPriceChange: (price: number) => void;
  onSubmit: (target: number) => void;
  showKeyboard: () => void;
}

/** A level up to a fifth above or below the current price. */
export function QuickAlertSlider({
  currentPrice = 0,
  price = 0,
  isSaving,
  onPriceChange,
  onSubmit,
  showKeyboard,
}: Props) {
  const { foreground, ui1 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={styles.view}>
      <View style={styles.slider}>
        <Slider
          aria-label={tLegacy('target_price')}
          minimumValue={currentPrice * 0.8}
          maximumValue={currentPrice * 1.2}
          value={price}
          onValueChange={(value) => onPriceChange(roundTarget(value))}
          minimumTrackColor={foreground}
          maximumTrackColor={ui1}
        />
      </View>
      <View style={styles.button}>
        <SubmitButton target={price} isSaving={isSaving} onSubmit={onSubmit} />
      </View>
      <Touchable onPress={showKeyboard}>
        <VLText textStyle="xsBold" color={foreground} style={styles.link}>
          {tLegacy('more_options')}
        </VLText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: space[16], paddingBottom: space[24] },
  slider: { alignSelf: 'stretch' },
  button: { width: '60%', flexDirection: 'row' },
  link: { textDecorationLine: 'underline' },
});
