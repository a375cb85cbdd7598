import { Circle, Path, Svg } from 'react-native-svg';

export function SearchDoc() {
  return (
    <Svg width={100} height={100} viewBox="0 0 100 100" fill="none">
      <Circle cx={50} cy={50} r={49} stroke="white" strokeWidth={2} />
      <Path
        d="M46 27H34a4 4 0 0 0-4 4v39a4 4 0 0 0 4 4h26a4 4 0 0 0 4-4V57M38 46h7M38 55h14M38 64h18M60 26a10.5 10.5 0 1 1 0 21 10.5 10.5 0 1 1 0-21M67.5 44l7.5 7.5"
        stroke="white"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
