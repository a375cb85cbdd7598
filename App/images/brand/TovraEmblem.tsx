import { G, Path } from 'react-native-svg';

const international = ['#ABEBF4', '#00B3C8', '#009BB5', '#00B3C8'] as const;
const us = ['#91D1DD', '#00B3C8', '#009BB5', '#C71437'] as const;

interface TovraEmblemProps {
  isUS?: boolean;
  /** In place of the emblem's own colours. */
  color?: string;
  transform?: string;
}

/** A letter T of four facets, 36 wide and 31 high. */
export function TovraEmblem({ isUS = false, color, transform }: TovraEmblemProps) {
  const [leftWing, rightWing, leftShaft, rightShaft] = isUS ? us : international;
  return (
    <G transform={transform}>
      <Path d="M17.1 0v9.4H8.5a2 2 0 0 1-1.4-.6L.4 2.1A1.2 1.2 0 0 1 1.3 0Z" fill={color ?? leftWing} />
      <Path d="M18.9 0v9.4h8.6a2 2 0 0 0 1.4-.6l6.7-6.7A1.2 1.2 0 0 0 34.7 0Z" fill={color ?? rightWing} />
      <Path d="M17.1 11.2V31l-7.2-5.1a2 2 0 0 1-.9-1.7v-13Z" fill={color ?? leftShaft} />
      <Path d="M18.9 11.2V31l7.2-5.1a2 2 0 0 0 .9-1.7v-13Z" fill={color ?? rightShaft} />
    </G>
  );
}
