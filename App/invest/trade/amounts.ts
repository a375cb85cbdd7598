import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { roundLimit } from '../../withdraw/send/amounts.ts';
import { SIDES } from '../enums.ts';
import type { QuoteWish } from '../quotes/follow.ts';
import type { OtcQuote } from '../quotes/types.ts';
import type { TradeForm } from './form.ts';

export type AmountField = 'fromCoinSize' | 'toCoinSize';

/** What a text of this region says as a number: NaN for none. */
type Parse = (text: string) => number;

type Traded = Pick<TradeForm, 'assetSymbol' | 'quoteSymbol' | 'side'>;
type Typed = Pick<TradeForm, AmountField | `${AmountField}Dirty` | 'amount'>;

export const getCoins = ({ assetSymbol, quoteSymbol, side }: Traded) =>
  side === SIDES.SELL ? { fromCoin: assetSymbol, toCoin: quoteSymbol } : { fromCoin: quoteSymbol, toCoin: assetSymbol };

/** The field that the user typed last. The other amount follows from it. */
export const getTypedField = ({ toCoinSizeDirty }: Typed): AmountField =>
  toCoinSizeDirty ? 'toCoinSize' : 'fromCoinSize';

/** The price that the form asks for: none before there is an amount. */
export function getWish(form: Traded & Typed): QuoteWish | null {
  const { amount } = form;
  if (!(amount > 0)) return null;
  const isGiven = getTypedField(form) === 'fromCoinSize';
  return { ...getCoins(form), size: isGiven ? amount : null, proceedsSize: isGiven ? null : amount };
}

/** A quote is good for what it was asked for, and for nothing else. */
export const isSameWish = (one: QuoteWish | null, other: QuoteWish | null) =>
  one === other ||
  (!!one &&
    !!other &&
    one.fromCoin === other.fromCoin &&
    one.toCoin === other.toCoin &&
    one.size === other.size &&
    one.proceedsSize === other.proceedsSize);

/** What can be given of a balance: whole cents of a currency. Sums like 0.30000000000000004 lose their tail. */
export const getSpendable = (balance: number, isFiat: boolean | undefined) =>
  roundLimit(balance, 'max', isFiat ? 2 : 8);

/**
 * What becomes of an amount after a press on the keypad: nobody has to type the "0" of "0.5", nor to delete it. Currencies
 * end with the cents.
 */
export function completeAmount(current: string, next: string, separator: string, isFiat?: boolean): string {
  const start = `0${separator}`;
  if (current === '' && (next === separator || next === '0')) return start;
  if (current === start && next === '0') return '';
  const [whole = '', fraction] = next.split(separator);
  return isFiat && fraction ? whole + separator + fraction.slice(0, 2) : next;
}

/** Of the two amounts only one is typed. */
export const typeAmount = (field: AmountField, text: string, parse: Parse): Typed => ({
  fromCoinSize: field === 'fromCoinSize' ? text : '',
  toCoinSize: field === 'toCoinSize' ? text : '',
  fromCoinSizeDirty: field === 'fromCoinSize',
  toCoinSizeDirty: field === 'toCoinSize',
  amount: parse(text),
});

/** How much of the asset changes hands: NaN when the exchange has not said. */
export const getTradedSize = ({ cost, proceeds }: Pick<OtcQuote, 'cost' | 'proceeds'>, side: SIDES) =>
  Number(side === SIDES.SELL ? cost : proceeds);

interface Pricing {
  quote?: Pick<OtcQuote, 'cost' | 'proceeds'>;
  isWaiting: boolean;
  hasFailed: boolean;
}

/** What the box of an amount says; null while the exchange works it out. */
export function getShownAmount(
  field: AmountField,
  form: Typed,
  { quote, isWaiting, hasFailed }: Pricing,
  localizeNumber: (amount: number) => string,
  isFiat?: boolean,
): string | null {
  if (field === getTypedField(form)) return form[field] || '0';
  if (isWaiting) return null;
  if (hasFailed) return PRICE_FALLBACK_SYMBOL;
  const amount = Number(field === 'fromCoinSize' ? quote?.cost : quote?.proceeds);
  return amount ? localizeNumber(isFiat ? Number(amount.toFixed(2)) : amount) : '0';
}
