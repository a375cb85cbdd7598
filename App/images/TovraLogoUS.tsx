import { Path } from 'react-native-svg';
import { tovraOnCard } from './brand/lettering.ts';
import { TovraEmblem } from './brand/TovraEmblem.tsx';
import { WordMark } from './brand/WordMark.tsx';

/** For the face of the debit card: its size and colour are fixed. */
export function TovraLogoUS() {
  return (
    <WordMark label="Tovra US" width={81} height={26} viewBox="0 0 81 26">
      <Path d={tovraOnCard} fill="white" />
      <TovraEmblem isUS transform="translate(0 2) scale(.71)" />
    </WordMark>
  );
}
