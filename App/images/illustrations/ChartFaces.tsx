import { Path, Svg, type SvgProps } from 'react-native-svg';
import { nightColors } from '../../ui/theme/palettes.ts';

// They stand on black in both themes.
const { up, down } = nightColors;

export const LineFace = (props: SvgProps) => (
  <Svg width={169} height={166} viewBox="0 0 169 166" fill="none" {...props}>
    <Path
      d="M-30 118-12 96l9 10 12-26 11 14 10-34 12 18 9-12 11 30 12-14 9 8 13-42 11 16 10-10 12 22 11-34 10 12 13-32 11 18 12-24"
      stroke={up}
      strokeWidth={2.54}
    />
  </Svg>
);

/** Left edge, top of the wick, top and bottom of the body, bottom of the wick. */
const rising = [
  [22, 64, 74, 98, 106],
  [54, 42, 50, 80, 90],
  [102, 32, 42, 68, 82],
  [134, 4, 14, 46, 56],
] as const;
const falling = [
  [6, 70, 78, 94, 104],
  [38, 60, 70, 86, 98],
  [70, 36, 48, 60, 74],
  [86, 44, 54, 72, 84],
  [118, 26, 38, 52, 64],
  [150, 8, 18, 32, 44],
] as const;
const draw = (candles: readonly (readonly [number, number, number, number, number])[]) =>
  candles.map(
    ([x, top, open, close, low]) => `M${x} ${open}h11v${close - open}h-11ZM${x + 5} ${top}h1v${low - top}h-1Z`,
  );

export const CandlestickFace = (props: SvgProps) => (
  <Svg width={169} height={166} viewBox="0 0 169 166" fill="none" {...props}>
    <Path d={draw(rising).join('')} fill={up} />
    <Path d={draw(falling).join('')} fill={down} />
  </Svg>
);
