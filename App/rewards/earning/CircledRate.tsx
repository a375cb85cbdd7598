import { StyleSheet, View } from 'react-native';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useHighestYield } from '../yield/selectors.ts';

interface Props {
  /** Of the three discs, from the outside in. */
  sizes?: readonly [number, number, number];
  /** Of the number and of its sign. */
  fontSizes?: readonly [number, number];
}

/** The best rate, as a badge for coloured ground. */
export function CircledRate({ sizes = [120, 102, 78], fontSizes = [44, 22] }: Props) {
  const { yield2 } = useThemeColors();
  const rate = String(useHighestYield() ?? PRICE_FALLBACK_SYMBOL);
  const disc = (size: number, backgroundColor: string) => [
    styles.disc,
    { width: size, height: size, borderRadius: size / 2, backgroundColor },
  ];
  // One digit and its sign fill the disc; a longer rate shrinks.
  const scale = Math.min(1, 2 / (rate.length + 0.5));
  const [number, sign] = fontSizes.map((size) => size * scale) as [number, number];
  const letter = (fontSize: number) => ({ fontSize, lineHeight: fontSize * 1.2 });
  return (
    <View style={disc(sizes[0], '#FFFFFF19')}>
      <View style={disc(sizes[1], '#FFFFFF32')}>
        <View style={disc(sizes[2], '#FFFFFF')}>
          <VLText textStyle="pBold" color={yield2} allowFontScaling={false} style={[letter(number), styles.number]}>
            {rate}
          </VLText>
          <VLText textStyle="pBold" color={yield2} allowFontScaling={false} style={letter(sign)}>
            %
          </VLText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  number: { letterSpacing: -2 },
});
