import { Circle, Rect, Svg } from 'react-native-svg';

/** The mark of notifications in the phone's own settings. */
export function NotificationBadge() {
  return (
    <Svg width={28} height={28} viewBox="0 0 28 28" fill="none">
      <Rect width={28} height={28} rx={6.3} fill="#EB4E3E" />
      <Rect x={5.5} y={9.5} width={13} height={13} rx={2.5} stroke="white" />
      <Circle cx={18.5} cy={9.5} r={4.5} fill="white" stroke="#EB4E3E" strokeWidth={2} />
    </Svg>
  );
}
