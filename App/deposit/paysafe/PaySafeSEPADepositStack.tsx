import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import type { SepaPages } from './pages.ts';
import {
  PaySafeSEPADepositAmountForm,
  PaySafeSEPADepositDetailsPage,
  PaySafeSEPADepositSuccessPage,
} from './SepaPages.tsx';

/** Euros that the user transfers to an account of his own. */
export const PaySafeSEPADepositStack = createFormStackSequence(
  'PaySafeSEPADepositStack',
  {
    PaySafeSEPADepositAmountForm,
    PaySafeSEPADepositDetailsPage,
    PaySafeSEPADepositSuccessPage,
  } satisfies FormStackScreens<SepaPages>,
  () => ({ amountToDeposit: '' }),
);
