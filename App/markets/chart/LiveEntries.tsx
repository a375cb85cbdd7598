import { memo } from 'react';
import { Platform } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps, useDerivedValue } from 'react-native-reanimated';
import { G, Path } from 'react-native-svg';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { drawEntry, drawRange, emptyDrawing, type LiveSeries, type NewestEntry, newestX } from './liveSeries.ts';
import type { LiveView } from './useLiveView.ts';

export const MovingGroup = Animated.createAnimatedComponent(G);
export const MovingPath = Animated.createAnimatedComponent(Path);

const isWeb = Platform.OS === 'web';
/** A browser takes the attribute, a phone the matrix itself. */
export const matrixProps = (matrix: number[]) => {
  'worklet';
  return (isWeb ? { transform: `matrix(${matrix.join(' ')})` } : { matrix }) as object;
};

/** So many entries share a path: an older page or a new candle writes only the ones at the end anew. */
const CHUNK = 250;
const crisp = { strokeWidth: 1, vectorEffect: 'non-scaling-stroke' } as const;
const thick = { ...crisp, strokeWidth: 2, fill: 'none', strokeLinejoin: 'round' } as const;

interface PieceProps {
  series: LiveSeries;
  from: number;
  to: number;
  /** Another series altogether, whose entries have the same places. */
  revision: number;
  colors: ThemeColors;
  /** Of the line; candles have none. */
  lineColor?: string;
}

function PricePiece({ series, from, to, colors, lineColor }: PieceProps) {
  const { rising, falling, still, line } = drawRange(series, from, to, lineColor !== undefined);
  if (lineColor) return <Path d={line} stroke={lineColor} {...thick} />;
  return (
    <>
      <Path d={rising} stroke={colors.up} fill="none" {...crisp} />
      <Path d={falling} stroke={colors.down} fill={colors.down} {...crisp} />
      <Path d={still} stroke={colors.ui1} fill="none" {...crisp} />
    </>
  );
}

function VolumePiece({ series, from, to, colors, lineColor }: PieceProps) {
  return <Path d={drawRange(series, from, to, lineColor !== undefined).bars} fill={colors.ui1} />;
}

// A closed entry never changes, so a longer series is no reason to draw it again.
const isSame = (last: PieceProps, next: PieceProps) =>
  last.from === next.from &&
  last.to === next.to &&
  last.revision === next.revision &&
  last.colors === next.colors &&
  last.lineColor === next.lineColor;
const Prices = memo(PricePiece, isSame);
const Volumes = memo(VolumePiece, isSame);

interface Props {
  view: LiveView;
  series: LiveSeries;
  newest: SharedValue<NewestEntry>;
  revision: number;
  colors: ThemeColors;
  lineColor?: string;
  showsVolume: boolean;
}

/** The entries themselves. The newest has paths of its own: a trade redraws nothing else. */
export function LiveEntries({ view, series, newest, revision, colors, lineColor, showsVolume }: Props) {
  const isLine = lineColor !== undefined;
  const end = newestX(series);
  const pieces: Omit<PieceProps, 'series'>[] = [];
  for (let at = Math.floor(series.start / CHUNK) * CHUNK; at < end; at += CHUNK)
    pieces.push({ from: Math.max(at, series.start), to: Math.min(at + CHUNK, end), revision, colors, lineColor });
  const keyOf = ({ from }: { from: number }) => Math.floor(from / CHUNK);

  // One by one: a worklet takes along all of the object that it reads from.
  const { priceMatrix, volumeMatrix } = view;
  const { priceUnit, volumeUnit } = series;
  const drawing = useDerivedValue(() => {
    const own = emptyDrawing();
    drawEntry(own, newest.get(), { priceUnit, volumeUnit }, isLine);
    return own;
  });
  const volumeMoves = useAnimatedProps(() => matrixProps(volumeMatrix.get()));
  const priceMoves = useAnimatedProps(() => matrixProps(priceMatrix.get()));
  const bars = useAnimatedProps(() => ({ d: drawing.get().bars }));
  const rising = useAnimatedProps(() => ({ d: drawing.get().rising }));
  const falling = useAnimatedProps(() => ({ d: drawing.get().falling }));
  const still = useAnimatedProps(() => ({ d: drawing.get().still }));
  const line = useAnimatedProps(() => ({ d: drawing.get().line }));
  return (
    <>
      {showsVolume && (
        <MovingGroup animatedProps={volumeMoves}>
          {pieces.map((piece) => (
            <Volumes key={keyOf(piece)} series={series} {...piece} />
          ))}
          <MovingPath animatedProps={bars} fill={colors.ui1} />
        </MovingGroup>
      )}
      <MovingGroup animatedProps={priceMoves}>
        {pieces.map((piece) => (
          <Prices key={keyOf(piece)} series={series} {...piece} />
        ))}
        {isLine ? (
          <MovingPath animatedProps={line} stroke={lineColor} {...thick} />
        ) : (
          <>
            <MovingPath animatedProps={rising} stroke={colors.up} fill="none" {...crisp} />
            <MovingPath animatedProps={falling} stroke={colors.down} fill={colors.down} {...crisp} />
            <MovingPath animatedProps={still} stroke={colors.ui1} fill="none" {...crisp} />
          </>
        )}
      </MovingGroup>
    </>
  );
}
