import { useAppSelector } from '../../core/store/hooks.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckCircle } from '../../ui/controls/CheckBox.tsx';
import { selectSavedAddressById } from '../../wallet/wallets/selectors.ts';
import { SavedAddressLines } from '../addresses/SavedAddressLines.tsx';

interface Props {
  withdrawalAddressId: number;
  selectedId?: string | number | null;
  onPress: () => void;
  error?: boolean;
}

/** A saved address as one of several choices. */
export function SavedAddressRow({ withdrawalAddressId, selectedId, onPress, error = false }: Props) {
  const saved = useAppSelector((state) => selectSavedAddressById(state)(withdrawalAddressId));
  const isSelected = withdrawalAddressId === selectedId;
  if (!saved) return null;
  return (
    <Touchable role="radio" aria-checked={isSelected} onPress={onPress}>
      <SavedAddressLines saved={saved}>
        <CheckCircle useGreenCheckMark checked={isSelected} error={error} />
      </SavedAddressLines>
    </Touchable>
  );
}
