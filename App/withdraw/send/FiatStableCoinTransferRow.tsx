import { useMFAType } from '../../account/useMFAType.ts';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { type SendDestination, toStableCoin } from './destinations.ts';

interface Props {
  assetSymbol: string;
  /** Closes the sheet around the row. */
  dismiss: () => void;
  onSelect: (destination: SendDestination) => void;
}

/** A coin that stands for a currency. Who has no second factor yet cannot send it. */
export function FiatStableCoinTransferRow({ assetSymbol, dismiss, onSelect }: Props) {
  const mfa = useMFAType();
  const [, showMFAPrompt] = useEnableMFAModal();
  const press = () => {
    if (!mfa) return showMFAPrompt(true);
    onSelect(toStableCoin(assetSymbol));
    dismiss();
  };
  return (
    <OptionRow
      icon={<ExchangeCoinImage coin={useTovraCoinBySymbol(assetSymbol)} />}
      text={assetSymbol}
      onPress={press}
    />
  );
}
