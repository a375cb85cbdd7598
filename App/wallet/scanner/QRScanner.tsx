/*
 * Turns one scanned text into one action. The text is first sorted by its scheme: a payment code
 * goes through the parser and on to the withdrawal screen, anything else goes to the link opener,
 * which answers whether it could open it.
 */
import { useAppStore } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { selectSplMintSymbolMap } from '../../invest/coins/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { openLink } from '../../shell/open/openLink.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OneScan } from '../../ui/pages/OneScan.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { asksForPayment, readPaymentRequest } from './paymentRequest.ts';

/** Reads one code and closes: a payment request becomes a payment to look over, anything else is opened as a link. */
export function QRScanner() {
  const { getState } = useAppStore();
  const { t } = useLocale();
  const leave = useLeaveScreen();

  const read = async ({ data: text }: { data: string }) => {
    // Leaves before anything is opened, so that the scanner is not still in front while a link is
    // awaited.
    leave();
    if (asksForPayment(text)) {
      const request = readPaymentRequest(text, selectSplMintSymbolMap(getState()));
      // A payment code without a usable request, or one read while signed out, ends here without a
      // banner. It is not tried as a link.
      if (request && selectIsUserTovraAuthenticated(getState()))
        mainNav.navigate('WithdrawCryptoStack', { ...request, payment: true });
    } else if (!(await openLink(text))) {
      showVLBanner({ message: t('unableToOpenLink'), iconName: 'Error' });
    }
  };
  return (
    <DismissContext value={leave}>
      <OneScan onRead={read} />
    </DismissContext>
  );
}
