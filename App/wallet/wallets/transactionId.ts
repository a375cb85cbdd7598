import type { WalletTransaction } from './records.ts';

/** The exchange counts anew for each type of entry. */
export const getTovraTransactionId = ({ type, data }: WalletTransaction) => `${type}_${data.id}`;
