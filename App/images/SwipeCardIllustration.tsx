import { G, Path, Rect, Svg, type SvgProps } from 'react-native-svg';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import { tovra } from './brand/lettering.ts';
import { TovraEmblem } from './brand/TovraEmblem.tsx';

/** Four groups of four zeros, along the lower half of the card. */
const number = [0, 1, 2, 3]
  .flatMap((group) =>
    [0, 1, 2, 3].map((digit) => `M${31 + group * 72 + digit * 14.5} 139a4.5 8 0 0 1 0 16a4.5 8 0 0 1 0-16`),
  )
  .join('');

/** The card lies in a plane whose axes rise and fall to the right by 30 degrees, and runs past both sides. */
export function SwipeCardIllustration(props: SvgProps) {
  const { foreground } = useThemeColors();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 375 277" fill="none" {...props}>
      <G transform="matrix(.866 -.5 .866 .5 -46 166)" stroke="#444054">
        <Path d="m4.1 4.1-5 5A14 14 0 0 0-5 19v181a14 14 0 0 0 14 14h303a14 14 0 0 0 9.9-4.1l5-5" strokeWidth={0.5} />
        <Rect width={331} height={209} rx={14} fill="#444054" fillOpacity={0.3} />
        <G stroke="none" transform="translate(210 22) scale(1.6)">
          <TovraEmblem color={foreground} transform="translate(0 1.9) scale(.49)" />
          <Path d={tovra} fill={foreground} />
        </G>
        <Path d={number} stroke="#7B7986" strokeWidth={3} opacity={0.6} />
        <Rect x={25} y={81} width={37} height={28.5} rx={3} />
        <Path d="M25 90.5h11v9.5H25M62 90.5H51v9.5h11M36 81v9.5M51 81v9.5M36 100v9.5M51 100v9.5" />
      </G>
    </Svg>
  );
}
