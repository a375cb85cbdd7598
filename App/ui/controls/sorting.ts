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

export interface Move {
  fromIndex: number;
  toIndex: number;
}

/** The same move in a list that has changed since the row was lifted. None when one of the two rows is gone. */
export function placeMove<Item>(
  { fromIndex, toIndex }: Move,
  before: readonly Item[],
  now: readonly Item[],
  keyOf: (item: Item, index: number) => string,
): Move | undefined {
  const keys = now.map(keyOf);
  const [from, to] = [fromIndex, toIndex].map((index) => keys.indexOf(keyOf(before[index] as Item, index))) as [
    number,
    number,
  ];
  return from < 0 || to < 0 || from === to ? undefined : { fromIndex: from, toIndex: to };
}
