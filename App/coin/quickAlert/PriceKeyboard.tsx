import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NumberKeypad } from '../../ui/inputs/NumberKeypad.tsx';

interface Props {
  value: string;
  onChange: (value: string) => void;
  hideDecimalKey?: boolean;
  /** Above the keys. */
  keyboardAccessory?: ReactNode;
}

/** Writes whatever is pressed: whether it is a price, its host decides. */
export function PriceKeyboard({ value, onChange, hideDecimalKey = false, keyboardAccessory }: Props) {
  return (
    <View>
      {keyboardAccessory}
      <NumberKeypad isSpoken value={value} onChangeText={onChange} onlyInteger={hideDecimalKey} />
    </View>
  );
}
