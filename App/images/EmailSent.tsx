import { Path, Svg } from 'react-native-svg';

export function EmailSent() {
  return (
    <Svg width={336} height={302} viewBox="0 0 336 302" fill="none">
      <Path
        d="M1 1c26 118 74 236 142 236 46 0 62-46 40-66s-62 8-48 50 84 46 121.5-65"
        stroke="#06C133"
        strokeDasharray="4 4"
      />
      <Path
        d="m329.6 88.8s0 0.1 0 0.1l-32.6 107.5a8.9 8.9 0 0 1 -7.8 6.4q-0.4 0 -0.8 0a8.9 8.9 0 0 1 -8.1 -5.1l-20.4 -41.8a2.2 2.2 0 0 1 0.4 -2.6l32.4 -32.4a4.5 4.5 0 0 0 -6.3 -6.3l-32.5 32.4a2.2 2.2 0 0 1 -2.6 0.4l-41.9 -20.4a9 9 0 0 1 1.4 -16.7l107.5 -32.6l0.1 0a9 9 0 0 1 11.1 11z"
        fill="#06C133"
      />
    </Svg>
  );
}
