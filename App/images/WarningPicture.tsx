import { Path, Svg } from 'react-native-svg';

/** Stands over the words of a warning, on white. */
export function WarningPicture() {
  return (
    <Svg width={64} height={58} viewBox="0 0 64 58" fill="none">
      <Path
        d="M26.5 4.2a6.4 6.4 0 0 1 11 0l24.2 42.2A6.4 6.4 0 0 1 56.2 56H7.8a6.4 6.4 0 0 1-5.5-9.6Z"
        fill="#FFAA33"
      />
      <Path
        d="M32 18a3 3 0 0 1 3 3v13a3 3 0 0 1-6 0V21a3 3 0 0 1 3-3ZM32 40.5a3.4 3.4 0 1 1 0 6.8 3.4 3.4 0 0 1 0-6.8Z"
        fill="#14121E"
      />
    </Svg>
  );
}
