/**
 * Our own plain drawings of the largest coins' marks, white on a badge of 64 by 64, so that lists can be read as with a
 * real server. All other coins get letters.
 */
const around = (count: number, draw: (angle: number) => string) =>
  Array.from({ length: count }, (_, index) => draw((index * 360) / count)).join('');
/**
 * Strokes a path without filling it; without fill="none" SVG would paint the inside black. The
 * round caps reach half the width beyond each end, so a line of width 6 needs 3 units of room
 * around its points.
 */
const line = (width: number, path: string) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * Fills a path in white. An opacity below 1 lets the badge colour through, which is how the facets
 * of `eth` get their different shades.
 */
const shape = (path: string, opacity = 1) => `<path d="${path}" fill="#fff" opacity="${opacity}"/>`;

/**
 * Turns the whole letter around the badge's centre, 32 32. Positive angles turn clockwise, so 12
 * leans the letter to the right and -14 to the left. The body is drawn 5 wide, the four short
 * ticks above and below it 4 wide.
 */
const letterB = (angle: number) =>
  `<g transform="rotate(${angle} 32 32)">${line(5, 'M25 20H33.5a5.75 5.75 0 0 1 0 11.5H26M33.5 31.5H35.5a6.25 6.25 0 0 1 0 12.5H25M26 20V44')}${line(
    4,
    'M28.5 14V19M35 14V19M28.5 45V50M35 45V50',
  )}</g>`;
/**
 * Gives path data only, not an element, so two hexagons can be joined in one path as `matic` does.
 * Since y grows downwards, angle 0 is the lowest corner: for 32, 32, 16 the points begin with 32.0
 * 48.0 and 45.9 40.0. The space after each pair keeps it apart from the next, and pairs after the
 * "M" count as lines.
 */
const hexagon = (x: number, y: number, size: number) =>
  `M${around(6, (angle) => {
    const radians = (angle * Math.PI) / 180;
    return `${(x + size * Math.sin(radians)).toFixed(1)} ${(y + size * Math.cos(radians)).toFixed(1)} `;
  })}Z`;

/**
 * Keyed by coin id. A coin that is missing here yields undefined, despite the type, and the media
 * host then falls back to letters. Each value is a bare SVG fragment that is placed after the
 * badge's circle. Later elements cover earlier ones, so the coloured details of `shib` and `uni`
 * must follow their white shapes.
 */
export const marks: Readonly<Record<string, string>> = {
  btc: letterB(12),
  bch: letterB(-14),
  eth:
    shape('M32 9L18 33L32 41Z', 0.75) +
    shape('M32 9L46 33L32 41Z', 0.95) +
    shape('M32 27L18 33L32 41Z', 0.3) +
    shape('M18 37L32 45V55Z', 0.75) +
    shape('M46 37L32 45V55Z', 0.95),
  usdt: `${shape('M18 16H46V23H36V50H28V23H18Z')}<ellipse cx="32" cy="31" rx="18" ry="4.5" fill="none" stroke="#fff" stroke-width="2.5"/>`,
  bnb:
    shape('M32 26L38 32L32 38L26 32Z') +
    around(
      4,
      (angle) => `<path transform="rotate(${angle} 32 32)" d="M32 12L41 21L37 25L32 20L27 25L23 21Z" fill="#fff"/>`,
    ),
  sol: shape('M22 18H50L44 25H16Z') + shape('M16 28.5H44L50 35.5H22Z') + shape('M22 39H50L44 46H16Z'),
  usdc:
    line(4, 'M24 13.5A20 20 0 0 0 24 50.5M40 13.5A20 20 0 0 1 40 50.5') +
    line(4, 'M38.5 26C38 22 26 21.5 26 27C26 33 38.5 30.5 38.5 37C38.5 42.5 26 42.5 25.5 38M32 18V22M32 42V46'),
  xrp: line(5, 'M17 17L26.5 26Q32 31 37.5 26L47 17M17 47L26.5 38Q32 33 37.5 38L47 47'),
  doge: line(6, 'M26 18H32C50 18 50 46 32 46H26ZM20 32H34'),
  ton: line(4.5, 'M18 19H46Q49 20 47.5 23.5L32 48L16.5 23.5Q15 20 18 19M32 19V47'),
  ada:
    around(6, (angle) => `<circle transform="rotate(${angle} 32 32)" cx="32" cy="23" r="3.6" fill="#fff"/>`) +
    around(6, (angle) => `<circle transform="rotate(${angle + 30} 32 32)" cx="32" cy="15.5" r="2.6" fill="#fff"/>`) +
    around(6, (angle) => `<circle transform="rotate(${angle} 32 32)" cx="32" cy="11" r="1.5" fill="#fff"/>`),
  trx: line(3.5, 'M15 16L42 21L49 28L29 51ZM15 16L32 31L49 28M32 31L29 51M32 31L42 21'),
  avax: shape('M32 13L39 25L26 47H13.5Z') + shape('M43.5 32.5L51.5 47H35.5Z'),
  shib:
    shape('M14 13L25 20H39L50 13L51 32Q49 50 32 52Q15 50 13 32Z') +
    '<path d="M22 30L28 33L23 35ZM42 30L36 33L41 35ZM28 41H36L32 46Z" fill="#ffa409"/>',
  dot: around(6, (angle) => `<ellipse transform="rotate(${angle} 32 32)" cx="32" cy="16" rx="7" ry="4" fill="#fff"/>`),
  link: `<path d="${hexagon(32, 32, 16)}" fill="none" stroke="#fff" stroke-width="7"/>`,
  near: line(5.5, 'M20 46V19L44 45V18'),
  uni:
    shape('M46 9L36 22Q46 26 47 38L42 43L34 37Q36 46 40 52H18Q15 32 28 20Z') +
    '<circle cx="36" cy="30" r="2" fill="#ff007a"/>',
  ltc: line(6, 'M31 16L24 46H44M19 36L39 29'),
  matic: `<path d="${hexagon(23, 37, 10)}${hexagon(41, 27, 10)}" fill="none" stroke="#fff" stroke-width="5"/>`,
  dai: line(4.5, 'M23 18H31C50 18 50 46 31 46H23ZM16 28.5H48M16 35.5H48'),
};
