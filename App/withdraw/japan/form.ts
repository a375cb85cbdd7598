import type { FileRecord } from '../../device/files.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface JapanBankAccountsPages {
  BankAccountInfoPage: undefined;
  BankStatementUploadPage: undefined;
  BankStatementPhoto: undefined;
  BankStatementPhotoCheck: undefined;
}
export const useJapanBankAccountsNavigation = useFormStackNavigation<JapanBankAccountsPages>;

export interface JapanBankForm {
  accountNumber: string;
  bankCode: string;
  /** Its code, too. */
  bankBranch: string;
  bankName: string;
  japanBankAccountProof: FileRecord | null;
}

/** In the order in which the exchange reads it. */
export const startJapanBankForm = (): JapanBankForm => ({
  accountNumber: '',
  bankCode: '',
  bankBranch: '',
  bankName: '',
  japanBankAccountProof: null,
});

/** [the form, what changes fields of it]. */
export function useJapanBankForm() {
  const [form, , replace] = useForm<JapanBankForm & Record<string, unknown>>();
  return [form as JapanBankForm, replace as (changes: Partial<JapanBankForm>) => void] as const;
}
