/** A number from 0 up to 1 that depends on the given integers alone. */
export function hash(a: number, b = 0, c = 0): number {
  let h =
    Math.imul(a ^ 0x9e3779b9, 0x85ebca6b) ^
    Math.imul(b + 0x7f4a7c15, 0xc2b2ae35) ^
    Math.imul(c + 0x165667b1, 0x27d4eb2f);
  h = Math.imul(h ^ (h >>> 15), 0x2c1b3c6d);
  h = Math.imul(h ^ (h >>> 12), 0x297a2d39);
  return ((h ^ (h >>> 15)) >>> 0) / 2 ** 32;
}

export const textSeed = (text: string) =>
  [...text].reduce((sum, letter) => Math.imul(sum, 31) + letter.charCodeAt(0), 7);

const shortest = 15_000;
const octaves = 23;

/** A path that looks like a price: about as rough over minutes as over years. A typical move over one day is 1. */
export function wander(seed: number, time: number): number {
  let sum = 0;
  for (let k = 0, period = shortest; k < octaves; k++, period *= 2) {
    const at = time / period + hash(seed, k, 1);
    const i = Math.floor(at);
    const f = at - i;
    const from = hash(seed, k, i);
    sum += (from + (hash(seed, k, i + 1) - from) * f * f * (3 - 2 * f) - 0.5) * 1.7 * Math.sqrt(period / 86_400_000);
  }
  return sum;
}
