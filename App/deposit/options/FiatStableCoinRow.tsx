import { useNavigation } from '@react-navigation/native';
import { lookUp } from '../../core/data.ts';
import type { mainNav } from '../../shell/open/mainNav.ts';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';

interface Props {
  assetSymbol: string;
  dismiss: () => void;
}

/** The coins that are worth as much as a currency. */
const stableCoins: Record<string, string | undefined> = { USD: 'USDC', BRL: 'BRZ', BRZ: 'BRZ' };

export function FiatStableCoinRow({ assetSymbol, dismiss }: Props) {
  const navigation = useNavigation<Pick<typeof mainNav, 'navigate'>>();
  const coin = lookUp(stableCoins, assetSymbol);
  if (!coin) return null;
  const open = () => {
    navigation.navigate('Modal_DepositCryptoStack', { assetSymbol: coin });
    dismiss();
  };
  return <OptionRow icon="Coins" text={coin} onPress={open} />;
}
