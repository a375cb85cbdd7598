import { Circle, Path, Rect, Svg } from 'react-native-svg';

export function PhoneMoney() {
  return (
    <Svg width={100} height={177} viewBox="0 0 100 177" fill="none">
      <Rect x={0.5} y={0.5} width={99} height={176} stroke="#14121E" />
      <Rect x={6} y={6} width={88} height={165} rx={13} stroke="#7B7986" strokeWidth={3} />
      <Circle cx={50} cy={88.5} r={24} stroke="#7B7986" strokeWidth={3} />
      <Path
        d="M34 6v2a5 5 0 0 0 5 5h22a5 5 0 0 0 5-5V6M58.5 81.5c-.8-3.2-4-5-8.5-5-5 0-8.5 2.2-8.5 6 0 8.5 17 3.5 17 12 0 3.8-3.5 6-8.5 6-4.5 0-7.7-1.8-8.5-5M50 72v33"
        stroke="#7B7986"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
