import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { BankAccountInfoPage } from './BankAccountInfoPage.tsx';
import { type JapanBankAccountsPages, startJapanBankForm } from './form.ts';
import { BankStatementPhoto, BankStatementPhotoCheck, BankStatementUploadPage } from './StatementPages.tsx';

/** Registers a Japanese bank account, to which yen can be sent once the exchange has looked at it. */
export const JapanBankAccountsStack = createFormStackSequence(
  'JapanBankAccountsStack',
  {
    BankAccountInfoPage,
    BankStatementUploadPage,
    BankStatementPhoto,
    BankStatementPhotoCheck,
  } satisfies FormStackScreens<JapanBankAccountsPages>,
  () => ({ ...startJapanBankForm() }),
);
