import type { LocaleState } from '../../ui/locale/context.ts';
import type { TransactionFields } from '../portfolios/actions.ts';
import { type Transaction, TransactionSourceTypes, TransactionTypes } from '../portfolios/types.ts';
import { toServerDate, toTime } from './dates.ts';

/** One end of a transfer: an exchange, by its id, which is empty for the global average; or a kind of place. */
export interface TransferEnd {
  id: string;
  source: TransactionSourceTypes;
}

export interface TransferValues {
  from?: TransferEnd;
  to?: TransferEnd;
  quantity: string;
  fee: string;
  note: string;
  dateTransacted: Date;
}

type Numbers = Pick<LocaleState, 'parseLocalizedNumber'>;

function getEnd(source: TransactionSourceTypes | null | undefined, exchange: Transaction['exchange']) {
  if (!source) return undefined;
  return { source, id: source === TransactionSourceTypes.EXCHANGE ? (exchange?.id ?? '') : source };
}

export function getInitialTransfer(
  transaction: Transaction | undefined,
  { localizeNumber }: Pick<LocaleState, 'localizeNumber'>,
): TransferValues {
  if (!transaction) return { quantity: '', fee: '', note: '', dateTransacted: new Date() };
  return {
    from: getEnd(transaction.originSource, transaction.fromExchange),
    to: getEnd(transaction.destinationSource, transaction.exchange),
    quantity: localizeNumber(transaction.quantity),
    // Without groups: typing goes on behind them.
    fee: localizeNumber(transaction.fee),
    note: transaction.note ?? '',
    dateTransacted: toTime(transaction.dateTransacted),
  };
}

/** Nothing of one's own moves between two places that are not one's own. */
export const isOutside = ({ from, to }: Pick<TransferValues, 'from' | 'to'>) =>
  from?.source === TransactionSourceTypes.EXTERNAL && to?.source === TransactionSourceTypes.EXTERNAL;

export function isTransferValid(transfer: TransferValues, { parseLocalizedNumber }: Numbers): boolean {
  const { from, to, quantity, fee } = transfer;
  if (!from || !to || isOutside(transfer)) return false;
  return !Number.isNaN(parseLocalizedNumber(quantity)) && (fee === '' || !Number.isNaN(parseLocalizedNumber(fee)));
}

export function getTransferFields(
  { from, to, quantity, fee, note, dateTransacted }: TransferValues,
  { coinId, feeCoinId }: { coinId: string; feeCoinId?: string },
  { parseLocalizedNumber }: Numbers,
): TransactionFields {
  const exchangeOf = (end?: TransferEnd) => (end?.source === TransactionSourceTypes.EXCHANGE ? end.id : undefined);
  return {
    coinId,
    dateTransacted: toServerDate(dateTransacted),
    deductFromBase: false,
    destinationSource: to?.source,
    exchangeId: exchangeOf(to),
    fee: (fee && parseLocalizedNumber(fee)) || 0,
    feeCoinId,
    fromExchangeId: exchangeOf(from),
    note: note.trim(),
    originSource: from?.source,
    quantity: parseLocalizedNumber(quantity),
    transactionType: TransactionTypes.TRANSFER,
  };
}
