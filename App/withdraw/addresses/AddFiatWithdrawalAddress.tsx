import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { DomesticWireTransferRow, IntlWireWithdrawRow } from '../send/WireRows.tsx';
import { useAddressForm, useAddWithdrawalAddressStackNavigation } from './adding.ts';
import { saveWire } from './saveWire.ts';

/** The ways to wire a currency: each asks for the bank account in its own pages. */
export function AddFiatWithdrawalAddress() {
  const { t } = useLocale();
  const { dismiss } = useAddWithdrawalAddressStackNavigation();
  const [{ assetSymbol }] = useAddressForm();
  const row = { assetSymbol, dismiss, onSelect: saveWire };
  return (
    <SafeAreaScreen>
      <ScreenHeader
        title={t('withdrawalAddresses.saveFiatWireInfo', { asset: assetSymbol })}
        showBackArrow={false}
        showDismiss
      />
      <DomesticWireTransferRow {...row} />
      <IntlWireWithdrawRow {...row} />
    </SafeAreaScreen>
  );
}
