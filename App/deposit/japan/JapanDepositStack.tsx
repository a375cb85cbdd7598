import { createFormStackSequence } from '../../ui/form/createFormStackSequence.tsx';
import { JapanDepositInfoPage } from './JapanDepositInfoPage.tsx';

/** Yen from a Japanese bank. */
export const JapanDepositStack = createFormStackSequence('JapanDepositStack', { JapanDepositInfoPage }, () => ({}));
