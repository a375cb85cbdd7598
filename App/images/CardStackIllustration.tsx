import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg, type SvgProps } from 'react-native-svg';
import { visa } from './brand/lettering.ts';
import { useGradientId } from './illustrations/useGradientId.ts';

const card = { width: 50.7323, height: 31.5998, rx: 1.97372, strokeWidth: 0.835684 };

/** A Mastercard lies on a Visa card. */
export function CardStackIllustration(props: SvgProps) {
  const id = useGradientId();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 80 50" fill="none" {...props}>
      <Defs>
        <LinearGradient
          id={`${id}a`}
          x1={55.7314}
          y1={28.7532}
          x2={-2.96218}
          y2={43.5256}
          gradientUnits="userSpaceOnUse"
        >
          <Stop offset={0} stopColor="#281276" />
          <Stop offset={1} stopColor="#342189" />
        </LinearGradient>
        <LinearGradient
          id={`${id}b`}
          x1={54.5092}
          y1={31.5427}
          x2={-0.0491604}
          y2={44.0195}
          gradientUnits="userSpaceOnUse"
        >
          <Stop offset={0} stopColor="#2F1A82" />
          <Stop offset={1} stopColor="#777DFF" />
        </LinearGradient>
        <LinearGradient id={`${id}c`} x1={59.7294} y1={18.6233} x2={4.9366} y2={28.0635} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#22096B" />
          <Stop offset={1} stopColor="#270D74" />
        </LinearGradient>
        <LinearGradient id={`${id}d`} x1={7.65815} y1={31.8963} x2={68.6599} y2={16.766} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#7377F8" />
          <Stop offset={1} stopColor="#22096B" />
        </LinearGradient>
      </Defs>
      <Rect
        {...card}
        x={4.32248}
        y={17.5776}
        transform="rotate(-3.80807 4.32248 17.5776)"
        fill={`url(#${id}a)`}
        stroke={`url(#${id}b)`}
      />
      <Path d={visa} transform="translate(32.6 30.7) rotate(-3.80807) scale(.86)" fill="white" />
      <Rect
        {...card}
        x={10.6925}
        y={3.90675}
        transform="rotate(-3.80807 10.6925 3.90675)"
        fill={`url(#${id}c)`}
        stroke={`url(#${id}d)`}
      />
      <Circle cx={54.6} cy={25.4} r={4.6} fill="white" opacity={0.5} />
      <Circle cx={49.1} cy={25.8} r={4.6} fill="white" />
    </Svg>
  );
}
