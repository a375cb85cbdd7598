// Builds the icon font from Phosphor's drawings: `node scripts/icons.mjs` after a change of the list below.
// Each glyph is drawn in three line weights, so that lines look equally strong at every size.
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { SVGPathData } from 'svg-pathdata';
import svg2ttf from 'svg2ttf';

const drawings = fileURLToPath(new URL('../node_modules/@phosphor-icons/core/assets/', import.meta.url));
const room = fileURLToPath(new URL('../App/ui/icons/', import.meta.url));

/** Name in the app: drawing, or a drawing with its `weight` (else all three), `scale` about the centre, and `shift`. */
const list = {
  AccSettings: 'gear',
  AddTicket: 'note-pencil',
  AddressBook: 'address-book',
  Alerts: 'bell',
  AllTickets: 'ticket',
  Arrow: 'arrow-left',
  Attach: 'paperclip',
  Authenticator: 'device-mobile',
  Bank: 'bank',
  BankAcc: 'vault',
  Camera: 'camera',
  Cancel: 'x',
  Card: 'credit-card',
  Card2: 'cardholder',
  CheckShield: 'shield-check',
  Checkmark: 'check',
  Checkmark1: 'check-circle',
  Close: 'x-circle',
  Coins: 'coins',
  Copy: 'copy',
  Currency: 'currency-circle-dollar',
  Deposit: 'download-simple',
  Discord: 'discord-logo',
  DriversLicense: 'identification-card',
  Email: 'envelope-simple',
  Error: 'x-circle',
  Etherscan: 'currency-eth',
  ExitFullScreen: 'corners-in',
  FA: 'key',
  Facebook: 'facebook-logo',
  Fiat_Wallet: 'money',
  FriendVerified: 'user-circle-check',
  // Its mark is 14 wide at size 33: the ring around it is drawn by the button.
  FullScreen: { drawing: 'corners-out', weight: 'bold', scale: 0.62 },
  Gift: 'gift',
  Gitlab: 'gitlab-logo-simple',
  Global: 'globe',
  GoogleTranslate: 'translate',
  Government: 'identification-badge',
  Help: 'question',
  Hide: 'eye-slash',
  Inheritance: 'handshake',
  Invest: 'trend-up',
  Investment: 'chart-line-up',
  Language: 'globe-simple',
  Learn: 'lightbulb',
  Lease: 'house-line',
  Limits: 'gauge',
  Locked: 'lock-simple',
  Markets: 'chart-bar',
  News: 'newspaper',
  NewsSettings: 'newspaper-clipping',
  Next: 'caret-right',
  Opensea: 'sailboat',
  Password: 'password',
  PayPal: 'paypal-logo',
  Phone: 'phone',
  PhotoLibrary: 'image',
  PinchZoom: 'arrows-out',
  Pricetag: 'tag',
  Profile: 'user',
  ReaderSettings: 'text-aa',
  Rewards: 'trophy',
  Riotim: 'chat-teardrop-dots',
  Ruler: 'ruler',
  Scroll: 'hand-swipe-left',
  Security: 'shield',
  Settings: 'gear-six',
  Show: 'eye',
  Slack: 'slack-logo',
  Solana: 'stack',
  Stopwatch: 'timer',
  Success: 'check-circle',
  Support: 'lifebuoy',
  TrackerSettings: 'chart-pie-slice',
  Trade: 'arrows-left-right',
  Unlocked: 'lock-simple-open',
  Utility: 'lightning',
  VerifiedCollection: 'seal-check',
  ViewOrders: 'list-checks',
  Wallet: 'wallet',
  Wire: 'paper-plane-tilt',
  android: 'android-logo',
  arrow_back: 'arrow-left',
  arrow_down: 'caret-down',
  arrow_right: 'arrow-right',
  arrow_up: 'caret-up',
  'arrowright--nopadding': { drawing: 'caret-right', scale: 1.3, shift: 256 },
  bell_active: { drawing: 'bell', weight: 'fill' },
  bell_unactive: 'bell',
  cancel: { drawing: 'x', scale: 0.82 },
  chat: 'chat-circle',
  check: 'check',
  checked: { drawing: 'check-circle', weight: 'fill' },
  duplicate: 'copy-simple',
  edit: 'pencil-simple',
  error: 'warning-circle',
  error_Android: 'warning',
  explore_selected: 'magnifying-glass',
  filter: 'sliders',
  flag: 'flag',
  github: 'github-logo',
  graph: 'chart-line',
  haptic_feedback: 'vibrate',
  info: 'info',
  link: 'link-simple',
  lock: 'lock',
  medium: 'medium-logo',
  move: 'dots-six-vertical',
  night_mode: 'moon',
  overflow: { drawing: 'dots-three', weight: 'bold' },
  percent_holdings: 'percent',
  // Stands on coloured ground.
  plus: { drawing: 'plus', weight: 'bold' },
  poll_check: 'check-circle',
  portfolios: 'cards-three',
  qr1: 'qr-code',
  rate_review: 'star',
  reddit: 'reddit-logo',
  refresh: 'arrow-clockwise',
  remove: 'minus-circle',
  screenshot: 'selection',
  shareAndroid: 'share-network',
  shareiOS: 'export',
  // Drawn at size 6, so they fill their box: triangles with softened corners.
  sort_custom: { path: 'M512 40l300 380H212zM512 984l300-380H212z' },
  sort_down: { path: 'M512 930q-40 0-64-34L30 220q-40-66 36-66h892q76 0 36 66L576 896q-24 34-64 34z' },
  sort_up: { path: 'M512 94q40 0 64 34l418 676q40 66-36 66H66q-76 0-36-66L448 128q24-34 64-34z' },
  support: 'chats-circle',
  sync: 'arrows-clockwise',
  telegram: 'telegram-logo',
  tell_friend: 'user-plus',
  trash_can: 'trash',
  twitter: 'twitter-logo',
  unwatch: 'eye-slash',
  watch: 'eye',
  website: 'globe-hemisphere-west',
  whitepaper: 'file-text',
  wiki: 'book-open',
  youtube: 'youtube-logo',
  // New ones go to the end: all others keep their code points.
  Occupation: 'briefcase',
  Mining: 'cpu',
};

