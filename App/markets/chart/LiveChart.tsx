/*
 * Measures its own room and then draws a chart of candles or a line that can be dragged, zoomed
 * and pointed at. The view hook turns gestures and the newest entry into shared values, and the
 * cross, the marker's place and the entries read these in worklets, so that movement needs no
 * render. React state holds only what the marker says, set through the callback that the view gets
 * for its marks. Places are counted in the entries' own x until xOf and yOf turn them into points
 * on the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedProps, useAnimatedStyle } from 'react-native-reanimated';
import { Svg } from 'react-native-svg';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';
import { LiveAxes } from './LiveAxes.tsx';
import { LiveEntries, MovingPath } from './LiveEntries.tsx';
import type { LiveSeries, NewestEntry } from './liveSeries.ts';
import { type LiveGesture, type LivePlot, type LiveView, useLiveView, xOf, yOf } from './useLiveView.ts';

interface Props {
  series: LiveSeries;
  /** Moved by every trade, without any drawing of components. */
  newest: SharedValue<NewestEntry>;
  /** Another number for another series; a longer one keeps its number. */
  revision: number;
  /** How many entries are seen at once, at most and at first. */
  most: number;
  /** Draws a line in place of candles. */
  lineColor?: string;
  showsVolume: boolean;
  /** What the chart shows, for screen readers. */
  'aria-label': string;
  /** Told beside the entry under the finger. */
  markerText: (time: number) => string;
  onTouch: () => void;
  onGestureEnd: (gesture: LiveGesture) => void;
  /** How many entries before the newest the finger points at; nothing when it is lifted. */
  onMark: (back: number | undefined) => void;
  /** Time to load older entries. */
  onNearStart: () => void;
}

/** Prices that are dragged and zoomed along their time, and that follow the live feed. */
export function LiveChart(props: Props) {
  const [layout, onLayout] = useLayout();
  const { width, height } = layout ?? { width: 0, height: 0 };
  // Nothing is drawn before both sides are known and above 0. The width is also the key: another
  // width mounts the chart anew, with a fresh view and no marker, while another height only
  // renders it again.
  return (
    <View onLayout={onLayout} style={styles.fill}>
      {width > 0 && height > 0 && <SizedChart {...props} key={width} width={width} height={height} />}
    </View>
  );
}

interface Marked {
  x: number;
  text: string;
}

function SizedChart({ width, height, ...props }: Props & { width: number; height: number }) {
  const { series, newest, most, revision, lineColor, showsVolume, markerText, onMark } = props;
  const colors = useThemeColors();
  const [marked, setMarked] = useState<Marked>();
  // In points from the top: with a height of 300 the plot goes from 16 to 280.
  const plot: LivePlot = { width, top: 16, bottom: height - 20 };
  const mark = (x: number | undefined) => {
    // The x is an entry's, not the screen's. If the series starts at -299, an x of -10 is index
    // 289.
    const time = x === undefined ? undefined : series.times[x - series.start];
    setMarked(x === undefined || time === undefined ? undefined : { x, text: markerText(time) });
    // With the newest at 0, an x of -10 gives 10. The newest itself gives 0, so callers must tell
    // 0 from undefined.
    onMark(x === undefined ? undefined : newest.get().x - x);
  };
  const { onTouch, onGestureEnd, onNearStart } = props;
  const view = useLiveView({ series, newest, plot, most, onTouch, onGestureEnd, onNearStart, onMark: mark });
  const { marked: place, markedPrice, seen } = view;
  const cross = useAnimatedProps(() => {
    const x = place.get();
    // NaN means that nothing is marked. A path with a lone move has nothing to stroke, so the
    // cross disappears without being unmounted.
    if (Number.isNaN(x)) return { d: 'M0 0' };
    const now = seen.get();
    // Reading the view here as well keeps the cross on its entry and price while the chart moves
    // beneath it.
    return { d: `M${xOf(x, now)} ${plot.top}V${plot.bottom}M0 ${yOf(markedPrice.get(), now, plot)}H${width}` };
  });
  return (
    <GestureDetector gesture={view.gesture}>
      <View style={styles.fill}>
        <View role="img" aria-label={props['aria-label']}>
          <Svg width={width} height={height}>
            <LiveAxes view={view} plot={plot} series={series} colors={colors}>
              <LiveEntries {...{ view, series, newest, revision, colors, lineColor, showsVolume }} />
            </LiveAxes>
            <MovingPath animatedProps={cross} stroke={colors.foreground} strokeDasharray="4 4" fill="none" />
          </Svg>
        </View>
        {marked && <Marker view={view} plot={plot} text={marked.text} />}
      </View>
    </GestureDetector>
  );
}

function Marker({ view, plot, text }: { view: LiveView; plot: LivePlot; text: string }) {
  const { background, foreground } = useThemeColors();
  const [layout, onLayout] = useLayout();
  const own = layout ?? { width: 0, height: 0 };
  const { marked, markedPrice, seen } = view;
  const place = useAnimatedStyle(() => {
    const now = seen.get();
    // Centred on the entry but kept 4 points inside: 80 wide at x 350 of 360, it would begin at
    // 310 and is put at 276. The outer limit wins when the text is wider than the plot.
    const left = Math.max(4, Math.min(plot.width - own.width - 4, xOf(marked.get(), now) - own.width / 2));
    const top = Math.max(0, yOf(markedPrice.get(), now, plot) - own.height - 12);
    // Hidden until its size is known, as it could not be centred before. The fallback to 0 catches
    // the NaN of a lifted finger.
    return { opacity: own.width ? 1 : 0, transform: [{ translateX: left || 0 }, { translateY: top || 0 }] };
  });
  return (
    <Animated.View
      pointerEvents="none"
      onLayout={onLayout}
      style={[styles.marker, { backgroundColor: foreground }, place]}
    >
      <VLText textStyle="xs" color={background} textAlign="center" numberOfLines={1} style={styles.text}>
        {text}
      </VLText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  marker: { position: 'absolute', top: 0, left: 0, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4 },
  text: { fontSize: 10, lineHeight: 13 },
});
