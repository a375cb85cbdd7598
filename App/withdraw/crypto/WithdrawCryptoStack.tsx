import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { AddressBook } from './AddressBook.tsx';
import { CryptoPaymentReview } from './CryptoPaymentReview.tsx';
import { findFirstPage, startForm } from './form.ts';
import type { WithdrawCryptoPages } from './navigation.ts';
import { WithdrawCryptoCheckEmail, WithdrawCryptoEnterAuthCode, WithdrawCryptoEnterPassword } from './ProofPages.tsx';
import { ConfirmCryptoPayment, WithdrawCryptoConfirmation } from './ResultPages.tsx';
import { SendCryptoToAddress } from './SendCryptoToAddress.tsx';
import { TravelRulePage } from './TravelRulePage.tsx';
import { WithdrawCryptoReview } from './WithdrawCryptoReview.tsx';

/** Sends a coin or an NFT to an address, or pays a merchant's request. */
export const WithdrawCryptoStack = createFormStackSequence(
  'WithdrawCryptoStack',
  {
    AddressBook,
    SendCryptoToAddress,
    WithdrawCryptoReview,
    WithdrawCryptoCheckEmail,
    WithdrawCryptoEnterAuthCode,
    WithdrawCryptoEnterPassword,
    WithdrawCryptoConfirmation,
    CryptoPaymentReview,
    ConfirmCryptoPayment,
    TravelRulePage,
  } satisfies FormStackScreens<WithdrawCryptoPages>,
  (params) => ({ ...startForm(params) }),
  findFirstPage,
);
