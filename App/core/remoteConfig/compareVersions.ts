/**
 * 1, -1 or 0: is the first version above or below the second? Only as many parts as the first one has are compared, and
 * one that the second lacks decides nothing, so "4.10.3" equals "4.10".
 */
export function compareVersions(first: string, second: string): 1 | -1 | 0 {
  const others = second.split('.');
  for (const [index, part] of first.split('.').entries()) {
    const [one, other] = [Number.parseInt(part, 10), Number.parseInt(others[index] ?? '', 10)];
    if (one > other) return 1;
    if (one < other) return -1;
  }
  return 0;
}
