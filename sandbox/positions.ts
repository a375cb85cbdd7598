import type { Transaction } from './records.ts';

/** What one transaction does to what is held. */
export function moves(t: Transaction): { coinId: string; quantity: number }[] {
  const fee = t.fee && t.feeCoinId ? [{ coinId: t.feeCoinId, quantity: -t.fee }] : [];
  if (t.transactionType === 'FEE') return [{ coinId: t.coinId, quantity: -Math.abs(t.quantity) }];
  if (t.transactionType === 'TRANSFER') {
    // Between two places of one's own nothing is won or lost but the fee.
    const arrives = Number(t.destinationSource !== 'EXTERNAL') - Number(t.originSource !== 'EXTERNAL');
    return [...(arrives ? [{ coinId: t.coinId, quantity: arrives * Math.abs(t.quantity) }] : []), ...fee];
  }
  const trade = [{ coinId: t.coinId, quantity: t.quantity }];
  if (t.deductFromBase && t.baseId) trade.push({ coinId: t.baseId, quantity: -t.quantity * t.price }, ...fee);
  return trade;
}

interface ProfitAndLoss {
  coinId: string;
  quantity: number;
  netCost: number;
  netProceeds: number;
  fees: number;
}
export interface Position {
  quantity: number;
  netCostExchangeCurrency: number;
  netProceedsExchangeCurrency: number;
  profitsAndLosses: ProfitAndLoss[];
}

/** Sums that should end at 0 do, although 0.1 + 0.2 is not 0.3. */
const clean = (value: number) => Number(value.toPrecision(14));
const settle = (value: number, size: number) => (Math.abs(value) < size * 1e-12 ? 0 : clean(value));

/**
 * What each coin's trades cost and brought. Costs and proceeds are counted without fees for each counter coin, where
 * fees have their own sum; the totals in dollars have none, so there every fee is part of the cost.
 */
export function positions(transactions: Transaction[]): Map<string, Position> {
  const found = new Map<string, Position>();
  const sizes = new Map<string, number>();
  const of = (coinId: string) => {
    let position = found.get(coinId);
    if (!position) {
      position = { quantity: 0, netCostExchangeCurrency: 0, netProceedsExchangeCurrency: 0, profitsAndLosses: [] };
      found.set(coinId, position);
    }
    return position;
  };
  /** `got` of one coin for `gave` of the other, or the reverse when both are negative. */
  const trade = (
    coinId: string,
    counterId: string,
    got: number,
    gave: number,
    dollars: number,
    fee = 0,
    feeDollars = 0,
  ) => {
    const position = of(coinId);
    let pair = position.profitsAndLosses.find((entry) => entry.coinId === counterId);
    if (!pair) {
      pair = { coinId: counterId, quantity: 0, netCost: 0, netProceeds: 0, fees: 0 };
      position.profitsAndLosses.push(pair);
    }
    pair.quantity += got;
    pair.fees += fee;
    position.netCostExchangeCurrency += feeDollars;
    if (got >= 0) {
      pair.netCost += gave;
      position.netCostExchangeCurrency += dollars;
    } else {
      pair.netProceeds -= gave;
      position.netProceedsExchangeCurrency += dollars;
    }
  };

  for (const t of transactions) {
    for (const { coinId, quantity } of moves(t)) {
      of(coinId).quantity += quantity;
      sizes.set(coinId, (sizes.get(coinId) ?? 0) + Math.abs(quantity));
    }
    if (!t.baseId || (t.transactionType !== 'BUY' && t.transactionType !== 'SELL')) continue;
    const paid = t.quantity * t.price;
    const dollars = Math.abs(paid) * t.baseRate;
    const feeDollars = t.fee * t.feeRate;
    const fee = t.baseRate ? feeDollars / t.baseRate : 0;
    trade(t.coinId, t.baseId, t.quantity, paid, dollars, fee, feeDollars);
    if (!t.deductFromBase) continue;
    trade(t.baseId, t.coinId, -paid, -t.quantity, dollars);
    // The fee is a cost of the trade. Taken from what is held, it was also sold for that much, or it would be lost twice.
    if (!t.fee || !t.feeCoinId) continue;
    const inBase = t.feeCoinId !== t.baseId;
    const counter = inBase ? fee : t.price && fee / t.price;
    trade(t.feeCoinId, inBase ? t.baseId : t.coinId, -t.fee, -counter, Math.abs(feeDollars));
  }

  for (const [coinId, position] of found) {
    position.quantity = settle(position.quantity, sizes.get(coinId) ?? 0);
    position.netCostExchangeCurrency = clean(position.netCostExchangeCurrency);
    position.netProceedsExchangeCurrency = clean(position.netProceedsExchangeCurrency);
    for (const pair of position.profitsAndLosses) {
      pair.quantity = settle(pair.quantity, sizes.get(coinId) ?? 0);
      pair.netCost = clean(pair.netCost);
      pair.netProceeds = clean(pair.netProceeds);
      pair.fees = clean(pair.fees);
    }
  }
  return found;
}
