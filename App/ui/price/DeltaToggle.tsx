import { updatePriceDeltaType } from '../../core/settings/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import type { TouchableProps } from '../buttons/Touchable.tsx';
import { VLHapticTouchableOpacity } from './VLHapticTouchableOpacity.tsx';

/** Switches every change in the app between amount and percentage. */
export function DeltaToggle(props: TouchableProps) {
  const dispatch = useAppDispatch();
  return <VLHapticTouchableOpacity {...props} onPress={() => dispatch(updatePriceDeltaType())} />;
}
