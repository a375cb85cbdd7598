import type { TovraMarket, TovraMarketSummary } from './types.ts';

/** How much a price has risen that stands at `price` after a relative change: 150 after +50 % has risen by 50. */
export const calcPriceIncrease = (price: number, change: number) => price - price / (1 + change);

export const augmentTovraMarket = (market: TovraMarketSummary): TovraMarket => ({
  ...market,
  difference1h: calcPriceIncrease(market.price, market.change1h),
  difference24h: calcPriceIncrease(market.price, market.change24h),
  differenceBod: calcPriceIncrease(market.price, market.changeBod),
});
