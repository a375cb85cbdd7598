// What the app's price rule costs beside the platform's bare number formatter, on the same numbers.
import { formatPrice } from '../App/ui/locale/numbers.ts';

const count = 10_000;
const prices = Array.from({ length: count }, (_, index) => 10 ** (((index * 7919) % count) / (count / 14) - 6));
const bare = new Intl.NumberFormat('en-US', { maximumFractionDigits: 4 });

const time = (run: (price: number) => string) => {
  const start = performance.now();
  for (const price of prices) run(price);
  return performance.now() - start;
};

// In turns, and the best of each: other work on the machine then slows neither alone.
let [platform, ours] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
for (let round = 0; round < 60; round++) {
  platform = Math.min(
    platform,
    time((price) => bare.format(price)),
  );
  ours = Math.min(
    ours,
    time((price) => formatPrice(price, 'en-US')),
  );
}
const ratio = ours / platform;
console.log(`formatting ${count} prices: ${ratio.toFixed(2)} times the bare formatter (at most 2)`);
if (ratio > 2) process.exitCode = 1;
