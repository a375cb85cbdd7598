import type { ReactNode } from 'react';
import { Circle, Defs, Ellipse, LinearGradient, Path, Stop, Svg, type SvgProps } from 'react-native-svg';
import { useGradientId } from './useGradientId.ts';

interface RingProps extends SvgProps {
  from: string;
  to: string;
  draw: (paint: string) => ReactNode;
}
function Ring({ from, to, draw, ...props }: RingProps) {
  const id = useGradientId();
  const paint = `url(#${id})`;
  return (
    <Svg width={32} height={32} viewBox="0 0 32 32" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={1} y1={16} x2={31} y2={16} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor={from} />
          <Stop offset={1} stopColor={to} />
        </LinearGradient>
      </Defs>
      <Circle cx={16} cy={16} r={15} stroke={paint} strokeWidth={0.5} />
      {draw(paint)}
    </Svg>
  );
}

const edge = (x: number, y: number) => `M${x} ${y}c0 .9 1.9 1.7 4.3 1.7s4.3-.8 4.3-1.7`;
const coins = (paint: string) => (
  <>
    <Ellipse cx={10.9} cy={10.5} rx={4.3} ry={1.7} stroke={paint} />
    <Path
      d={[13, 15.5, 18, 20.5].map((y) => edge(6.6, y)).join('')}
      stroke={paint}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Ellipse cx={21.2} cy={13} rx={4.3} ry={1.7} stroke={paint} />
    <Path
      d={[15.5, 18, 20.5].map((y) => edge(16.9, y)).join('')}
      stroke={paint}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
);
const receipt = (paint: string) => (
  <Path
    d="M10.5 8.5h11v15l-1.8-1.5-1.9 1.5-1.8-1.5-1.8 1.5-1.9-1.5-1.8 1.5ZM13 12h3.5M13 15h3.5M13 18h3.5M18.8 12h.3M18.8 15h.3M18.8 18h.3"
    stroke={paint}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
);
const arrows = (paint: string) => (
  <Path
    d="M8.5 12.5h10M18.5 9.5v6l5-3ZM23.5 19.5h-10M13.5 16.5v6l-5-3Z"
    stroke={paint}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
);

export const BuyIcon = (props: SvgProps) => <Ring from="#0C92AF" to="#09BAAF" draw={coins} {...props} />;
export const SellIcon = (props: SvgProps) => <Ring from="#764BA2" to="#C83E78" draw={coins} {...props} />;
export const FeeIcon = (props: SvgProps) => <Ring from="#5B6064" to="#919599" draw={receipt} {...props} />;
export const TransferIcon = (props: SvgProps) => <Ring from="#4E51AD" to="#399CE4" draw={arrows} {...props} />;
