import { Path, Svg } from 'react-native-svg';

export function Rocket() {
  return (
    <Svg width={99} height={87} viewBox="0 0 99 87" fill="none">
      <Path
        d="M49.5 3c10 7.5 15 17.5 15 29 0 10-2.5 19.5-6 27h-18c-3.5-7.5-6-17-6-27 0-11.5 5-21.5 15-29ZM49.5 24a6.5 6.5 0 1 1 0 13 6.5 6.5 0 1 1 0-13M35.5 42 25 53v15l14-9M63.5 42 74 53v15l-14-9M41.5 67v7M49.5 67v17M57.5 67v7M22 34h-7M24 21l-6-4M18 46l-6 3M14 62l-6 4M31 9l-4-5M77 34h7M75 21l6-4M81 46l6 3M85 62l6 4M68 9l4-5"
        stroke="#06C133"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
