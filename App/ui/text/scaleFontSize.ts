/** The font size at which a text about fills a box; the largest one for an empty text. */
export function scaleFontSize(width = 0, height = 0, text = '', minimum = 8, maximum = 20): number {
  const size = Math.sqrt((width * height) / text.length);
  return Math.min(Math.max(size || maximum, minimum), maximum);
}
