import type { SvgProps } from 'react-native-svg';
import { OnboardingSplash } from './illustrations/OnboardingSplash.tsx';

const colors = { card: '#262334', border: '#262334', primary: 'white', secondary: '#A8A7AF' };

export const OnboardingSplashNight = (props: SvgProps) => (
  <OnboardingSplash viewBox="0 0 321 269" shift={27} colors={colors} {...props} />
);
