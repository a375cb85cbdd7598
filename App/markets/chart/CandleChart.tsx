/*
 * Draws candles as two SVG paths, one for rising and one for falling, however many candles there
 * are. Slots are counted over the whole list, gaps included, while the value range comes from the
 * lows and highs of the known candles. `Chart` receives both scales and the span of each item, so
 * that children can line up with the candles.
 */
import type { ReactNode } from 'react';
import { PixelRatio } from 'react-native';
import { Path } from 'react-native-svg';
import { Chart, type ChartChildProps } from './Chart.tsx';
import { useContainerData } from './context.ts';
import { slotScale, valueScale } from './scales.ts';

interface CandleItem {
  open: number;
  high: number;
  low: number;
  close: number;
}

interface BodyProps {
  fill?: string;
  strokeWidth?: number;
}

interface Props extends ChartChildProps {
  /** Newest first. */
  data: readonly (CandleItem | undefined)[];
  positiveColor: string;
  negativeColor: string;
  /**
   * Spread over the defaults, these can change the fill and the outline's width. The stroke is set
   * after them and keeps the direction's colour.
   */
  positiveRectProps?: BodyProps;
  negativeRectProps?: BodyProps;
  opacity?: number;
  children?: ReactNode;
}

/** The part of its place that a candle or a bar fills. */
export const BODY = 0.68;

const snap = PixelRatio.roundToNearestPixel;

export function CandleChart({
  data,
  positiveColor,
  negativeColor,
  positiveRectProps,
  negativeRectProps,
  opacity = 1,
  children,
}: Props) {
  const { width, height, inset } = useContainerData();
  // Gaps are left out here only for the value range; `data` itself must keep them, or the later
  // candles would move into other slots.
  const known = data.filter((item) => item !== undefined);
  const xScale = slotScale(data.length, [inset.left, width - inset.right]);
  const yScale = valueScale(
    known.flatMap(({ low, high }) => [low, high]),
    [height - inset.bottom, inset.top],
  );

  // The outline adds half its width on each side.
  const half = Math.max(0.5, (Math.abs(xScale(1) - xScale(0)) * BODY - 1) / 2);
  let rising = '';
  let falling = '';
  // At opacity 0 `Chart` leaves the drawing out, so no path is built. The scales above are still
  // made, because the children need them.
  for (const [index, item] of opacity ? data.entries() : []) {
    if (!item) continue;
    const x = snap(xScale(index));
    // On screen y grows downwards, so the higher of open and close gives the upper edge of the
    // body.
    const top = snap(yScale(Math.max(item.open, item.close)));
    const bottom = snap(yScale(Math.min(item.open, item.close)));
    const [left, right] = [snap(x - half), snap(x + half)];
    // The wick ends at the body: a hollow one stays hollow.
    const candle = `M${x} ${yScale(item.high)}V${top}M${x} ${bottom}V${yScale(item.low)}M${left} ${top}H${right}V${bottom}H${left}z`;
    // A candle that closes where it opened counts as rising; its body is then a flat line.
    if (item.close >= item.open) rising += candle;
    else falling += candle;
  }

  return (
    <Chart
      data={data}
      xScale={xScale}
      yScale={yScale}
      spanOf={(item) => item && ([item.low, item.high] as const)}
      opacity={opacity}
      drawing={
        <>
          <Path d={rising} fill={positiveColor} strokeWidth={1} {...positiveRectProps} stroke={positiveColor} />
          <Path d={falling} fill={negativeColor} strokeWidth={1} {...negativeRectProps} stroke={negativeColor} />
        </>
      }
    >
      {children}
    </Chart>
  );
}
