import { repeat, TradeBackground } from './illustrations/TradeBackground.tsx';

/** A thick zero, from its top on: the front, the hole, the wall seen through the hole, the side. */
const zero =
  'a29 42 0 0 1 0 84a29 42 0 0 1 0-84m0 12.5a12 29.5 0 0 1 0 59a12 29.5 0 0 1 0-59m-0.7 0.1a12 29.5 0 0 0 8.6 51.8m-24.3-56.9l7.1-7.1a29 42 0 0 1 33 69.1l-7.1 7.1';
const outline = repeat(zero, { left: 0, top: 14, column: 125, row: 120 });

export const TradeZerosBackground = () => <TradeBackground outline={outline} />;
