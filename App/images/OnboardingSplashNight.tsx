import type { ComponentProps } from 'react';
import type { SvgProps } from 'react-native-svg';
import { OnboardingSplash } from './illustrations/OnboardingSplash.tsx';

const colors: ComponentProps<typeof OnboardingSplash>['colors'] = {
  card: '#262334',
  border: '#262334',
  primary: 'white',
  secondary: '#A8A7AF',
  facets: ['#C9C9CE', '#B3B3BA', '#9D9DA6', '#C4C4CA'],
};

export const OnboardingSplashNight = (props: SvgProps) => (
  <OnboardingSplash viewBox="0 0 321 269" shift={27} colors={colors} {...props} />
);
