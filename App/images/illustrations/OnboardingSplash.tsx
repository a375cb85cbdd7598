import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Svg, type SvgProps } from 'react-native-svg';
import { gains, primary, secondary } from './splashLettering.ts';
import { useGradientId } from './useGradientId.ts';

interface OnboardingSplashProps extends SvgProps {
  /** How far the scene begins left of the canvas. */
  shift?: number;
  colors: {
    card: string;
    border: string;
    primary: string;
    secondary: string;
    /** The dark facets of the Ethereum mark: right above, left and right in the middle, right below. */
    facets: [string, string, string, string];
  };
}

/** A portfolio that grows. Its words and figures are outlines: they follow no language and no font size. */
export function OnboardingSplash({ shift = 0, colors, children, ...canvas }: OnboardingSplashProps) {
  const id = useGradientId();
  const [above, left, right, below] = colors.facets;
  const card = { fill: colors.card, stroke: colors.border, strokeWidth: 0.5 };
  return (
    <Svg width="100%" height="100%" fill="none" {...canvas}>
      <Defs>
        <LinearGradient id={`${id}btc`} x1={0} y1={121.5} x2={0} y2={140.4} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#F9AA4B" />
          <Stop offset={1} stopColor="#F7931A" />
        </LinearGradient>
        <LinearGradient id={`${id}sol`} x1={111.8} y1={242.7} x2={105} y2={255.8} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#00FFA3" />
          <Stop offset={1} stopColor="#DC1FFF" />
        </LinearGradient>
      </Defs>
      {children}
      <G transform={`translate(${-shift} 0)`}>
        <Rect {...card} x={27.25} y={101.25} width={277.5} height={59.5} rx={6.06} />
        <Rect {...card} x={106.25} y={170.25} width={240.5} height={50.5} rx={5.21} />
        <Rect {...card} x={95.25} y={230.25} width={180.5} height={38.5} rx={3.86} />
        <Path
          d="M43.5 74.5C53 74.5 61 57 74 57s16 11 29 11 25-23 40-23 17 11 31 11 22-20 36-20 15 9 27 9 24-8 35-16.5"
          stroke="#06C133"
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        <G transform="scale(.04)">
          <Path d={primary} fill={colors.primary} />
          <Path d={secondary} fill={colors.secondary} />
          <Path d={gains} fill="#06C133" />
        </G>
        <Circle cx={49.6} cy={131} r={10.45} fill={`url(#${id}btc)`} />
        <Path
          d="M25 20h8.5a5.75 5.75 0 0 1 0 11.5H26M33.5 31.5h2a6.25 6.25 0 0 1 0 12.5H25M26 20v24M28.5 14v5M35 14v5M28.5 45v5M35 45v5"
          transform="translate(39.2 120.6) scale(.325) rotate(12 32 32)"
          stroke="white"
          strokeWidth={4.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        <G transform="translate(114.1 185) scale(.34)">
          <Path d="M32 9 18 33 32 41ZM18 37 32 45V55Z" fill="#8C8C8C" />
          <Path d="M32 9 46 33 32 41Z" fill={above} />
          <Path d="M32 27 18 33 32 41Z" fill={left} />
          <Path d="M32 27 46 33 32 41Z" fill={right} />
          <Path d="M46 37 32 45V55Z" fill={below} />
        </G>
        <Path
          d="M105.5 245h10.5l-2.5 2.6H103ZM103 248.7h10.5l2.5 2.6h-10.5ZM105.5 252.4h10.5l-2.5 2.6H103Z"
          fill={`url(#${id}sol)`}
        />
      </G>
    </Svg>
  );
}
