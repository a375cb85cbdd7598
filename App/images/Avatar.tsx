import { Circle, Path, Svg } from 'react-native-svg';

export function Avatar() {
  return (
    <Svg width={56} height={55} viewBox="0 0 56 55" fill="none">
      <Circle cx={28} cy={27.5} r={26} stroke="#7B7986" strokeWidth={3} />
      <Path
        d="M28 13.5a9.5 9.5 0 1 1 0 19 9.5 9.5 0 1 1 0-19M11.5 47c2.5-8.5 9-14.5 16.5-14.5S42 38.5 44.5 47"
        stroke="#7B7986"
        strokeWidth={3}
      />
    </Svg>
  );
}
