import type { ComponentProps } from 'react';
import { Defs, RadialGradient, Rect, Stop, type SvgProps } from 'react-native-svg';
import { OnboardingSplash } from './illustrations/OnboardingSplash.tsx';
import { useGradientId } from './illustrations/useGradientId.ts';

const colors: ComponentProps<typeof OnboardingSplash>['colors'] = {
  card: 'white',
  border: '#EFEFF0',
  primary: '#444054',
  secondary: '#615F6D',
  facets: ['#343434', '#393939', '#141414', '#3C3C3B'],
};
/** Clear under the card, grey around it, and clear again at its rim. */
const glows = [
  {
    box: { x: 59, y: 160, width: 316, height: 84 },
    place: 'translate(217.443 202) rotate(90.6037) scale(42.0023 153.917)',
    grey: [0.542171],
  },
  {
    box: { x: 34, y: 220, width: 301, height: 70 },
    place: 'translate(184.922 255) rotate(90.6901) scale(35.0025 146.608)',
    grey: [0.297973, 0.470113],
  },
  {
    box: { x: 0, y: 89, width: 362, height: 93 },
    place: 'translate(181.507 135.5) rotate(90.6247) scale(46.5028 176.322)',
    grey: [0.542171],
  },
];

export function OnboardingSplashLight(props: SvgProps) {
  const id = useGradientId();
  return (
    <OnboardingSplash viewBox="0 0 375 273" colors={colors} {...props}>
      <Defs>
        {glows.map(({ place, grey }, i) => (
          <RadialGradient
            key={place}
            id={`${id}${i}`}
            cx={0}
            cy={0}
            r={1}
            gradientUnits="userSpaceOnUse"
            gradientTransform={place}
          >
            {[0, ...grey, 1].map((offset) => (
              <Stop
                key={offset}
                offset={offset}
                stopColor={grey.includes(offset) ? '#F5F5F5' : 'white'}
                stopOpacity={grey.includes(offset) ? 1 : 0}
              />
            ))}
          </RadialGradient>
        ))}
      </Defs>
      {glows.map(({ box, place }, i) => (
        <Rect key={place} {...box} fill={`url(#${id}${i})`} />
      ))}
    </OnboardingSplash>
  );
}
