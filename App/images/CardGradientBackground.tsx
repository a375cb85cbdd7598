import { Defs, RadialGradient, Rect, Stop, Svg, type SvgProps } from 'react-native-svg';
import { useGradientId } from './illustrations/useGradientId.ts';

/** Measured in points from its top left corner: a larger card shows more of the light, not larger light. */
export function CardGradientBackground(props: SvgProps) {
  const id = useGradientId();
  return (
    <Svg width="100%" height="100%" fill="none" {...props}>
      <Defs>
        <RadialGradient
          id={id}
          cx={0}
          cy={0}
          r={1}
          gradientUnits="userSpaceOnUse"
          gradientTransform="translate(144 360.5) rotate(-73.8801) scale(563.662 2547.4)"
        >
          <Stop offset={0.0698068} stopColor="#5F58EB" />
          <Stop offset={0.804906} stopColor="#3510A0" />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" rx={12} fill={`url(#${id})`} />
    </Svg>
  );
}
