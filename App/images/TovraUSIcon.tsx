import { Svg } from 'react-native-svg';
import { TovraEmblem } from './brand/TovraEmblem.tsx';

export function TovraUSIcon({ width = 36, height = 31 }: { width?: number; height?: number }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 36 31" fill="none">
      <TovraEmblem isUS />
    </Svg>
  );
}
