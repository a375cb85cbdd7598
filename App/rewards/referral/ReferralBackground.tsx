import { StyleSheet } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';
import { repeat } from '../../images/illustrations/TradeBackground.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

const coin = 'a17 17 0 1 1 0 34a17 17 0 1 1 0 -34m0 6a11 11 0 1 1 0 22a11 11 0 1 1 0 -22';
const pattern = repeat(coin, { left: 22, top: 24, column: 84, row: 72 });

/** Behind the invitation: coins, hardly to be seen, and a ring around its head. */
export function ReferralBackground() {
  const { foreground, up } = useThemeColors();
  return (
    <Svg
      aria-hidden
      viewBox="0 0 375 812"
      preserveAspectRatio="xMidYMin slice"
      fill="none"
      style={StyleSheet.absoluteFill}
    >
      <Path d={pattern} stroke={foreground} strokeWidth={1.5} opacity={0.05} />
      <Circle cx={187.5} cy={128} r={92} stroke={foreground} opacity={0.12} />
      <Circle cx={187.5} cy={128} r={104} stroke={foreground} opacity={0.06} />
      <Path d="M176 36.8l11.5-9 11.5 9-11.5 9Z" fill={up} />
    </Svg>
  );
}
