import { RecurringBuyFrequencies, RecurringBuySources, SIDES } from '../enums.ts';
import { getCoins, getTypedField } from './amounts.ts';

/** What the pages of a trade, or of a plan that buys regularly, share. Sizes are texts as the region writes them. */
export interface TradeForm {
  /** What is bought or sold. */
  assetSymbol: string;
  side: SIDES;
  /** The other coin: it pays for a purchase, or is what a sale brings. */
  quoteSymbol: string;
  /** The other coin before a sale's was last chosen. */
  previousQuoteSymbol: string;
  /** In whose place the other coin stands, because that one is traded itself. Nothing once somebody has chosen. */
  replacedQuoteSymbol?: string;
  /** What is given: the other coin when buying, the asset when selling. Of the two amounts only one is typed. */
  fromCoinSize: string;
  /** What is received. For a plan: what each purchase costs. */
  toCoinSize: string;
  fromCoinSizeDirty: boolean;
  toCoinSizeDirty: boolean;
  /** The typed one, read as it was typed: the phone's region may change before it is sent. NaN for none. */
  amount: number;

  frequency: RecurringBuyFrequencies;
  /** In seconds. */
  recurringPeriod: number;
  recurringSourceType: RecurringBuySources;
  /** A linked bank account's id, or the coin of a balance. */
  recurringSourceId: string;
  recurringSourceName: string;
  /** The end of a bank account's number. */
  recurringSourceMask: string;
  /** Set while a plan is made, and nothing is traded now. */
  recurringBuyFlow?: boolean;
}

/** Why the price that is shown cannot be taken. */
export const TradeEntryError = {
  MIN_REQUIREMENT: 'MIN_REQUIREMENT',
  INSUFFICIENT_FUNDS: 'INSUFFICIENT_FUNDS',
  RECURRING_BUY_SAME_FIAT: 'RECURRING_BUY_SAME_FIAT',
} as const;
export type TradeEntryError = (typeof TradeEntryError)[keyof typeof TradeEntryError];

/** The user's own currency, unless that is traded itself: nobody changes a coin into the same. */
export const otherThan = (assetSymbol: string, own: string) =>
  [own, 'USD', 'BTC'].find((coin) => coin !== assetSymbol) ?? own;

/** The coin of the amount that was typed. A plan is written down by what each purchase costs. */
const getTypedCoin = (form: TradeForm) => {
  const { fromCoin, toCoin } = getCoins(form);
  return form.recurringBuyFlow || getTypedField(form) === 'fromCoinSize' ? fromCoin : toCoin;
};

/** A change of coins. An amount goes with the coin in which it was typed: 10 dollars are not 10 SOL. */
export const changeCoins = (form: TradeForm, change: Partial<TradeForm>): Partial<TradeForm> =>
  getTypedCoin({ ...form, ...change }) === getTypedCoin(form)
    ? change
    : { ...change, fromCoinSize: '', toCoinSize: '', amount: Number.NaN };

/** Another asset for the same trade. A coin that had to give way comes back as soon as it can. */
export const changeAsset = (form: TradeForm, assetSymbol: string, side = form.side) => {
  const { quoteSymbol, replacedQuoteSymbol } = form;
  const wanted = replacedQuoteSymbol ?? quoteSymbol;
  const other = otherThan(assetSymbol, wanted);
  return changeCoins(form, {
    assetSymbol,
    side,
    replacedQuoteSymbol: other === wanted ? undefined : wanted,
    ...(other !== quoteSymbol && { quoteSymbol: other, previousQuoteSymbol: other }),
  });
};

export const startForm = (
  { assetSymbol = '', side = SIDES.BUY, frequency = RecurringBuyFrequencies.Onetime }: Partial<TradeForm>,
  quoteSymbol: string,
  nameWallet: (coin: string) => string,
): TradeForm => ({
  assetSymbol,
  side,
  quoteSymbol,
  previousQuoteSymbol: quoteSymbol,
  fromCoinSize: '',
  toCoinSize: '',
  fromCoinSizeDirty: true,
  toCoinSizeDirty: false,
  amount: Number.NaN,
  frequency,
  recurringPeriod: 0,
  recurringSourceType: RecurringBuySources.TovraBalance,
  recurringSourceId: quoteSymbol,
  recurringSourceName: nameWallet(quoteSymbol),
  recurringSourceMask: '',
});
