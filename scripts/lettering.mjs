// Turns the words and figures of pictures into outlines: `node scripts/lettering.mjs` after a change of the lists below.
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import opentype from 'opentype.js';
import { siVisa } from 'simple-icons';
import { SVGPathData } from 'svg-pathdata';

const root = fileURLToPath(new URL('..', import.meta.url));
const load = (face) => {
  const { buffer, byteOffset, length } = readFileSync(
    `${root}node_modules/@expo-google-fonts/manrope/${face}/Manrope_${face}.ttf`,
  );
  return opentype.parse(buffer.slice(byteOffset, byteOffset + length));
};
const heavy = load('800ExtraBold');
const medium = load('600SemiBold');

/** `y` is the line on which the letters stand; the ink begins at `left` or ends at `right`. */
const write = (text, size, y, { left, right, face = heavy }) => {
  const { x1, x2 } = face.getPath(text, 0, 0, size).getBoundingBox();
  return face.getPath(text, left === undefined ? right - x2 : left - x1, y, size).toPathData(4);
};
/**
 * One outline for all words of a colour, with as few signs as SVG allows. Many small words are written in whole numbers,
 * `scale` times as large, and drawn smaller.
 */
const join = (words, scale = 1) => {
  const path = new SVGPathData(words.join('')).scale(scale).toAbs();
  let bend;
  let [x, y] = [0, 0];
  for (const command of path.commands) {
    const { type, x1, y1 } = command;
    const isBend = type === SVGPathData.QUAD_TO;
    if (isBend && bend && Math.hypot(x1 - 2 * x + bend.x1, y1 - 2 * y + bend.y1) < 0.005 * scale)
      command.type = SVGPathData.SMOOTH_QUAD_TO;
    bend = isBend && { x1, y1 };
    x = command.x ?? x;
    y = command.y ?? y;
  }
  const precision = scale === 1 ? 100 : 1;
  return path
    .round(precision)
    .toRel()
    .round(precision)
    .encode()
    .replace(/l0 (-?[\d.]+)(?! ?[\d.-])/g, 'v$1')
    .replace(/l(-?[\d.]+) 0(?![\d.])/g, 'h$1')
    .replace(/ -/g, '-')
    .replace(/(?<!\d)0\./g, '.');
};

/** A coin as its card shows it: the largest card is drawn at `scale` 1. */
const holding = ({ name, quantity, ticker, value, gain }, scale, left, right, [upper, lower]) => {
  const { x2 } = medium.getPath(quantity, 0, 0, 9.5 * scale).getBoundingBox();
  return {
    primary: [write(name, 11.5 * scale, upper, { left }), write(value, 11.5 * scale, upper, { right })],
    secondary: [
      write(quantity, 9.5 * scale, lower, { left, face: medium }),
      write(ticker, 9.5 * scale, lower, { left: left + x2 + 3 * scale, face: medium }),
    ],
    gains: [write(gain, 9.5 * scale, lower, { right })],
  };
};
// The amounts add up to the balance, and the gains to its gain.
const bitcoin = { name: 'Bitcoin', quantity: '1.39752075', ticker: 'BTC', value: '$94,210.20', gain: '+$1,204.10' };
const ethereum = { name: 'Ethereum', quantity: '2.25', ticker: 'ETH', value: '$7,820.35', gain: '+$312.40' };
const solana = { name: 'Solana', quantity: '0.039', ticker: 'SOL', value: '$5.90', gain: '+$0.28' };
const holdings = [
  holding(bitcoin, 1, 66, 292.5, [127.6, 143]),
  holding(ethereum, 0.85, 139.5, 336, [192.9, 206]),
  holding(solana, 0.65, 120, 268, [247.6, 257.6]),
];

const files = {
  'brand/lettering.ts': {
    vellarin: join([write('Vellarin', 18.4, 17, { left: 26.6 })]),
    tovra: join([write('Tovra', 15, 14.9, { left: 21.6 })]),
    tovraUS: join([write('Tovra US', 15, 14.9, { left: 21.6 })]),
    tovraOnCard: join([write('Tovra', 19, 19.8, { left: 31 })]),
    visa: siVisa.path,
  },
  'illustrations/splashLettering.ts': {
    primary: join([write('$102,036.45', 15, 14, { left: 41 }), ...holdings.flatMap((each) => each.primary)], 25),
    secondary: join(
      [write('24 HR', 7, 35, { left: 85, face: medium }), ...holdings.flatMap((each) => each.secondary)],
      25,
    ),
    gains: join([write('+$1,516.78', 8.2, 35, { left: 41 }), ...holdings.flatMap((each) => each.gains)], 25),
  },
};

for (const [file, outlines] of Object.entries(files)) {
  const lines = Object.entries(outlines).map(([name, outline]) => `export const ${name} =\n  '${outline}';\n`);
  writeFileSync(`${root}App/images/${file}`, `// Written by scripts/lettering.mjs.\n${lines.join('')}`);
}
