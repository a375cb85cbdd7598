/*
 * Turns a style name and a piece number into the text of an SVG picture. `drawNft` makes a seed
 * from both, and from it a hue, a ground and a `random` that looks a number up by its slot instead
 * of drawing the next one. The style's function gets `random` and the hue, and returns bare shapes
 * to lay over the ground. As a slot stands for one value, a style reads the same slot again where
 * two shapes must match, and other slots where they should differ.
 */
import { hash } from '../market/noise.ts';

/** How each collection is drawn: shapes in a square of 400, on a ground of their own. */
type Draw = (random: (n: number) => number, hue: number) => string;

/**
 * The shape is drawn once above the centre and repeated by turning it about 200,200: a count of 6
 * gives steps of 60 degrees.
 */
const turned = (count: number, draw: (n: number) => string) =>
  Array.from({ length: count }, (_, n) => `<g transform="rotate(${(360 / count) * n} 200 200)">${draw(n)}</g>`).join(
    '',
  );
const rows = (count: number, draw: (n: number) => string) => Array.from({ length: count }, (_, n) => draw(n)).join('');

const styles: Record<string, Draw> = {
  bloom: (random, hue) => {
    const petals = 6 + Math.floor(random(1) * 6);
    // The lower tip of a petal stays at y 186 whatever its length: with 120, the middle is at 126
    // and half the height is 60. The circle of radius 30 comes last and hides the tips.
    const long = 110 + random(2) * 40;
    return `${turned(petals, () => `<ellipse cx="200" cy="${200 - long / 2 - 14}" rx="${30 + random(3) * 14}" ry="${long / 2}" fill="hsl(${hue} 80% 68%)" opacity=".86"/>`)}
${turned(petals, () => `<ellipse cx="200" cy="${200 - long / 4 - 14}" rx="12" ry="${long / 4}" fill="hsl(${hue + 30} 90% 80%)"/>`)}
<circle cx="200" cy="200" r="30" fill="hsl(${hue + 60} 90% 60%)"/>`;
  },
  fox: (random, hue) => {
    const fur = `hsl(${10 + random(1) * 30} ${60 + random(2) * 30}% ${46 + random(3) * 18}%)`;
    const look = 6 + random(4) * 8;
    return `<path d="M96 92l66 54h76l66-54 10 118-114 130L86 210z" fill="${fur}"/><path d="M200 340l-58-96 58 20 58-20z" fill="#fff8ef"/>
<path d="M108 116l42 40-38 26zM292 116l-42 40 38 26z" fill="hsl(${hue} 40% 20%)"/>
<circle cx="158" cy="212" r="${look}" fill="#171420"/><circle cx="242" cy="212" r="${look}" fill="#171420"/><circle cx="200" cy="322" r="13" fill="#171420"/>`;
  },
  lights: (random, hue) =>
    rows(9, (n) => {
      // Slots n, n + 20 and n + 9 don't meet while there are nine bars, so height, colour and
      // brightness vary on their own. A tenth bar would take its height from slot 9, which already
      // sets the first lamp's brightness.
      const high = 40 + random(n) * 150;
      const lamp = `hsl(${hue + random(n + 20) * 80} 90% ${60 + random(n + 9) * 20}%)`;
      return `<rect x="${30 + n * 39}" y="${230 - high}" width="26" height="${high}" rx="3" fill="#fff" opacity=".16"/>
<circle cx="${43 + n * 39}" cy="${230 - high}" r="7" fill="${lamp}"/><rect x="${40 + n * 39}" y="244" width="6" height="${high * 0.8}" rx="3" fill="${lamp}" opacity=".5"/>`;
    }),
  day: (random, hue) => {
    const high = 120 + random(1) * 60;
    return `<circle cx="200" cy="${high}" r="72" fill="hsl(${45 + random(2) * 15} 95% 66%)"/><path d="M0 230q100-${40 + random(3) * 60} 200 0t200 0v170H0z" fill="hsl(${hue} 45% 30%)"/>
<path d="M0 290q100-${30 + random(4) * 60} 200 0t200 0v110H0z" fill="hsl(${hue} 50% 18%)"/>`;
  },
  beetle: (random, hue) =>
    `${rows(3, (n) => `<path d="M200 ${170 + n * 50}L${64 - random(n) * 14} ${140 + n * 68}M200 ${170 + n * 50}L${336 + random(n) * 14} ${140 + n * 68}" stroke="#171420" stroke-width="10" stroke-linecap="round"/>`)}
<circle cx="200" cy="122" r="42" fill="#171420"/><ellipse cx="200" cy="224" rx="86" ry="108" fill="hsl(${hue} 78% 52%)"/><path d="M200 118v214" stroke="#171420" stroke-width="6"/>
${rows(3, (n) => `<circle cx="${154 - random(n + 5) * 10}" cy="${176 + n * 46}" r="${8 + random(n + 8) * 10}" fill="#fff" opacity=".55"/><circle cx="${246 + random(n + 5) * 10}" cy="${176 + n * 46}" r="${8 + random(n + 8) * 10}" fill="#fff" opacity=".55"/>`)}`,
  robot: (random, hue) => {
    const eye = `hsl(${hue + 180} 90% 66%)`;
    const size = 16 + random(1) * 12;
    // Slot 2 is read twice so that the ball sits on the end of the antenna.
    return `<path d="M200 ${52 + random(2) * 20}V110" stroke="#dfe6ee" stroke-width="8"/><circle cx="200" cy="${52 + random(2) * 20}" r="13" fill="${eye}"/>
<rect x="90" y="106" width="220" height="190" rx="${16 + random(3) * 40}" fill="#c9d3df"/><rect x="116" y="142" width="168" height="74" rx="20" fill="#232838"/>
<circle cx="160" cy="179" r="${size}" fill="${eye}"/><circle cx="240" cy="179" r="${size}" fill="${eye}"/>${rows(5, (n) => `<rect x="${140 + n * 26}" y="240" width="14" height="${12 + random(n + 5) * 24}" fill="#232838"/>`)}`;
  },
  clouds: (random, hue) =>
    rows(5, (n) => {
      const [x, y, size] = [50 + random(n) * 300, 70 + n * 62, 32 + random(n + 7) * 22];
      return `<g fill="hsl(${hue + n * 9} 70% 92%)" opacity="${0.5 + n * 0.1}"><circle cx="${x}" cy="${y}" r="${size}"/><circle cx="${x + size}" cy="${y + 9}" r="${size * 0.8}"/><circle cx="${x - size}" cy="${y + 11}" r="${size * 0.7}"/></g>`;
    }),
  tides: (random, hue) =>
    rows(11, (n) => {
      // These slots don't depend on n, so the eleven rings share one centre and grow around it.
      const [x, y] = [180 + random(1) * 60, 170 + random(2) * 60];
      return `<ellipse cx="${x}" cy="${y}" rx="${20 + n * 23}" ry="${14 + n * (15 + random(3) * 6)}" transform="rotate(${random(4) * 180 + n * 4} ${x} ${y})" fill="none" stroke="hsl(${hue + n * 7} 75% ${80 - n * 3}%)" stroke-width="${5 - n * 0.25}"/>`;
    }),
};

/** Draws the piece of that number in the collection's way; it may be higher or wider than a square. */
export function drawNft(style: string, number: number, ratio = 1) {
  const seed = number * 31 + style.length * 7 + style.charCodeAt(0);
  const random = (n: number) => hash(seed, n);
  const hue = Math.floor(random(99) * 360);
  // The shorter side stays 400, and the viewBox is shifted to keep the square in the middle: ratio
  // 2 gives 800 by 400 starting at x -200, ratio 0.5 gives 400 by 800 starting at y -200.
  const [width, height] = ratio > 1 ? [400 * ratio, 400] : [400, 400 / ratio];
  // The sum may pass 360; hsl takes a hue as an angle, so it wraps round.
  const ground = `hsl(${hue + 200} ${34 + random(98) * 20}% 34%)`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${(400 - width) / 2} ${(400 - height) / 2} ${width} ${height}">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${ground}"/><stop offset="1" stop-color="hsl(${hue + 240} 46% 20%)"/></linearGradient></defs>
<rect x="${(400 - width) / 2}" y="${(400 - height) / 2}" width="${width}" height="${height}" fill="url(#g)"/>${styles[style]?.(random, hue) ?? ''}</svg>`;
}
