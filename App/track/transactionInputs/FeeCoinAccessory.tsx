import { useNavigation } from '@react-navigation/native';
import { use } from 'react';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { AccessoryChip, AccessoryChips } from './AccessoryChips.tsx';
import { KeyboardAccessoryContext } from './KeyboardAccessoryContext.ts';
import { useVLCoin } from './useVLCoin.ts';

interface Props {
  /** The ids of the coins that suggest themselves. The one chosen now is offered in any case. */
  data: string[];
  onPress: (coin: Coin) => void;
}

export function FeeCoinAccessory({ data, onPress }: Props) {
  const { tLegacy } = useLocale();
  const { navigate } = useNavigation<{ navigate: (route: string, params: object) => void }>();
  const { feeCoinId } = use(KeyboardAccessoryContext);
  const coin = useVLCoin(feeCoinId);
  return (
    <AccessoryChips>
      {[...new Set(feeCoinId ? [...data, feeCoinId] : data)].map((coinId) => (
        <FeeCoinChip key={coinId} coinId={coinId} isSelected={coinId === feeCoinId} onPress={onPress} />
      ))}
      <AccessoryChip
        label={tLegacy('other')}
        onPress={() => navigate('Fee Coin Selector', { coin, onUpdateDefaultFiat: onPress })}
      />
    </AccessoryChips>
  );
}

function FeeCoinChip({
  coinId,
  isSelected,
  onPress,
}: { coinId: string; isSelected: boolean } & Pick<Props, 'onPress'>) {
  const coin = useVLCoin(coinId);
  if (!coin) return null;
  return <AccessoryChip label={getCoinDisplaySymbol(coin)} isSelected={isSelected} onPress={() => onPress(coin)} />;
}
