// Draws the packaged pictures and the app's icons: `node scripts/pictures.mjs` after a change of the drawings below.
// Every picture has three pixels a point, so that it is sharp on any phone.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { crc32, deflateSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { findChromium } from '../chromium.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const read = (path, encoding) => readFileSync(`${root}node_modules/${path}`, encoding);

const palette = {
  light: { ground: '#EFEFF0', strong: '#D7D6DC', ink: '#444054', quiet: '#615F6D' },
  night: { ground: '#262334', strong: '#444054', ink: '#FFFFFF', quiet: '#A8A7AF' },
};

const svg = (width, height, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 3}" height="${height * 3}" viewBox="0 0 ${width} ${height}" fill="none">${content}</svg>`;

/** A drawing of Phosphor's, `size` wide, with its top left corner at `x` and `y`. */
const glyph = (name, size, x, y, color, weight = 'fill') => {
  const file = weight === 'regular' ? name : `${name}-${weight}`;
  const content = read(`@phosphor-icons/core/assets/${weight}/${file}.svg`, 'utf8').match(/<svg[^>]*>(.*)<\/svg>/s)[1];
  return `<g transform="translate(${x} ${y}) scale(${size / 256})" fill="${color}">${content}</g>`;
};
const button = (name, ground, ink, weight) =>
  svg(34, 34, `<circle cx="17" cy="17" r="17" fill="${ground}"/>${glyph(name, 20, 7, 7, ink, weight)}`);

/** The name is drawn later, where text can be measured. */
const letter = (text, ground, ink, corner) => ({ letter: text, ground, ink, corner, size: 40 });

const researchMark = (size) =>
  `<g transform="scale(${size / 20})"><rect width="20" height="20" rx="5" fill="#3C43EC"/><path d="M5 14V7l5 5 5-5v7" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/></g>`;

const pictures = {
  'Chart.png': svg(
    40,
    40,
    '<path d="M5 5v26a4 4 0 0 0 4 4h26" stroke="#A8A7AF" stroke-width="3" stroke-linecap="round"/><path d="m11 26 7-8 6 5 10-13" stroke="#339DFF" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
  'Facebook.png': button('facebook-logo', '#3C43EC', '#fff'),
  'Twitter.png': button('twitter-logo', '#339DFF', '#fff'),
  'MessariMark.png': svg(20, 20, researchMark(20)),
};
for (const [theme, { ground, strong, ink, quiet }] of Object.entries(palette)) {
  pictures[`${theme}/CopyLink.png`] = button('link', ground, ink, 'bold');
  pictures[`${theme}/OverflowCircle.png`] = button('dots-three', ground, ink, 'bold');
  pictures[`${theme}/telegram_logo.png`] = button('telegram-logo', theme === 'night' ? strong : '#339DFF', '#fff');
  pictures[`${theme}/MessariLogo.png`] = svg(
    100,
    24,
    `<g transform="translate(0 1)">${researchMark(22)}</g><text x="28" y="18" font-family="Letter" font-size="17.5" letter-spacing="-.3" fill="${ink}">Messari</text>`,
  );
  const wave = 'V144H0Z';
  pictures[`${theme}/PortfolioSummaryBackgroundImage.png`] = svg(
    343,
    144,
    `<rect width="343" height="144" fill="${ground}"/><path d="M0 104c40-4 52-40 92-38s46 36 84 30 50-62 92-58 46 12 75-14${wave}" fill="${strong}" fill-opacity=".55"/><path d="M0 124c48 2 64-28 104-26s60 26 100 14 60-48 139-38${wave}" fill="${strong}"/>`,
  );
  const [coin, exchange] = theme === 'night' ? ['White', 'darkgrey'] : ['Black', 'lightgrey'];
  for (const sign of '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ') {
    pictures[`PlaceholderCoinLogos/${sign}-${coin}.png`] = letter(sign, strong, ink, 20);
    pictures[`PlaceholderExchangeLogos/${sign}-${exchange}.png`] = letter(sign, ground, quiet, 10);
  }
}

// The mark stands in App/images/brand/LogoMark.tsx, too.
const mark = (left, right) =>
  `<path d="M1.3 21.5A5 5 0 0 1 5.9 14.5h15.6a7 7 0 0 1 6.5 4.4L44 59.5 37.2 75.5a1.8 1.8 0 0 1-3.3 0Z" fill="${left}"/><path d="M86.7 7A5 5 0 0 0 82.1 0H66.5a7 7 0 0 0-6.5 4.4L33 72.7A3 3 0 0 0 35.8 77h14.4a7 7 0 0 0 6.4-4.3Z" fill="${right}"/>`;
/** The mark in the middle of a square, `share` of it wide. */
const icon = (pixels, share, { ground, corner = 0, left = '#A49CF1', right = '#FFFFFF' }) => {
  const scale = share / 88;
  const place = `translate(${(1 - share) / 2} ${(1 - 77 * scale) / 2}) scale(${scale})`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${pixels}" height="${pixels}" viewBox="0 0 1 1">${
    ground ? `<rect width="1" height="1" rx="${corner}" fill="${ground}"/>` : ''
  }<g transform="${place}">${mark(left, right)}</g></svg>`;
};
Object.assign(pictures, {
  'brand/icon.png': icon(1024, 0.56, { ground: '#5217CF' }),
  // Android shows the inner two thirds of it, on the ground that app.json names.
  'brand/adaptive-icon.png': icon(1024, 0.4, {}),
  'brand/monochrome-icon.png': icon(1024, 0.4, { left: '#FFFFFF99' }),
  'brand/notification-icon.png': icon(96, 0.86, { left: '#FFFFFF99' }),
  'brand/favicon.png': icon(96, 0.62, { ground: '#5217CF', corner: 0.22 }),
  'brand/splash.png': icon(512, 1, { right: '#665AE2' }),
});

/** Runs in the browser: pixels of one picture, as Base64. */
async function draw(picture) {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (typeof picture === 'string') {
    const image = new Image();
    image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(picture)}`;
    await image.decode();
    [canvas.width, canvas.height] = [image.naturalWidth, image.naturalHeight];
    context.drawImage(image, 0, 0);
  } else {
    const { letter, ground, ink, corner, size } = picture;
    canvas.width = canvas.height = size * 3;
    context.scale(3, 3);
    context.fillStyle = ground;
    context.beginPath();
    context.roundRect(0, 0, size, size, corner);
    context.fill();
    context.font = `${size * 0.52}px Letter`;
    context.fillStyle = ink;
    const box = context.measureText(letter);
    const x = (size - box.actualBoundingBoxRight + box.actualBoundingBoxLeft) / 2;
    const y = (size + box.actualBoundingBoxAscent - box.actualBoundingBoxDescent) / 2;
    context.fillText(letter, x, y);
  }
  const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
  const bytes = await new Response(data).bytes();
  return { width, height, pixels: bytes.toBase64() };
}

