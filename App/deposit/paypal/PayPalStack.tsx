import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { PayPalAmount } from './PayPalAmount.tsx';

/** Money that comes by way of PayPal. All of it takes place on one page. */
export const PayPalStack = () => (
  <DismissContext value={useLeaveScreen()}>
    <PayPalAmount />
  </DismissContext>
);
