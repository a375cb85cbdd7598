import type { Coin } from '../../markets/coins/types.ts';
import { type Transaction, TransactionTypes } from '../portfolios/types.ts';

/** How a trade reads on the page of one of its coins: a purchase is a sale on the page of what was paid with. */
export function readTrade({ baseCoin, coin, feeCoin, quantity }: Transaction, coinId: string) {
  /** The coin in view had no part in the trade but to pay its fee. */
  const isFeeType = coinId === feeCoin?.id && coinId !== coin.id && coinId !== baseCoin?.id;
  /** What is told of is the coin, and not what it was paid with. */
  const isAboutCoin = coinId === coin.id || isFeeType;
  return {
    isAboutCoin,
    isFeeType,
    isFiatTransaction: Boolean(coin.fiat && baseCoin?.fiat),
    orderType: quantity >= 0 === isAboutCoin ? TransactionTypes.BUY : TransactionTypes.SELL,
  };
}

interface Rates {
  /** The coin's current price in its base coin. */
  lastPrice?: number;
  /** Set while the amounts are shown in the portfolio's fiat coin, and not in the trade's own base coin. */
  fiatCoin?: Pick<Coin, 'id'>;
  /** Of the fiat coin and of the base coin, in the exchange currency. */
  fiatRate?: number;
  baseRate?: number;
}

/**
 * What a trade cost then, and what it is worth now. In fiat, the past counts with the rates of its day, of which the
 * server keeps the sums in the exchange currency.
 */
export function getTradeFigures(
  {
    baseCoin,
    fee,
    feeCoin,
    netCostExchangeCurrency = 0,
    netFeesExchangeCurrency = Number.NaN,
    netProceedsExchangeCurrency = 0,
    price: paid = 0,
    quantity: signed,
  }: Pick<
    Transaction,
    | 'baseCoin'
    | 'fee'
    | 'feeCoin'
    | 'netCostExchangeCurrency'
    | 'netFeesExchangeCurrency'
    | 'netProceedsExchangeCurrency'
    | 'price'
    | 'quantity'
  >,
  { lastPrice = Number.NaN, fiatCoin, fiatRate = Number.NaN, baseRate = Number.NaN }: Rates,
) {
  const quantity = Math.abs(signed);
  const traded = netCostExchangeCurrency > 0 ? netCostExchangeCurrency : netProceedsExchangeCurrency;
  const isConverted = fiatCoin !== undefined && fiatCoin.id !== baseCoin?.id;

  const price = !isConverted ? paid : quantity > 0 ? traded / quantity / fiatRate : 0;
  const paidWith = feeCoin ?? baseCoin;
  const getFee = () => {
    if (!fee) return 0;
    if (isConverted) return netFeesExchangeCurrency / fiatRate;
    // A coin that was had for nothing tells no rate between the fee's coin and the base.
    if (!traded) return paidWith?.id === baseCoin?.id ? fee : Number.NaN;
    return (netFeesExchangeCurrency / traded) * paid * quantity;
  };
  const feeInUnit = getFee();
  return {
    price,
    cost: price * quantity + feeInUnit,
    proceeds: price * quantity - feeInUnit,
    currentValue: lastPrice * quantity * (isConverted ? baseRate / fiatRate : 1),
    /** In the fiat coin, or as it was paid. */
    fee: !fee ? 0 : fiatCoin && fiatCoin.id !== paidWith?.id ? netFeesExchangeCurrency / fiatRate : fee,
  };
}
