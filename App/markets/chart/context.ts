import type { ScaleLinear, ScaleTime } from 'd3-scale';
import { createContext, use, useEffect, useEffectEvent } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** Points kept free around the plot. */
export interface ChartInset {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

export interface DragListener {
  /** The finger's place from the container's left side. */
  onMove: (x: number) => void;
  onEnd: () => void;
}

interface Container {
  width: number;
  height: number;
  inset: Required<ChartInset>;
  drags: Set<DragListener>;
  dragState: SharedValue<number>;
}

export interface ChartValues<Item = unknown> {
  /** A missing item keeps its place. */
  data: readonly Item[];
  /** Of an item's index, or of its time in a chart over time. */
  xScale: ScaleLinear<number, number> | ScaleTime<number, number>;
  yScale: ScaleLinear<number, number>;
  /** Where an item stands, in a chart over time. Elsewhere its index says so. */
  placeOf?: (item: Item) => number;
  /** What an item covers, so that labels can keep out of its way. */
  spanOf?: (item: Item) => readonly [low: number, high: number] | undefined;
}

export const ContainerContext = createContext<Container | undefined>(undefined);
export const ChartContext = createContext<ChartValues | undefined>(undefined);

function useContainer(): Container {
  const container = use(ContainerContext);
  if (!container) throw new Error('Charts are drawn inside a ChartContainer');
  return container;
}

export const useContainerData = () => useContainer();
export const useDrag = () => ({ dragState: useContainer().dragState });

/** The nearest chart's. */
export function useChartData<Item = unknown>(): ChartValues<Item> {
  const chart = use(ChartContext);
  if (!chart) throw new Error('Axes and markers are drawn inside a chart');
  return chart as unknown as ChartValues<Item>;
}

/** Follows the finger while it drags over the chart. */
export function useOnDrag(move: DragListener['onMove'], end: DragListener['onEnd']) {
  const { drags } = useContainer();
  const onMove = useEffectEvent(move);
  const onEnd = useEffectEvent(end);
  useEffect(() => {
    const listener = { onMove: (x: number) => onMove(x), onEnd: () => onEnd() };
    drags.add(listener);
    return () => {
      drags.delete(listener);
    };
  }, [drags]);
}
