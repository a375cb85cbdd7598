import { Circle, G, Path, Svg } from 'react-native-svg';

const petal = 'M0 0c-11 -6 -13 -22 0 -28c13 6 11 22 0 28Z';

function Flower({
  x,
  size,
  petals,
  color,
  heart,
}: Record<'x' | 'size' | 'petals', number> & Record<'color' | 'heart', string>) {
  const angles = Array.from({ length: petals }, (_, place) => place * (360 / petals));
  return (
    <G transform={`translate(${x} ${40 - size * 6}) scale(${size})`}>
      <Path d={`M0 0c3 14 -3 24 0 ${40 / size + 6}`} stroke="#3C7A4E" strokeWidth={2 / size} />
      {angles.map((angle) => (
        <Path key={angle} d={petal} fill={color} opacity={0.9} transform={`rotate(${angle})`} />
      ))}
      <Circle r={7} fill={heart} />
    </G>
  );
}

/** The festival's flowers. */
export const InBloom = () => (
  <Svg aria-hidden width={300} height={80} viewBox="0 0 300 80" fill="none">
    <Path d="M0 78h300" stroke="#3C7A4E" strokeWidth={2} strokeLinecap="round" />
    <Flower x={32} size={0.75} petals={6} color="#F2A03D" heart="#7A3B12" />
    <Flower x={88} size={0.95} petals={8} color="#E4577A" heart="#FFD166" />
    <Flower x={150} size={1.15} petals={7} color="#7B5FD6" heart="#FFE29A" />
    <Flower x={212} size={0.95} petals={5} color="#2AA7A1" heart="#FFF1C9" />
    <Flower x={268} size={0.75} petals={9} color="#EF6F4C" heart="#5B2A1E" />
  </Svg>
);
