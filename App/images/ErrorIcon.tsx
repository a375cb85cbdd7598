import { Path, Svg } from 'react-native-svg';

export function ErrorIcon() {
  return (
    <Svg width={47} height={48} viewBox="0 0 47 48" fill="none">
      <Path
        d="M23.5 12.5a2 2 0 0 1 2 2v12a2 2 0 0 1-4 0v-12a2 2 0 0 1 2-2ZM23.5 31.2a2.3 2.3 0 1 1 0 4.6 2.3 2.3 0 0 1 0-4.6Z"
        fill="#FF4789"
      />
      <Path d="M23.5 1.5a22.5 22.5 0 1 1 0 45 22.5 22.5 0 0 1 0-45Z" stroke="#FF4789" strokeWidth={2} />
    </Svg>
  );
}
