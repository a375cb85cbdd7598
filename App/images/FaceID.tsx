import { Path, Svg } from 'react-native-svg';

export function FaceID() {
  return (
    <Svg width={50} height={50} viewBox="0 0 50 50" fill="none">
      <Path
        d="M2 13.5V9a7 7 0 0 1 7-7h4.5M36.5 2H41a7 7 0 0 1 7 7v4.5M48 36.5V41a7 7 0 0 1-7 7h-4.5M13.5 48H9a7 7 0 0 1-7-7v-4.5M15.5 17v4M34.5 17v4M25.5 17v8.5a2 2 0 0 1-2 2H23M16.5 33.5c4.7 4.3 12.3 4.3 17 0"
        stroke="#06C133"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
