/**
 * Thai has no blanks: phones and browsers end a line where their dictionary ends a word. These words it lacks, and tears
 * them anywhere. A dot stands where it would.
 */
const unknownWords = [
  'ค·ริ·ป·โต',
  'โท·เคน',
  'โปร·เจ·กต์',
  'ลิ·สต์',
  'ลิ·มิต',
  'ส·เตก',
  'เซล·ฟี',
  'คอล·เลก·ชัน',
  'แกล·เลอ·รี',
  'บิ·ลด์',
  'โซ·เชีย·ล',
];

const wordJoiner = '\u2060';
const held = new Map(unknownWords.map((word) => [word.replaceAll('·', ''), word.replaceAll('·', wordJoiner)]));
const unknown = new RegExp([...held.keys()].join('|'), 'g');

export const holdThaiWords = (text: string) => text.replace(unknown, (word) => held.get(word) ?? word);
