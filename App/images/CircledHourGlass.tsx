import { Circle, Path, Svg } from 'react-native-svg';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

export function CircledHourGlass() {
  const { foreground } = useThemeColors();
  return (
    <Svg width={100} height={100} viewBox="0 0 100 100" fill="none">
      <Circle cx={50} cy={50} r={49} stroke={foreground} strokeWidth={2} />
      <Path
        d="M34 29h32M34 71h32M37.5 29v7.5c0 7.5 9 8.5 9 13.5s-9 6-9 13.5V71M62.5 29v7.5c0 7.5-9 8.5-9 13.5s9 6 9 13.5V71"
        stroke={foreground}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M42 38.5h16c-1.6 4-6.6 5.5-8 9.5-1.4-4-6.4-5.5-8-9.5ZM50 58.5c4.5 0 8 3.5 8.5 8h-17c.5-4.5 4-8 8.5-8Z"
        fill={foreground}
      />
    </Svg>
  );
}
