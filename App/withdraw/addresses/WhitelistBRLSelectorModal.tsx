import { useIsFocused } from '@react-navigation/native';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { FiatStableCoinTransferRow } from '../send/FiatStableCoinTransferRow.tsx';
import { DomesticWireTransferRow, IntlWireWithdrawRow } from '../send/WireRows.tsx';
import { saveWire } from './saveWire.ts';

interface Props {
  assetSymbol: string;
  visible: boolean;
  dismiss: () => void;
}

/** Reais leave by wire, or as the coin that stands for them: both have addresses to save. */
export function WhitelistBRLSelectorModal({ assetSymbol, visible, dismiss }: Props) {
  const { t } = useLocale();
  const title = t('withdrawalAddresses.saveAddress');
  const row = { assetSymbol, dismiss, onSelect: saveWire };
  // The page that sets up a second factor comes up in between.
  const isInFront = useIsFocused();
  return (
    <BottomModal show={visible && isInFront} dismiss={dismiss} label={title}>
      <SheetTitle>{title}</SheetTitle>
      <DomesticWireTransferRow {...row} />
      <IntlWireWithdrawRow {...row} />
      <FiatStableCoinTransferRow
        assetSymbol={assetSymbol}
        dismiss={dismiss}
        onSelect={() => mainNav.navigate('AddWithdrawalAddressStack', { assetSymbol: 'BRZ' })}
      />
    </BottomModal>
  );
}
