// Turns the words and figures of pictures into outlines: `node scripts/lettering.mjs` after a change of the lists below.
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import opentype from 'opentype.js';
import { SVGPathData } from 'svg-pathdata';

const root = fileURLToPath(new URL('..', import.meta.url));
const load = (face) => {
  const { buffer, byteOffset, length } = readFileSync(
    `${root}node_modules/@expo-google-fonts/manrope/${face}/Manrope_${face}.ttf`,
  );
  return opentype.parse(buffer.slice(byteOffset, byteOffset + length));
};
const heavy = load('800ExtraBold');

/** `x` is where the ink begins, `y` the line on which the letters stand. */
const write = (text, size, x, y, spacing = 0) => {
  const options = { letterSpacing: spacing };
  const { x1 } = heavy.getPath(text, 0, 0, size, options).getBoundingBox();
  const outline = heavy.getPath(text, x - x1, y, size, options);
  return new SVGPathData(outline.toPathData(4)).toRel().round(100).encode();
};

const files = {
  'brand/lettering.ts': {
    vellarin: write('Vellarin', 18.4, 26.6, 17),
    tovra: write('Tovra', 15, 21.6, 14.9),
    tovraUS: write('Tovra US', 15, 21.6, 14.9),
    tovraOnCard: write('Tovra', 19, 31, 19.8),
  },
};

for (const [file, outlines] of Object.entries(files)) {
  const lines = Object.entries(outlines).map(([name, outline]) => `export const ${name} =\n  '${outline}';\n`);
  writeFileSync(`${root}App/images/${file}`, `// Written by scripts/lettering.mjs.\n${lines.join('')}`);
}
