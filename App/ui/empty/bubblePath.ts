interface Bubble {
  width: number;
  /** Without the arrow. */
  height: number;
  offset: number;
  radius: number;
  /** Where the arrow's tip stands, from the left. */
  arrow: number;
  isDown: boolean;
}

/** One closed line around a bubble with its arrow below or above. */
export function bubblePath({ width: w, height: h, offset: o, radius: r, arrow: x, isDown }: Bubble) {
  const top = isDown ? 0 : o;
  const end = top + h;
  const right = `Q${w},${end} ${w},${end - r} L${w},${top + r} Q${w},${top} ${w - r},${top}`;
  const left = `Q0,${top} 0,${top + r} L0,${end - r} Q0,${end} ${r},${end}`;
  return isDown
    ? `M${x},${h + o} L${x + o},${h} L${w - r},${end} ${right} L${r},${top} ${left} L${x - o},${h} Z`
    : `M${x},0 L${x - o},${o} L${r},${top} ${left} L${w - r},${end} ${right} L${x + o},${o} Z`;
}
