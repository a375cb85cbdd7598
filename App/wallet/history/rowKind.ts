import { lookUp } from '../../core/data.ts';
import { VL_POINTS_ID } from '../../rewards/rewards/types.ts';
import { TovraTransactionType } from '../enums.ts';
import type { WalletTransaction } from '../wallets/records.ts';

export type RowKind = 'trade' | 'reward' | 'collateralConversion' | 'deposit' | 'withdrawal';

const kinds: Readonly<Partial<Record<string, RowKind>>> = {
  [TovraTransactionType.CONVERT]: 'trade',
  [TovraTransactionType.COLLATERAL_CONVERSION]: 'collateralConversion',
  [TovraTransactionType.DEPOSIT]: 'deposit',
  [TovraTransactionType.INCOMING_TRANSFER]: 'deposit',
  [TovraTransactionType.FIAT_DEPOSIT]: 'deposit',
  [TovraTransactionType.CIRCLE_ACH_DEPOSIT]: 'deposit',
  [TovraTransactionType.CIRCLE_CARD_DEPOSIT]: 'deposit',
  [TovraTransactionType.NUVEI_DEPOSIT]: 'deposit',
  [TovraTransactionType.PAYPAL_DEPOSIT]: 'deposit',
  [TovraTransactionType.WITHDRAWAL]: 'withdrawal',
  [TovraTransactionType.OUTGOING_TRANSFER]: 'withdrawal',
  [TovraTransactionType.FIAT_WITHDRAWAL]: 'withdrawal',
  [TovraTransactionType.CIRCLE_ACH_WITHDRAW]: 'withdrawal',
};

/** How an entry is drawn; undefined for orders, and for what the exchange has added since: they are left out. */
export const getRowKind = ({ type, data }: WalletTransaction): RowKind | undefined =>
  data.baseCurrency === VL_POINTS_ID && type === TovraTransactionType.CONVERT ? 'reward' : lookUp(kinds, type);
