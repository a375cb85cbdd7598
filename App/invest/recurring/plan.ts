import { normalizeIsoDate } from '../../core/dates.ts';
import type { WalletBalance } from '../../wallet/wallets/records.ts';
import { periodsInSeconds, RecurringBuyFrequencies, RecurringBuySources } from '../enums.ts';
import { startForm, type TradeForm } from '../trade/form.ts';
import type { NewPlan } from './actions.ts';
import type { RecurringPlan } from './types.ts';

type Source = Pick<
  TradeForm,
  'assetSymbol' | 'recurringPeriod' | 'recurringSourceId' | 'recurringSourceType' | 'recurringBuyFlow'
>;

/**
 * Weekly, from the wallet of the user's own currency. Who saves that itself pays with the least money that he holds;
 * without any, he has to choose first.
 */
export function startPlanForm(
  assetSymbol: string,
  ownCurrency: string,
  money: readonly WalletBalance[],
  nameWallet: (coin: string) => string,
): TradeForm {
  const [other] = money
    .filter(({ coin, availableWithoutBorrow }) => coin !== assetSymbol && availableWithoutBorrow > 0)
    .sort((one, another) => one.availableWithoutBorrow - another.availableWithoutBorrow);
  const payer = assetSymbol === ownCurrency ? (other?.coin ?? ownCurrency) : ownCurrency;
  return {
    ...startForm({ assetSymbol, frequency: RecurringBuyFrequencies.Weekly }, payer, nameWallet),
    recurringPeriod: periodsInSeconds[RecurringBuyFrequencies.Weekly],
    recurringBuyFlow: true,
  };
}

/** A bank account pays in dollars, whatever the form shows. */
export function toPlan(
  { assetSymbol, recurringPeriod, recurringSourceId, recurringSourceType }: Source,
  size: number,
  time: number,
): NewPlan {
  const isBank = recurringSourceType === RecurringBuySources.CircleAchAccount;
  return {
    name: [assetSymbol, recurringPeriod, recurringSourceType, time].join('-'),
    convertToCoin: assetSymbol,
    size,
    period: recurringPeriod,
    coin: isBank ? 'USD' : recurringSourceId,
    ...(isBank && { achAccountId: recurringSourceId }),
  };
}

/**
 * Whether the exchange has made a plan whose answer was lost. Should it not tell names, one that is new and buys the same
 * counts.
 */
export function isMade(
  { name, convertToCoin, coin, size, period }: NewPlan,
  plans: readonly RecurringPlan[],
  known: ReadonlySet<string>,
): boolean {
  if (plans.some((plan) => plan.name)) return plans.some((plan) => plan.name === name);
  return plans.some(
    (plan) =>
      !known.has(String(plan.id)) &&
      plan.convert_to_coin === convertToCoin &&
      plan.coin === coin &&
      plan.size === size &&
      plan.period === period,
  );
}

/** A period after the latest purchase, or after the plan was made; now, when that has passed. In milliseconds. */
export function getNextPurchase({ time, period }: RecurringPlan, latest: string | undefined, now: number): number {
  const last = Date.parse(normalizeIsoDate(latest ?? time));
  return Math.max(now, last + period * 1000);
}
