import { ClipPath, Defs, G, Path, Rect, Svg } from 'react-native-svg';
import { useGradientId } from './useGradientId.ts';

/** Lies behind a shared trade. Outside of the fitted picture nothing shows, or the pattern would end in rags. */
export function TradeBackground({ outline }: { outline: string }) {
  const id = useGradientId();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 375 812" fill="none">
      <Defs>
        <ClipPath id={id}>
          <Rect width={375} height={812} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>
        <Path d={outline} stroke="#444054" strokeLinecap="round" strokeLinejoin="round" />
      </G>
    </Svg>
  );
}

/** The same motif again and again, in rows of which every second one is shifted by half a step. */
export function repeat(motif: string, { left, top, column, row }: Record<'left' | 'top' | 'column' | 'row', number>) {
  let outline = '';
  for (let y = top, isShifted = false; y < 812; y += row, isShifted = !isShifted)
    for (let x = isShifted ? left + column / 2 : left; x < 400; x += column) outline += `M${x} ${y}${motif}`;
  return outline;
}
