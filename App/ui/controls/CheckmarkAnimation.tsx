import { useEffect } from 'react';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { useThemeColors } from '../theme/useThemeColors.ts';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const AnimatedPath = Animated.createAnimatedComponent(Path);

interface Props {
  size?: number;
  circleColor?: string;
  checkmarkColor?: string;
  /** Runs from 0 to 1. Without it the animation plays by itself, once. */
  progress?: SharedValue<number>;
}

const around = 2 * Math.PI * 60;
const tick = 68;

/** A circle closes, then a tick is drawn. */
export function CheckmarkAnimation({ size = 130, circleColor, checkmarkColor, progress }: Props) {
  const { foreground } = useThemeColors();
  const own = useSharedValue(0);
  const phase = progress ?? own;
  useEffect(() => {
    if (!progress) own.set(withTiming(1, { duration: 2000, easing: Easing.linear }));
  }, [progress, own]);

  const circle = useAnimatedProps(() => ({
    strokeDashoffset: around * (1 - Math.min(1, phase.get() / 0.5)),
  }));
  const check = useAnimatedProps(() => ({
    strokeDashoffset: tick * (1 - Math.min(1, Math.max(0, (phase.get() - 0.45) / 0.3))),
  }));

  const line = { fill: 'none', strokeWidth: 5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 130 130">
      <AnimatedCircle
        {...line}
        cx={65}
        cy={65}
        r={60}
        rotation={-90}
        origin="65, 65"
        stroke={circleColor ?? foreground}
        strokeDasharray={[around, around]}
        animatedProps={circle}
      />
      <AnimatedPath
        {...line}
        d="M42 67l16 16 31-33"
        stroke={checkmarkColor ?? foreground}
        strokeDasharray={[tick, tick]}
        animatedProps={check}
      />
    </Svg>
  );
}
