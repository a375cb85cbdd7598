import { Defs, G, LinearGradient, Path, Rect, Stop, Svg, type SvgProps } from 'react-native-svg';
import { TovraEmblem } from './brand/TovraEmblem.tsx';
import { useGradientId } from './illustrations/useGradientId.ts';

/** The debit card from its front. */
export function SwipeCardIcon(props: SvgProps) {
  const id = useGradientId();
  return (
    <Svg width={24} height={16} viewBox="0 0 24 16" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={24} y1={16} x2={0} y2={0} gradientUnits="userSpaceOnUse">
          <Stop offset={0.3} stopColor="#615F6D" />
          <Stop offset={1} stopColor="#A8A7AF" />
        </LinearGradient>
      </Defs>
      <Rect width={24} height={16} rx={2} fill={`url(#${id})`} />
      <TovraEmblem isUS transform="translate(15.6 2.6) scale(.17)" />
      <G stroke="#14121E" strokeWidth={0.25}>
        <Rect x={2.2} y={6} width={3.8} height={3} rx={0.5} fill="#D7D6DC" />
        <Path d="M2.2 7.5h1.2M4.8 7.5H6M3.4 6v3M4.8 6v3" />
      </G>
    </Svg>
  );
}
