/** Where a lifted row lands: the place whose middle it covers. */
export function landingIndex(top: number, pitch: number, count: number) {
  'worklet';
  return Math.max(0, Math.min(count - 1, Math.round(top / pitch)));
}

/** How far the row at `index` makes room while the row `from` hovers over the place `to`. */
export function shiftFor(index: number, from: number, to: number, pitch: number) {
  'worklet';
  if (from < 0 || index === from) return 0;
  if (from < index && index <= to) return -pitch;
  if (to <= index && index < from) return pitch;
  return 0;
}
