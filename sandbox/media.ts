/*
 * Builds a Hono app that draws SVG pictures on request and serves a banner file and simple HTML
 * pages. Each handler finds a coin, exchange, source or article from the address, turns it into
 * markup and wraps that in a response; nothing is stored between requests. The addresses come from
 * elsewhere, such as sandbox/news.ts, which puts /media before these paths, so a renamed route
 * must be renamed there too. Routes are tried in the order they are added.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import type { Sandbox } from './context.ts';
import { drawNft } from './exchange/nftPictures.ts';
import { exchanges } from './market/exchanges.ts';
import { marks } from './market/marks.ts';
import { hash, textSeed } from './market/noise.ts';
import { article, sources } from './news.ts';

/**
 * Writes the four signs as numeric entities, "<" as "&#60;". It works in one pass, so the "&" of a
 * new entity is not replaced again. Single quotes stay as they are.
 */
const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Puts the mark in unchanged and on top of the circle, so it must already be markup; plain text
 * has to go through `badge`.
 */
const badgeWith = (mark: string, color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="32" fill="#${color}"/>${mark}</svg>`;
/**
 * Picks the type size by length so that the text fits the circle: 27 for one or two characters, 21
 * for three, 17 for more. The length is taken before escaping, so "&" counts as one.
 */
const badge = (text: string, color: string) =>
  badgeWith(
    `<text x="32" y="33" fill="#fff" font-family="Manrope,system-ui,sans-serif" font-weight="800" text-anchor="middle"
font-size="${text.length > 3 ? 17 : text.length > 2 ? 21 : 27}" dominant-baseline="central">${escaped(text)}</text>`,
    color,
  );

/** The media host: pictures made from a name and a colour, the banner file, and pages that links can lead to. */
export function media(sandbox: Sandbox) {
  const { market, exchangeMarket, now } = sandbox;
  const app = new Hono();
  // Clients may keep a picture for 86400 seconds, one day, so a changed drawing can take that long
  // to appear.
  const picture = (svg: string) =>
    new Response(svg, { headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' } });

  app.get('/coins/:file', (call) => {
    const id = call.req.param('file').replace('.svg', '');
    // The main market comes first, so its colour and symbol win when both markets know the id.
    const coin = market.coins.get(id) ?? exchangeMarket.coins.get(id);
    if (!coin) return call.notFound();
    const mark = marks[coin.id];
    // A drawn mark comes first, then up to three characters of the sign, then up to four of the
    // symbol: without mark or sign, "ABCDE" shows as "ABCD".
    return picture(
      mark ? badgeWith(mark, coin.color) : badge(coin.sign?.slice(0, 3) ?? coin.symbol.slice(0, 4), coin.color),
    );
  });
  app.get('/exchanges/:file', (call) => {
    // Compares the whole file name, so unlike for coins a name without ".svg" is not found.
    const exchange = exchanges.find(({ id }) => call.req.param('file') === `${id}.svg`);
    return exchange ? picture(badge(exchange.name.slice(0, 1), exchange.color)) : call.notFound();
  });
  app.get('/sources/:file', (call) => {
    const source = sources.find(({ id }) => call.req.param('file') === `${id}.svg`);
    return source ? picture(badge(source.name.slice(0, 1), '444054')) : call.notFound();
  });
  app.get('/news/:file', (call) => {
    // The file name alone decides the picture, so an article keeps its image, and a query such as
    // "from=https" does not change it.
    const seed = textSeed(call.req.param('file'));
    const hue = Math.floor(hash(seed) * 360);
    const bars = Array.from({ length: 12 }, (_, i) => {
      // From 40 up to 220, measured upwards from y = 400. The last bar starts at 40 + 11 * 61 =
      // 711 and ends at 745, inside the width of 800.
      const height = 40 + 180 * hash(seed, i);
      return `<rect x="${40 + i * 61}" y="${400 - height}" width="34" height="${height}" rx="6" fill="#fff" opacity=".28"/>`;
    });
    // The second colour lies 60 degrees further round the colour wheel; the remainder wraps it, so
    // 330 leads to 30.
    return picture(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 450"><defs><linearGradient id="g" x2="1" y2="1">
<stop stop-color="hsl(${hue} 55% 42%)"/><stop offset="1" stop-color="hsl(${(hue + 60) % 360} 60% 24%)"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#g)"/>${bars.join('')}</svg>`);
  });
  app.get('/nfts/:file{.+\\.svg}', (call) => {
    // For "bloom-4.svg" the style is "bloom" and the count "4".
    const [style = '', count] = call.req.param('file').replace('.svg', '').split('-');
    // A ratio that is missing, zero or not a number becomes 1.
    return picture(drawNft(style, Number(count), Number(call.req.query('ratio')) || 1));
  });
  // The drawing is placed inline because the style rules that stretch and turn it could not reach
  // an svg loaded as an image.
  app.get('/nfts/:file{.+\\.html}', (call) =>
    call.html(`<!doctype html><title>Bloom</title><style>body{margin:0}svg{width:100vw;height:100vh;animation:turn 60s linear infinite}
@keyframes turn{to{transform:rotate(1turn)}}</style>${drawNft('bloom', 4)}`),
  );
  app.get('/placeholder/*', () => picture(badge('…', '444054')));
  app.get('/placeholder', () => picture(badge('…', '444054')));
  // The logos on the buttons that invite to connect an exchange.
  app.get('/:file{[a-z]+_logo(_white)?\\.png}', (call) => {
    // The underscore belongs to the comparison: without it, "coinbasepro_logo.png" would match
    // `coinbase`, which stands earlier in the table. An unknown name still gets a picture, only
    // without text.
    const exchange = exchanges.find(({ id }) => call.req.param('file').startsWith(`${id}_`));
    return picture(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 48"><text x="120" y="25" fill="#fff"
font-family="Manrope,system-ui,sans-serif" font-size="30" font-weight="800" text-anchor="middle"
dominant-baseline="central">${escaped(exchange?.name ?? '')}</text></svg>`);
  });

  // Shown in Canada only, so that the Track tab elsewhere is as it is without.
  app.get('/manual_uploads/portfolio-banners-v3.json', (call) => {
    // Counted from the sandbox's clock at each request, so the opening always lies two days ahead.
    const date = (days: number) => new Date(now() + days * 86_400_000).toISOString();
    return call.json({
      staking: {
        active: true,
        beginDate: date(-30),
        icoStartDate: date(2),
        icoEndDate: date(30),
        whitelistCountry: ['CA'],
        showTopPercentange: 1,
        title: 'Solana staking',
        analyticsTitle: 'Solana staking',
        url: `${sandbox.url}/media/page/banner`,
        phaseOneTextArray: ['Opens in two days', 'Rewards every week'],
        phaseTwoTextArray: ['Open now'],
        backgroundColorLight: ['#512DA8'],
        backgroundColorDark: ['#512DA8'],
        bannerImageUrlLight: `${sandbox.url}/media/coins/sol.svg`,
      },
    });
  });

  app.get('/page/*', (call) => {
    // Only a path that ends in "/news/" and digits is an article; "/page/banner" gets the general
    // page.
    const news = /\/news\/(\d+)$/.exec(call.req.path)?.[1];
    const { title, source } = news
      ? article(sandbox, Number(news))
      : { title: 'A page outside the app', source: undefined };
    // The `html` tag escapes the values put into it but not nested `html` templates, and it prints
    // nothing for an undefined source.
    return call.html(html`<!doctype html><html lang="en"><meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" /><title>${title}</title>
      <style>
        body { font: 18px/1.6 system-ui; max-width: 620px; margin: 32px auto; padding: 0 20px; color-scheme: light dark }
        img { width: 100%; border-radius: 12px }
      </style>
      <h1>${title}</h1>
      ${source && html`<p>${source.name}</p><img alt="" src="${sandbox.url}/media/news/${news}.svg" />`}
      <p>The sandbox shows this page in place of one that lies on somebody else's server.</p></html>`);
  });
  // Has to stay last, or it would answer in place of the routes after it.
  app.all('*', (call) => call.text('Not found', 404));
  return app;
}
