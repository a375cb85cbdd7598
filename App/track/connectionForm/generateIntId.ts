/** A random whole number below 2^bits that is not in use, as a text. */
export function generateIntId(bits: number, usedIds: number[]): string {
  const used = new Set(usedIds);
  for (;;) {
    const id = Math.floor(Math.random() * 2 ** bits);
    if (!used.has(id)) return String(id);
  }
}
