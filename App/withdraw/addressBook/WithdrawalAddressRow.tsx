import { useAppSelector } from '../../core/store/hooks.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectSavedAddressById } from '../../wallet/wallets/selectors.ts';
import { SavedAddressLines } from '../addresses/SavedAddressLines.tsx';

interface Props {
  withdrawalAddressId: number;
  onPress: () => void;
}

export function WithdrawalAddressRow({ withdrawalAddressId, onPress }: Props) {
  const { text2 } = useThemeColors();
  const saved = useAppSelector((state) => selectSavedAddressById(state)(withdrawalAddressId));
  if (!saved) return null;
  return (
    <Touchable onPress={onPress}>
      <SavedAddressLines saved={saved}>
        <Icon flush="right" name="overflow" size={24} color={text2} />
      </SavedAddressLines>
    </Touchable>
  );
}
