import type { LocaleState } from '../../ui/locale/context.ts';
import type { TransactionFields } from '../portfolios/actions.ts';
import { type Transaction, TransactionTypes } from '../portfolios/types.ts';
import { toServerDate, toTime } from './dates.ts';
import { PRICE_MODES, TAB_TYPES, type TransactionFormParams } from './types.ts';

/** What the buy and the sell tab share. Amounts are texts in the number format of the device. */
export interface TradeForm {
  baseCoinId?: string;
  /** Absent or empty for the global average. */
  exchangeId?: string;
  /** Shared with the transfer tab, too. */
  feeCoinId?: string;
  dateTransacted: Date;
  /** Whether the trade also changes what is held of the base coin. */
  deductFromBase: boolean;
  fee: string;
  note: string;
  /** As typed; nothing while the price follows the market. */
  price?: string;
  priceMode: PRICE_MODES;
  quantity: string;
}

type Numbers = Pick<LocaleState, 'formatPrice' | 'localizeNumber' | 'parseLocalizedNumber'>;

export function getInitialTrade(
  { baseCoinId, coinId, exchangeId, transaction }: TransactionFormParams,
  defaultFiatCoinId: string | undefined,
  { localizeNumber }: Pick<Numbers, 'localizeNumber'>,
): TradeForm {
  // Openers propose the base of the latest trade, in which the coin itself may have been what was paid.
  const proposed = baseCoinId === coinId ? undefined : baseCoinId;
  const base = transaction?.baseCoin?.id ?? proposed ?? defaultFiatCoinId;
  const { fee, quantity } = transaction ?? {};
  return {
    baseCoinId: base,
    exchangeId: transaction?.exchange?.id ?? exchangeId ?? undefined,
    feeCoinId: transaction?.feeCoin?.id ?? base,
    dateTransacted: toTime(transaction?.dateTransacted),
    deductFromBase: Boolean(transaction?.deductFromBase),
    fee: fee ? localizeNumber(fee) : '',
    note: transaction?.note ?? '',
    price: transaction && localizeNumber(transaction.price),
    priceMode: PRICE_MODES.PER_COIN,
    // Servers may write it as a text. Left empty, it would be saved as 0.
    quantity: quantity === undefined || quantity === null ? '' : localizeNumber(Math.abs(quantity)),
  };
}

/** The base follows when the exchange goes: without one, the portfolio's own currency is meant. */
export function changeExchange(
  held: Pick<TradeForm, 'baseCoinId' | 'exchangeId'>,
  exchangeId: string,
  defaultFiatCoinId: string | undefined,
): Pick<TradeForm, 'baseCoinId' | 'exchangeId'> {
  const hasGone = held.exchangeId && !exchangeId;
  return { exchangeId, baseCoinId: hasGone ? defaultFiatCoinId : (held.baseCoinId ?? defaultFiatCoinId) };
}

/** For the price field. A very small price keeps all its digits: rounded, it would be another price. */
export function writePrice(price: number | undefined, { formatPrice, localizeNumber }: Numbers) {
  if (!price || !Number.isFinite(price)) return '';
  return Math.abs(price) < 0.0001
    ? localizeNumber(price)
    : formatPrice(price, { isFiat: false, useAbbreviation: false, useGrouping: false });
}

const readAmount = (text: string, { parseLocalizedNumber }: Pick<Numbers, 'parseLocalizedNumber'>) =>
  text ? parseLocalizedNumber(text) : 0;
const readOrZero = (text: string, numbers: Pick<Numbers, 'parseLocalizedNumber'>) => readAmount(text, numbers) || 0;

/** What the price field shows: the typed text, or the market price, for the whole quantity where that is asked for. */
export function getShownPrice(
  { price, priceMode, quantity }: Pick<TradeForm, 'price' | 'priceMode' | 'quantity'>,
  marketPrice: number | undefined,
  numbers: Numbers,
): string {
  if (price !== undefined) return price;
  if (priceMode === PRICE_MODES.PER_COIN || !marketPrice) return writePrice(marketPrice, numbers);
  return writePrice(marketPrice * Math.abs(readOrZero(quantity, numbers)), numbers);
}

export function isTradeValid(
  { fee, price = '', priceMode, quantity }: Pick<TradeForm, 'fee' | 'price' | 'priceMode' | 'quantity'>,
  numbers: Pick<Numbers, 'parseLocalizedNumber'>,
): boolean {
  const areNumbers = [fee, price, quantity].every((text) => !Number.isNaN(readAmount(text, numbers)));
  const isFeeOfNothing = fee !== '' && quantity === '';
  const isTotalOfNothing = priceMode === PRICE_MODES.IN_TOTAL && !readOrZero(quantity, numbers);
  return areNumbers && !isFeeOfNothing && !isTotalOfNothing;
}

interface TradeContext {
  coinId: string;
  tab: typeof TAB_TYPES.BUY | typeof TAB_TYPES.SELL;
  marketPrice: number | undefined;
  /** The stored transaction that is being edited. */
  transaction?: Pick<Transaction, 'transactionType'>;
}

/** What the form can make of a transaction. A fee stays one, and so does any kind that a newer server knows. */
const ownTypes: readonly string[] = [TransactionTypes.BUY, TransactionTypes.SELL, TransactionTypes.TRANSFER];

/** What is sent. The field holds an amount without sign: the tab gives it one. */
export function getTradeFields(
  form: TradeForm,
  { coinId, tab, marketPrice, transaction }: TradeContext,
  numbers: Numbers,
): TransactionFields {
  const amount = Math.abs(readOrZero(form.quantity, numbers));
  const quantity = tab === TAB_TYPES.SELL && amount ? -amount : amount;
  const isTotal = form.price !== undefined && form.priceMode === PRICE_MODES.IN_TOTAL;
  const price = readOrZero(form.price ?? writePrice(marketPrice, numbers), numbers);
  const type = quantity < 0 ? TransactionTypes.SELL : TransactionTypes.BUY;
  const held = transaction?.transactionType ?? type;
  return {
    baseCoinId: form.baseCoinId,
    coinId,
    dateTransacted: toServerDate(form.dateTransacted),
    deductFromBase: form.deductFromBase,
    exchangeId: form.exchangeId,
    fee: readOrZero(form.fee, numbers),
    feeCoinId: form.feeCoinId,
    leverage: 0,
    note: form.note.trim(),
    price: isTotal ? price / amount : price,
    quantity,
    transactionType: ownTypes.includes(held) ? type : held,
  };
}

/** Everything that is held, for the quantity field. Nothing can be sold of what is owed. */
export function getSellAllText(
  held: number,
  { formatPrice, decimalSeparator }: Pick<LocaleState, 'formatPrice' | 'decimalSeparator'>,
): string {
  if (!(held > 0)) return '0';
  if (held > 1e-8) return formatPrice(held, { useAbbreviation: false, useGrouping: false });
  return String(held).replace('.', decimalSeparator);
}
