import { G, Path } from 'react-native-svg';

/** A letter T of four facets, 36 wide and 31 high. The US one has a red facet. */
export function TovraEmblem({ isUS = false, transform }: { isUS?: boolean; transform?: string }) {
  return (
    <G transform={transform}>
      <Path d="M17.1 0v9.4H8.5a2 2 0 0 1-1.4-.6L.4 2.1A1.2 1.2 0 0 1 1.3 0Z" fill={isUS ? '#91D1DD' : '#ABEBF4'} />
      <Path d="M18.9 0v9.4h8.6a2 2 0 0 0 1.4-.6l6.7-6.7A1.2 1.2 0 0 0 34.7 0Z" fill="#00B3C8" />
      <Path d="M17.1 11.2V31l-7.2-5.1a2 2 0 0 1-.9-1.7v-13Z" fill="#009BB5" />
      <Path d="M18.9 11.2V31l7.2-5.1a2 2 0 0 0 .9-1.7v-13Z" fill={isUS ? '#C71437' : '#00B3C8'} />
    </G>
  );
}
