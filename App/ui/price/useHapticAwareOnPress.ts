import type { GestureResponderEvent } from 'react-native';
import { selectHapticFeedbackEnabled } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { lightTap } from '../../device/haptics.ts';

/** The same handler, felt by the finger when the user wants that. */
export function useHapticAwareOnPress(onPress?: ((event: GestureResponderEvent) => void) | null) {
  const isEnabled = useAppSelector(selectHapticFeedbackEnabled);
  return (event: GestureResponderEvent) => {
    if (!onPress) return;
    if (isEnabled) lightTap();
    onPress(event);
  };
}
