import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { TouchableProps } from '../buttons/Touchable.tsx';
import { useAppSetting } from './useAppSetting.ts';
import { useTovraUserFiatCoin } from './useTovraUserFiatCoin.ts';
import { VLHapticTouchableOpacity } from './VLHapticTouchableOpacity.tsx';

interface Props extends TouchableProps {
  /** What it holds is a balance: hidden, it cannot be switched. */
  balance?: boolean;
}

/** Switches the exchange's amounts between US dollars and the user's own currency. */
export function DenominationToggle({ balance = false, ...rest }: Props) {
  const [, , toggle] = useAppSetting('investTabDenomination');
  const [, symbol] = useTovraUserFiatCoin();
  const isHidden = useAppSelector(selectHideBalancesMode);
  return (
    <VLHapticTouchableOpacity
      {...rest}
      disabled={(balance && Boolean(isHidden)) || symbol === 'USD'}
      onPress={toggle}
    />
  );
}
