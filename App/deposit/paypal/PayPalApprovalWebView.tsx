import { useLocale } from '../../ui/locale/context.ts';
import { VendorPageModal } from '../../ui/pages/VendorPageModal.tsx';
import { findPayPalEnd } from './order.ts';

interface Props {
  /** Open while there is one. */
  url: string | undefined;
  onSuccess: () => void;
  onError: () => void;
  dismiss: () => void;
  /** The payment is being taken: too late to cancel. */
  isHeld: boolean;
}

/** Else phones show it as small as on a desk. */
const fitToPhone = `(() => {
  const view = document.createElement('meta');
  view.name = 'viewport';
  view.content = 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=0';
  document.head.appendChild(view);
})(); true;`;

/** PayPal's own pages, on which the user approves the payment. */
export function PayPalApprovalWebView({ onSuccess, onError, ...modal }: Props) {
  const { t } = useLocale();
  return (
    <VendorPageModal
      {...modal}
      title={t('paypal')}
      injectedJavaScript={fitToPhone}
      findEnd={findPayPalEnd}
      onEnd={(end) => (end === 'approved' ? onSuccess() : onError())}
    />
  );
}