const chunk = (type, data) => {
  const body = Buffer.concat([Buffer.from(type), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
};

/** A palette of 256 colours is enough for flat drawings, and a quarter of the size. */
function encode({ width, height, pixels }) {
  const data = Buffer.from(pixels, 'base64');
  for (let step = 1; ; step++) {
    const colors = new Map();
    const rows = Buffer.alloc((width + 1) * height);
    for (let i = 0; i < width * height && colors.size <= 256; i++) {
      const alpha = data[i * 4 + 3];
      const round = (value) => Math.min(255, Math.round(value / step) * step);
      const color = alpha === 0 ? [0, 0, 0, 0] : [...data.subarray(i * 4, i * 4 + 4)].map(round);
      const key = color.join();
      if (!colors.has(key)) colors.set(key, { index: colors.size, color });
      rows[i + Math.floor(i / width) + 1] = colors.get(key).index;
    }
    if (colors.size > 256) continue;
    const table = [...colors.values()].map(({ color }) => color);
    const header = Buffer.alloc(13);
    header.writeUInt32BE(width, 0);
    header.writeUInt32BE(height, 4);
    header.set([8, 3], 8);
    const isOpaque = table.every((color) => color[3] === 255);
    return Buffer.concat([
      Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
      chunk('IHDR', header),
      chunk('PLTE', Buffer.from(table.flatMap((color) => color.slice(0, 3)))),
      ...(isOpaque ? [] : [chunk('tRNS', Buffer.from(table.map((color) => color[3])))]),
      chunk('IDAT', deflateSync(rows, { level: 9 })),
      chunk('IEND', Buffer.alloc(0)),
    ]);
  }
}

const font = read('@expo-google-fonts/manrope/800ExtraBold/Manrope_800ExtraBold.ttf').toString('base64');
const face = `<style>@font-face{font-family:Letter;src:url(data:font/ttf;base64,${font})}</style>`;
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
await page.setContent(face);
await page.evaluate(() => document.fonts.load('20px Letter'));
let total = 0;
for (const [name, picture] of Object.entries(pictures)) {
  const content = typeof picture === 'string' && picture.includes('<text') ? picture.replace('>', `>${face}`) : picture;
  const file = `${root}App/images/${name}`;
  const bytes = encode(await page.evaluate(draw, content));
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, bytes);
  total += bytes.length;
}
await browser.close();
console.log(`${Object.keys(pictures).length} pictures, ${Math.round(total / 1024)} kB`);
