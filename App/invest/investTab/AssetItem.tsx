import { mainNav } from '../../shell/open/mainNav.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { AssetRow } from '../../ui/rows/AssetRow.tsx';
import type { TovraCoin } from '../coins/types.ts';

interface Props extends TovraCoin {
  /** Called before the wallet opens. */
  onPress?: (coin: string) => void;
}

/** An asset that is neither held nor traded against the dollar. */
export function AssetItem({ onPress, ...coin }: Props) {
  const open = () => {
    onPress?.(coin.id);
    mainNav.navigate('WalletDetails', { assetSymbol: coin.id });
  };
  return <AssetRow picture={<ExchangeCoinImage coin={coin} />} title={coin.name} subtitle={coin.id} onPress={open} />;
}
