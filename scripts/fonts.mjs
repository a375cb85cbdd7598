// Makes the app's copies of Manrope: `node scripts/fonts.mjs` after a change of its package. The original draws the
// blank close to some letters ("SOLprice"), and small capitals ("TOTAL VALUE") need a wider one than small letters.
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import opentype from 'opentype.js';

const root = fileURLToPath(new URL('..', import.meta.url));
const faces = { '500Medium': 'Medium', '600SemiBold': 'SemiBold', '800ExtraBold': 'ExtraBold' };
/** What a capital or a digit adds to the blank behind it, in thousandths of the type size. */
const WIDENING = 70;

const words = (...values) => {
  const bytes = Buffer.alloc(values.length * 2);
  values.forEach((value, index) => {
    bytes.writeUInt16BE(value & 0xffff, index * 2);
  });
  return bytes;
};
const wordsAt = (bytes, offset, count) =>
  Array.from({ length: count }, (_, index) => bytes.readUInt16BE(offset + index * 2));

/**
 * Pairs of a capital or a digit and a blank ("1 BTC"), and of a blank and a "1", whose stem stands far left ("May 1"). The
 * first table that knows a pair decides, so this one goes before the others.
 */
function createPairs(font) {
  const glyphsOf = (signs) => {
    const glyphs = signs.map((sign) => font.charToGlyphIndex(sign)).filter(Boolean);
    return [...new Set(glyphs)].sort((a, b) => a - b);
  };
  const signs = Array.from({ length: 0x10000 }, (_, code) => String.fromCharCode(code));
  const blanks = glyphsOf([' ', '\u00a0']);
  const firsts = glyphsOf(signs.filter((sign) => /[\p{Lu}\p{Sc}\d \u00a0]/u.test(sign)));
  const widening = Math.round((font.unitsPerEm * WIDENING) / 1000);
  const listOf = (seconds) => [seconds.length, ...seconds.flatMap((second) => [second, widening])];
  const [beforeBlank, beforeOne] = [listOf(blanks), listOf(glyphsOf(['1']))];
  const start = 10 + firsts.length * 2;
  const middle = start + beforeBlank.length * 2;
  return words(
    ...[1, middle + beforeOne.length * 2, 4, 0, firsts.length],
    ...firsts.map((first) => (blanks.includes(first) ? middle : start)),
    ...[...beforeBlank, ...beforeOne],
    ...[1, firsts.length, ...firsts],
  );
}

function addPairs(table, pairs) {
  const lookups = table.readUInt16BE(8);
  const [count, offset] = wordsAt(table, lookups, 2);
  const lookup = lookups + offset;
  const [type, flags, tables] = wordsAt(table, lookup, 3);
  if (count !== 1 || type !== 2) throw new Error('The font kerns in another way: look whether this is still needed');
  const rest = table.subarray(lookup + 6 + tables * 2);
  const moved = wordsAt(table, lookup + 6, tables).map((place) => place + 2);
  const end = 6 + (tables + 1) * 2 + rest.length;
  return Buffer.concat([table.subarray(0, lookup), words(type, flags, tables + 1, end, ...moved), rest, pairs]);
}

const padded = (bytes) => Buffer.concat([bytes, Buffer.alloc(-bytes.length & 3)]);
function sum(bytes) {
  let total = 0;
  for (let offset = 0; offset < bytes.length; offset += 4) total = (total + bytes.readUInt32BE(offset)) >>> 0;
  return total;
}

function replaceTable(file, name, change) {
  const count = file.readUInt16BE(4);
  const head = Buffer.from(file.subarray(0, 12 + count * 16));
  const parts = [head];
  let end = head.length;
  let adjustment = 0;
  const records = Array.from({ length: count }, (_, index) => 12 + index * 16);
  for (const record of records.toSorted((a, b) => file.readUInt32BE(a + 8) - file.readUInt32BE(b + 8))) {
    const tag = file.toString('latin1', record, record + 4);
    const start = file.readUInt32BE(record + 8);
    const original = Buffer.from(file.subarray(start, start + file.readUInt32BE(record + 12)));
    if (tag === 'head') {
      original.writeUInt32BE(0, 8);
      adjustment = end + 8;
    }
    const table = tag === name ? change(original) : original;
    const part = padded(table);
    head.writeUInt32BE(sum(part), record + 4);
    head.writeUInt32BE(end, record + 8);
    head.writeUInt32BE(table.length, record + 12);
    parts.push(part);
    end += part.length;
  }
  const result = Buffer.concat(parts);
  result.writeUInt32BE((0xb1b0afba - sum(result)) >>> 0, adjustment);
  return result;
}

for (const [face, name] of Object.entries(faces)) {
  const file = readFileSync(`${root}node_modules/@expo-google-fonts/manrope/${face}/Manrope_${face}.ttf`);
  const font = opentype.parse(file.buffer.slice(file.byteOffset, file.byteOffset + file.length));
  const changed = replaceTable(file, 'GPOS', (table) => addPairs(table, createPairs(font)));
  writeFileSync(`${root}App/ui/text/Manrope-${name}.ttf`, changed);
}
