import { Defs, LinearGradient, Path, Stop, Svg, type SvgProps } from 'react-native-svg';
import { useGradientId } from './useGradientId.ts';

interface ShapeProps extends SvgProps {
  viewBox: string;
  d: string;
  /** From right to left. */
  colors: readonly [string, string, string];
}
function Shape({ d, colors, ...props }: ShapeProps) {
  const id = useGradientId();
  return (
    <Svg fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={1} y1={0} x2={0} y2={0}>
          <Stop offset={0} stopColor={colors[0]} />
          <Stop offset={0.4} stopColor={colors[1]} />
          <Stop offset={1} stopColor={colors[2]} />
        </LinearGradient>
      </Defs>
      <Path d={d} fill={`url(#${id})`} />
    </Svg>
  );
}

const lightShades = ['#F2F2F2', '#F5F4F4', '#EDEDED'] as const;
const nightShades = ['#1F1C2B', '#1A1826', '#262334'] as const;

const bar = 375 / 73;
// Waves of unlike length: busy and quiet hours, but the same at every start.
const heights = Array.from(
  { length: 55 },
  (_, i) => 64 + 24 * Math.sin(i / 4.1) + 18 * Math.sin(i * 1.9) + 14 * Math.sin(i * 0.77 + 2) + i / 3,
);
const bars = (cap: number) =>
  heights
    .map((height, i) => {
      const [x, straight] = [(i * bar * 4) / 3, height - 2 * cap];
      const turn = cap ? `a${cap} ${cap} 0 0 1` : 'h';
      return cap
        ? `M${x} ${153 - cap}v${-straight}${turn} ${bar} 0v${straight}${turn} ${-bar} 0Z`
        : `M${x} 153v${-height}${turn}${bar}v${height}Z`;
    })
    .join('');

const volume = { width: 375, height: 153, viewBox: '0 0 375 153' };
export const LightVolumePlaceholder = (props: SvgProps) => (
  <Shape {...volume} d={bars(0)} colors={lightShades} {...props} />
);
export const NightVolumePlaceholder = (props: SvgProps) => (
  <Shape {...volume} d={bars(bar / 2)} colors={nightShades} {...props} />
);

const header = {
  width: 335,
  height: 31,
  viewBox: '0 0 335 31',
  d: 'M15.5 0h158a15.5 15.5 0 0 1 0 31h-158a15.5 15.5 0 0 1 0-31ZM272 15h55a8 8 0 0 1 0 16h-55a8 8 0 0 1 0-16Z',
};
export const LightHeaderPlaceholder = (props: SvgProps) => <Shape {...header} colors={lightShades} {...props} />;
export const NightHeaderPlaceholder = (props: SvgProps) => <Shape {...header} colors={nightShades} {...props} />;
