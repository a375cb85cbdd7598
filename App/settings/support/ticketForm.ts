import { lookUp } from '../../core/data.ts';
import type { FileRecord } from '../../device/files.ts';
import { formatNumber } from '../../ui/locale/numbers.ts';
import { type TicketForm, TovraSupportCategory, VLSupportCategory } from './types.ts';

const categories: Record<string, string> = { ...VLSupportCategory, ...TovraSupportCategory };

export const isSupportCategory = (key: string | null | undefined) => lookUp(categories, key) !== undefined;

/** A category that nobody knows is no category. */
export const getCategoryValue = (key: string | null | undefined) =>
  lookUp(categories, key) ?? TovraSupportCategory.OTHER;

const plainDecimal = { useGrouping: false, maximumFractionDigits: 20 };

/** What is sent, in this order. The desk takes an empty field for an answer, so those are left out. */
export const ticketParts = (form: TicketForm): Record<string, string | FileRecord | undefined> => ({
  category: getCategoryValue(form.category),
  title: form.title,
  message: form.message,
  error: form.error || undefined,
  ...Object.fromEntries((form.supportFiles ?? []).map((file, index) => [`supportFile_${index}`, file])),
  fiatDepositId: form.fiatDepositId,
  txid: form.txId || undefined,
  fiatCoin: form.fiatCoin,
  coin: form.coin,
  wallet: form.wallet,
  date: form.date && String(form.date.getTime() / 1000),
  // As text, a few satoshis would be "5e-8".
  size: form.size ? formatNumber(form.size, 'en-US', plainDecimal) : undefined,
});

/** The search knows the keys alone: "crypto" finds the same in every language. */
export const searchCategories = (table: Record<string, string>, text: string) =>
  Object.keys(table).filter((key) => key.toLowerCase().includes(text.toLowerCase()));

/** The page after title and message. */
export const getDetailsPage = (category: string | null | undefined) =>
  category === 'CRYPTO_DEPOSIT'
    ? 'NewSupportTicketCryptoDeposit'
    : category === 'FIAT_DEPOSIT'
      ? 'NewSupportTicketFiatDeposit'
      : 'NewSupportTicketOptionalDoc';
