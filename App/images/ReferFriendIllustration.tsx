import { Circle, Defs, Ellipse, LinearGradient, Path, Stop, Svg, type SvgProps } from 'react-native-svg';
import { useGradientId } from './illustrations/useGradientId.ts';

/** Coins in relief: their shades lie around the colour of the card, so that the text before them stays louder. */
export function ReferFriendIllustration(props: SvgProps) {
  const id = useGradientId();
  return (
    <Svg width={120} height={240} viewBox="0 0 113 233" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={33.8} y1={174.7} x2={6.2} y2={227.6} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#4E54F0" />
          <Stop offset={1} stopColor="#474EF0" />
        </LinearGradient>
      </Defs>

      <Path d="M25 3 0 46h50Z" fill="#494FF0" />
      <Path d="M25 3 50 46 25 31.7Z" fill="#373EE7" />
      <Path d="M0 46h50L25 31.7Z" fill="#3037D6" />
      <Path d="M25 16 38.5 39.3h-27Z" fill="#6369F0" stroke="#454BF0" strokeWidth={0.65} />

      <Circle cx={25} cy={86.3} r={23} fill="#3037D6" />
      <Circle cx={25} cy={83.3} r={23} fill="#494FF0" />
      <Path
        d="M25 70.8a12.5 12.5 0 1 1 0 25 12.5 12.5 0 1 1 0-25M21 83.3h8"
        stroke="#6369F0"
        strokeWidth={4}
        strokeLinecap="round"
      />

      <Path d="M0 138v11c0 8.3 11.2 15 25 15s25-6.7 25-15v-11Z" fill="#3037D6" />
      <Path d="M0 138v11c0 6.3 6.4 11.7 15.5 13.9V138Z" fill="#484FF0" />
      <Ellipse cx={25} cy={138} rx={25} ry={15} fill="#6369F0" />
      <Path d="M13 138a12 7 0 0 1 24 0 12 7 0 0 1-24 0" fill="#3037D6" />
      <Path d="M14.5 141.5a12 7 0 0 1 21 0 12 7 0 0 1-21 0" fill="#3C43EC" />

      <Path d="M9.5 186H50l-9 11.5H.5ZM.5 202.3H41l9 11.5H9.5ZM9.5 218.6H50l-9 11.5H.5Z" fill="#3037D6" />
      <Path d="M9.5 183H50l-9 11.5H.5ZM.5 199.3H41l9 11.5H9.5ZM9.5 215.6H50l-9 11.5H.5Z" fill={`url(#${id})`} />

      <Path d="M88 10a22 22 0 1 1 0 44 22 22 0 1 1 0-44M81 25v14h14V25Z" fill="#3037D6" />
      <Path d="M88 7a22 22 0 1 1 0 44 22 22 0 1 1 0-44M81 22v14h14V22Z" fill="#6369F0" />

      <Path d="M88 70.5 107 81.5v21.5L88 114 69 103V81.5Z" stroke="#3037D6" strokeWidth={8} />
      <Path d="M88 67.5 107 78.5V100L88 111 69 100V78.5Z" stroke="#6369F0" strokeWidth={8} />

      <Path d="M88 120 71.5 148.3 88 157.7ZM71.5 153 88 162.4v11.8Z" fill="#6369F0" />
      <Path d="M88 120l16.5 28.3L88 157.7ZM104.5 153 88 162.4v11.8Z" fill="#484FF0" />
      <Path d="M88 141.2l16.5 7.1L88 157.7 71.5 148.3Z" fill="#3037DB" fillOpacity={0.6} />

      <Circle cx={88} cy={208} r={23} fill="#3037D6" />
      <Circle cx={88} cy={205} r={23} fill="#4F55F0" />
      <Path
        d="M82.5 195.5h7.5a5.2 5.2 0 0 1 0 10.5h-6.6M90 206h1.8a5.6 5.6 0 0 1 0 11.2h-9.3M83.4 195.5v21.7M85.5 190v5M91.5 190v5M85.5 218v5M91.5 218v5"
        transform="translate(0 -1) rotate(12 88 206)"
        stroke="#6369F0"
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
