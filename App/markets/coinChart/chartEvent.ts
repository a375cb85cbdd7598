import { chartTypeMap } from '../candles/constants.ts';
import type { Coin } from '../coins/types.ts';
import type { Exchange } from '../exchanges/types.ts';

export const chartTypeName = (type: string) => (type === chartTypeMap.CANDLE ? 'Candle' : 'Line');

interface ChartFacts {
  type: string;
  coin?: Coin;
  base?: Coin;
  exchange?: Exchange;
  timeFrame: string;
}

/** What is reported with every gesture on the chart of a coin. */
export const chartEventProperties = ({ type, coin, base, exchange, timeFrame }: ChartFacts) => ({
  'Chart Type': chartTypeName(type),
  'Coin Name': coin?.name,
  'Coin Ticker': coin?.symbol,
  Base: base?.symbol,
  Exchange: exchange?.name ?? 'Global Average',
  'Time Period': timeFrame,
});
