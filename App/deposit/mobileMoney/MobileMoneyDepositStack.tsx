import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { MobileMoneyDepositAmountForm } from './MobileMoneyDepositAmountForm.tsx';
import { MobileMoneyDepositInfoPage } from './MobileMoneyDepositInfoPage.tsx';
import type { MobileMoneyPages } from './pages.ts';

/** Cedis from a Ghanaian phone. */
export const MobileMoneyDepositStack = createFormStackSequence(
  'MobileMoneyDepositStack',
  { MobileMoneyDepositAmountForm, MobileMoneyDepositInfoPage } satisfies FormStackScreens<MobileMoneyPages>,
  () => ({ amountToDeposit: '' }),
);
