import { Circle, Svg, Text, TSpan } from 'react-native-svg';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { fontFamily } from '../../ui/text/textStyles.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useHighestYield } from '../yield/selectors.ts';

/** The best rate, as a seal. */
export function YieldRateIcon() {
  const { yield1 } = useThemeColors();
  const rate = String(useHighestYield() ?? PRICE_FALLBACK_SYMBOL);
  // One digit fills the seal; longer rates shrink to its width.
  const size = Math.min(1, 2.2 / (rate.length + 0.9));
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 228 228" fill="none">
      <Circle cx={114} cy={114} r={103} stroke={yield1} strokeWidth={2} />
      <Circle cx={114} cy={114} r={113.5} stroke={yield1} strokeDasharray={[4, 4]} />
      <Text x={114} y={114 + 51 * size} textAnchor="middle" fill={yield1} fontFamily={fontFamily.heavy}>
        <TSpan fontSize={154 * size}>{rate}</TSpan>
        <TSpan fontSize={90 * size}>%</TSpan>
      </Text>
    </Svg>
  );
}
