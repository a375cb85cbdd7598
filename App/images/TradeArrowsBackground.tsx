import { repeat, TradeBackground } from './illustrations/TradeBackground.tsx';

/** A block arrow, from its tip on: the front, the roof, the right side of the shaft. */
const arrow =
  'l41 41h-20.5v37.6a3.4 3.4 0 0 1-3.4 3.4h-34.2a3.4 3.4 0 0 1-3.4-3.4v-37.6h-20.5Zl9.3-9.3 41 41-9.3 9.3m-11.2 0v28.3a3.4 3.4 0 0 1-1 2.4l-9.3 9.3';
// Between card and panel only 40 points show at each side: there must stand the tip of an arrow, not the end of a wing.
const outline = repeat(arrow, { left: 28, top: 14, column: 129.5, row: 100 });

/** Turned upside down, it shows a loss. */
export const TradeArrowsBackground = () => <TradeBackground outline={outline} />;
