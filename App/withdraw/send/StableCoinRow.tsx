import { useMFAType } from '../../account/useMFAType.ts';
import { OptionRow } from '../../deposit/options/OptionRow.tsx';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';

interface Props {
  assetSymbol: string;
  onPress: () => void;
}

/** A coin that stands for a currency. Who has no second factor yet cannot send it. */
export function StableCoinRow({ assetSymbol, onPress }: Props) {
  const mfa = useMFAType();
  const [, showMFAPrompt] = useEnableMFAModal();
  return (
    <OptionRow
      icon={<ExchangeCoinImage coin={useTovraCoinBySymbol(assetSymbol)} />}
      text={assetSymbol}
      onPress={() => (mfa ? onPress() : showMFAPrompt(true))}
    />
  );
}
