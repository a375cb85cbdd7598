import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg, type SvgProps } from 'react-native-svg';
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
      <Path
        d="M9.112 8.262L5.97 15.758H3.92L2.374 9.775c-.094-.368-.175-.503-.461-.658C1.447 8.864.677 8.627 0 8.479l.046-.217h3.3a.904.904 0 01.894.764l.817 4.338 2.018-5.102zm8.033 5.049c.008-1.979-2.736-2.088-2.717-2.972.006-.269.262-.555.822-.628a3.66 3.66 0 011.913.336l.34-1.59a5.207 5.207 0 00-1.814-.333c-1.917 0-3.266 1.02-3.278 2.479-.012 1.079.963 1.68 1.698 2.04.756.367 1.01.603 1.006.931-.005.504-.602.725-1.16.734-.975.015-1.54-.263-1.992-.473l-.351 1.642c.453.208 1.289.39 2.156.398 2.037 0 3.37-1.006 3.377-2.564m5.061 2.447H24l-1.565-7.496h-1.656a.883.883 0 00-.826.55l-2.909 6.946h2.036l.405-1.12h2.488zm-2.163-2.656l1.02-2.815.588 2.815zm-8.16-4.84l-1.603 7.496H8.34l1.605-7.496z"
        transform="translate(32.6 30.7) rotate(-3.80807) scale(.86)"
        fill="white"
      />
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
