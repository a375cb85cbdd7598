// What a price look-up costs beside reading the map with a key that is built the same way.
import { getCoinPairId } from '../App/markets/prices/coinPairId.ts';
import { selectPriceThunk } from '../App/markets/prices/selectors.ts';

const pairs = Array.from({ length: 1000 }, (_, index) => ({ coinId: `coin${index}`, baseCoinId: 'usd' }));
const prices = Object.fromEntries(pairs.map((pair, index) => [getCoinPairId(pair), index + 1]));
const state = { prices: { prices, pricesByOffset: {}, exchangeCurrencyCoinId: 'usd', exchangeCurrencySymbol: 'USD' } };
const getPrice = selectPriceThunk(state as unknown as Parameters<typeof selectPriceThunk>[0]);

type Pair = (typeof pairs)[number];
const time = (read: (pair: Pair) => number | undefined) => {
  let sum = 0;
  const start = performance.now();
  for (let round = 0; round < 100; round += 1) for (const pair of pairs) sum += read(pair) ?? 0;
  const spent = performance.now() - start;
  if (sum !== 50_050_000) throw new Error('A price is wrong');
  return spent;
};

// In turns, and the best of each: other work on the machine then slows neither alone.
let [bare, ours] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
for (let round = 0; round < 60; round += 1) {
  bare = Math.min(
    bare,
    time((pair) => prices[getCoinPairId(pair)]),
  );
  ours = Math.min(ours, time(getPrice));
}
const ratio = ours / bare;
console.log(`100,000 price look-ups: ${ours.toFixed(1)} ms, ${ratio.toFixed(2)} times the bare map reads (at most 3)`);
if (ratio > 3) process.exitCode = 1;
