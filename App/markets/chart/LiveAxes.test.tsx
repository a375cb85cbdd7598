/*
 * Checks that the axes stop rendering once a still chart has its labels. A small chart joins
 * `useLiveView` and `LiveAxes` as a screen would, and a `Profiler` reports renders to a mock.
 */
import { act, render } from '@testing-library/react';
import { Profiler } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { Svg } from 'react-native-svg';
import { expect, test, vi } from 'vitest';
import { lightColors } from '../../ui/theme/palettes.ts';
import { LiveAxes } from './LiveAxes.tsx';
import { createSeries, newestOf } from './liveSeries.ts';
import { useLiveView } from './useLiveView.ts';

/**
 * Series and plot are made once, outside the component: the label effect in `LiveAxes` depends on
 * their identity.
 */
const series = createSeries(
  Array.from({ length: 50 }, (_, at) => ({ time: at * 60_000, open: 1, high: 3, low: 1, close: 2, volume: 1 })),
);
const plot = { width: 300, top: 16, bottom: 200 };
const ignore = () => {};

function Chart({ onRender }: { onRender: () => void }) {
  const newest = useSharedValue(newestOf(series));
  const callbacks = { onTouch: ignore, onGestureEnd: ignore, onMark: ignore, onNearStart: ignore };
  const view = useLiveView({ series, newest, plot, most: 30, ...callbacks });
  return (
    <Profiler id="axes" onRender={onRender}>
      <LiveAxes view={view} plot={plot} series={series} colors={lightColors}>
        {null}
      </LiveAxes>
    </Profiler>
  );
}

test('a chart comes to rest, and is not drawn again and again', async () => {
  const onRender = vi.fn();
  render(
    <Svg>
      <Chart onRender={onRender} />
    </Svg>,
  );
  expect(onRender).toHaveBeenCalled();
  // Early renders are allowed. A try forgets them, then waits 200 ms, twice the delay of the label
  // timer; a render in that time fails it and `waitFor` tries again until its own limit.
  await vi.waitFor(async () => {
    onRender.mockClear();
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    expect(onRender).not.toHaveBeenCalled();
  });
});
