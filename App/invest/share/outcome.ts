import { tovraConvertSide } from '../../wallet/convertSide.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { SIDES } from '../enums.ts';

/**
 * How a trade has done for its base coin, whose price it names. The change is a part of the price at which it was made, and
 * absent while one of the coins has no price now.
 */
export function getTradeOutcome(
  transaction: Pick<WalletTransaction, 'data'>,
  pricesInUSD: Readonly<Record<string, number | undefined>>,
) {
  const { baseCurrency = '', quoteCurrency = '', price } = transaction.data;
  const side = tovraConvertSide(transaction, baseCurrency);
  const [base, quote] = [pricesInUSD[baseCurrency], pricesInUSD[quoteCurrency]];
  const current = base && quote ? base / quote : undefined;
  const rise = current && price ? current / price - 1 : undefined;
  // Who has sold is glad of a price that falls.
  const change = rise && side === SIDES.SELL ? -rise : rise;
  return { side, price, current, change };
}
