/*
 * A Touchable with haptic feedback; without a handler it gets undefined, since the hook's wrapper
 * is always a function.
 */
import { Touchable, type TouchableProps } from '../buttons/Touchable.tsx';
import { useHapticAwareOnPress } from './useHapticAwareOnPress.ts';

export function VLHapticTouchableOpacity({ onPress, ...rest }: TouchableProps) {
  const onHapticPress = useHapticAwareOnPress(onPress);
  return <Touchable {...rest} onPress={onPress ? onHapticPress : undefined} />;
}
