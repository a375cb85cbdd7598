import type { FileRecord } from '../../../device/files.ts';
import { useForm } from '../../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../../ui/form/useFormStackNavigation.ts';
import type { LostLetter } from '../deliver.ts';

export interface NewTicketPages {
  NewSupportTicketCategory: undefined;
  NewSupportTicket: undefined;
  NewSupportTicketConfirmation: undefined;
  NewSupportTicketCryptoDeposit: undefined;
  NewSupportTicketFiatDeposit: undefined;
  NewSupportTicketDocCheck: undefined;
  NewSupportTicketDocUpload: undefined;
  NewSupportTicketOptionalDoc: undefined;
  SupportTicketAuthenticationCode: undefined;
}

export const useNewTicketNavigation = useFormStackNavigation<NewTicketPages>;

export interface NewSupportTicketForm {
  /** A key of the categories. */
  category: string | null;
  title: string;
  /** What whoever opened the form has called it: that may be short. */
  givenTitle: string;
  message: string;
  error?: string;
  supportFiles: FileRecord[];
  txId?: string;
  date?: Date;
  coin?: string;
  wallet?: string;
  /** As typed. */
  size?: string;
  fiatCoin?: string;
  /** The last try, if nobody knows whether the desk has it. */
  lost?: LostLetter;
}

/** The form, and what takes each named field whole: lists and dates are no records to be merged. */
export function useNewSupportTicketForm() {
  const [form, , replace] = useForm<NewSupportTicketForm & Record<string, unknown>>();
  return [form as NewSupportTicketForm, replace as (update: Partial<NewSupportTicketForm>) => void] as const;
}
