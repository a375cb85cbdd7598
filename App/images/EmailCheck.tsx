import { Circle, Path, Svg } from 'react-native-svg';

export function EmailCheck() {
  return (
    <Svg width={100} height={100} viewBox="0 0 100 100" fill="none">
      <Circle cx={50} cy={50} r={49} stroke="#A8A7AF" strokeWidth={2} />
      <Path
        d="M53 66H32a4 4 0 0 1-4-4V37a4 4 0 0 1 4-4h36a4 4 0 0 1 4 4v14M29.5 35 50 51.5 70.5 35M60.5 64l5.5 5.5L76 58.5"
        stroke="#A8A7AF"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
