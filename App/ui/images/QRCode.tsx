import { View } from 'react-native';
import Code from 'react-native-qrcode-svg';

interface Props {
  value: string;
  size: number;
  /** What a screen reader says of it. */
  label: string;
}

/** Black, for a light panel such as `background2` that leaves a margin around it: cameras need both. */
export const QRCode = ({ value, size, label }: Props) => (
  <View role="img" aria-label={label}>
    {value ? (
      <Code value={value} size={size} backgroundColor="transparent" />
    ) : (
      <View style={{ width: size, height: size }} />
    )}
  </View>
);