/** Code points that are given; the others take what is free from U+E900 on. */
const given = {
  ReaderSettings: 59862,
  NewsSettings: 59859,
  TrackerSettings: 59860,
  Invest: 59861,
  Phone: 59858,
  VerifiedCollection: 59857,
  CheckShield: 59855,
  AddressBook: 59856,
  Discord: 59854,
  Attach: 59853,
  AllTickets: 59851,
  AddTicket: 59852,
  Pricetag: 59850,
  Solana: 59840,
  Opensea: 59841,
  Etherscan: 59842,
  Stopwatch: 59843,
  Show: 59648,
};

const em = 1024;
const ascent = 960;
/** Where the other weights of a glyph stand, counted from its own code point. Icon.tsx knows them, too. */
const weights = { regular: 0, bold: 0x400, light: 0x800 };

function outline({ drawing, path, weight, scale = 1, shift = 0 }, asked) {
  if (path) return new SVGPathData(path);
  const kind = weight ?? asked;
  const file = `${drawings}${kind}/${drawing}${kind === 'regular' ? '' : `-${kind}`}.svg`;
  const data = [...readFileSync(file, 'utf8').matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join('');
  const size = (em / 256) * scale;
  const margin = (em - 256 * size) / 2;
  return new SVGPathData(data).toAbs().matrix(size, 0, 0, size, margin + shift, margin);
}

const taken = new Set(Object.values(given));
let next = 0xe900;
const codeOf = (name) => {
  if (given[name]) return given[name];
  while (taken.has(next)) next++;
  taken.add(next);
  return next;
};

const names = [...new Set([...Object.keys(given), ...Object.keys(list)])];
const glyphs = names.map((name) => {
  const entry = typeof list[name] === 'string' ? { drawing: list[name] } : list[name];
  return { name, code: codeOf(name), entry };
});

const font = glyphs
  .flatMap(({ name, code, entry }) =>
    Object.entries(weights).map(([weight, offset]) => {
      const d = outline(entry, weight).toAbs().matrix(1, 0, 0, -1, 0, ascent).round(1).encode();
      return `<glyph glyph-name="${name}-${weight}" unicode="&#x${(code + offset).toString(16)};" d="${d}"/>`;
    }),
  )
  .join('\n');
const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="icomoon" horiz-adv-x="${em}">
<font-face font-family="icomoon" units-per-em="${em}" ascent="${ascent}" descent="${ascent - em}"/>
<missing-glyph horiz-adv-x="${em}"/>
${font}
</font></defs></svg>`;
// A fixed time: the same drawings give the same bytes.
writeFileSync(`${room}icomoon.ttf`, Buffer.from(svg2ttf(svg, { ts: 0, version: '1.0' }).buffer));

const selection = {
  IcoMoonType: 'selection',
  icons: glyphs.map(({ name, code, entry }, index) => ({
    icon: {
      paths: [outline(entry, 'regular').round(1).encode()],
      attrs: [{}],
      isMulticolor: false,
      isMulticolor2: false,
      grid: 0,
      tags: [name],
    },
    attrs: [{}],
    properties: { order: index + 1, id: index + 1, name, prevSize: 32, code },
    setIdx: 0,
    setId: 1,
    iconIdx: index,
  })),
  height: em,
  metadata: { name: 'icomoon' },
  preferences: {
    showGlyphs: true,
    fontPref: {
      prefix: 'icon-',
      metadata: { fontFamily: 'icomoon', majorVersion: 1, minorVersion: 0 },
      metrics: { emSize: em, baseline: 6.25, whitespace: 50 },
    },
  },
};
writeFileSync(`${room}selection.json`, `${JSON.stringify(selection)}\n`);

const clearSpace = ({ entry }) => {
  const { minX, maxX } = outline(entry, 'regular').toAbs().getBounds();
  return [minX, em - maxX].map((space) => Math.round((space / em) * 100) / 100).join(', ');
};
const quoted = (name) => (/^[A-Za-z_]\w*$/.test(name) ? name : `'${name}'`);
writeFileSync(
  `${room}glyphs.ts`,
  `// Written by scripts/icons.mjs.
export const glyphs = {
${glyphs.map(({ name, code }) => `  ${quoted(name)}: 0x${code.toString(16)},`).join('\n')}
} as const;

export type GlyphName = keyof typeof glyphs;

/** What a glyph leaves free at its left and right, as parts of its size. */
export const clearSpace: Record<GlyphName, readonly [left: number, right: number]> = {
${glyphs.map((glyph) => `  ${quoted(glyph.name)}: [${clearSpace(glyph)}],`).join('\n')}
};
`,
);
