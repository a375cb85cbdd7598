/*
 * Serves the news feeds, the choice of sources and coin notifications, and a few small answers
 * such as banners and contact forms. Articles are not stored: `article` computes one from its
 * number, and `articles` walks the numbers downwards to fill a page, while the media host calls
 * `article` again to show the same text. What a user chooses is kept in one profile record, read
 * through `profileOf` and written back whole.
 */
import { coinRecord, type Fields, fields, flag, list, number, type Platform, page, type Sandbox } from './context.ts';
import { send } from './mail.ts';
import { utc } from './market/market.ts';
import { hash } from './market/noise.ts';
import type { Profile } from './records.ts';

const hour = 3_600_000;
/**
 * The ids follow the position, source1 to source7. Profiles store them, so a name inserted in the
 * middle would change what saved subscriptions mean; a longer list also gives existing articles
 * other sources.
 */
export const sources = [
  'Block Courier',
  'Chain Ledger',
  'Coin Weekly',
  'Harbour Markets',
  'Node Post',
  'Reddit Crypto',
  'The Mint Desk',
].map((name, n) => ({ id: `source${n + 1}`, name }));
/**
 * Each holds "{coin}" once, as only the first one is replaced.
 */
const headlines = [
  '{coin} climbs as traders return to the market',
  'What the next upgrade means for holders of {coin}',
  '{coin} developers publish their plan for the year',
  'Why institutions are looking at {coin} again',
  'Fees on {coin} fall to their lowest level in months',
  'Five charts that explain the week of {coin}',
  'Regulators ask for comments on rules that touch {coin}',
  '{coin} holds steady while the wider market moves',
];

/** One article every 40 minutes, for ever back: which one it is follows from its number. */
export function article({ market, url, now }: Sandbox, number: number) {
  const coins = [...market.coins.values()].slice(0, 40);
  // Squaring favours the front of the list: with 40 coins, a hash of 0.5 gives index 10, so about
  // half of the articles are about the first ten. The second argument of `hash` differs for coin,
  // source and headline, so the three choices do not move together.
  const coin = coins[Math.floor(hash(number, 1) ** 2 * coins.length)] ?? coins[0];
  const source = sources[Math.floor(hash(number, 2) * sources.length)] as (typeof sources)[number];
  const headline = headlines[Math.floor(hash(number, 3) * headlines.length)] as string;
  // 40 minutes per number, counted from 1970: number 3 is two hours after it. A number ahead of
  // the clock gets the current time below.
  const time = (number * (hour * 2)) / 3;
  return {
    coinId: coin?.id as string,
    title: headline.replace('{coin}', coin?.name ?? ''),
    source,
    time: Math.min(time, now()),
    url: `${url}/media/page/news/${number}`,
    // The app shows large pictures only for addresses with "https" in them.
    imageUrl: `${url}/media/news/${number}.svg?from=https`,
  };
}

/**
 * The default is not saved here; it becomes a record only when a handler puts a changed copy.
 * Until then the first five sources count as subscribed.
 */
export const profileOf = ({ db }: Sandbox, id: string): Profile =>
  db.get('profile', id) ?? {
    id,
    pushForSignals: true,
    coins: {},
    sources: sources.slice(0, 5).map((source) => source.id),
    signalsSeen: 0,
  };

export function news(api: Platform, sandbox: Sandbox) {
  const { db, market, now, url } = sandbox;
  const sourceRecord = (source: (typeof sources)[number], profile: Profile) => ({
    ...source,
    image: { cdnUrl: `${sandbox.url}/media/sources/${source.id}.svg` },
    subscribed: profile.sources.includes(source.id),
  });
  // Makes one page of the articles that `wanted` accepts, newest first. The profile only marks
  // which sources are subscribed; it filters nothing by itself.
  const articles = (profile: Profile, query: Fields, wanted: (one: ReturnType<typeof article>) => boolean) => {
    // Rounded down, so the newest article is never in the future: 7,300,000 ms divided by
    // 2,400,000 gives 3, whose time is 7,200,000.
    const newest = Math.floor(now() / ((hour * 2) / 3));
    const results = [];
    // The cursor is the number of the next article to look at, so articles that appear meanwhile
    // neither repeat nor shift the following page.
    let at = number(query.cursor, newest);
    // Ends the walk after 3000 numbers, about 83 days. Without it, a filter that accepts nothing,
    // as for a profile without sources, would keep the loop running for ever.
    const oldest = newest - 3000;
    // Rejected articles use up a number but no place on the page. If all are accepted, a start at
    // 100 with a limit of 20 sends 100 to 81 and leaves `at` at 80, the next cursor.
    for (const size = number(query.limit, 20); at > oldest && results.length < size; at--) {
      const one = article(sandbox, at);
      if (!wanted(one)) continue;
      // Takes out what is sent in another form or not at all; `rest` keeps the title and the two
      // addresses.
      const { source, time, coinId, ...rest } = one;
      results.push({ id: `news${at}`, ...rest, dateCreated: utc(time), newsSource: sourceRecord(source, profile) });
    }
    // Says that numbers remain to be looked at, not that one of them is wanted, so a following
    // page can be empty.
    return { results, cursor: { next: at > oldest ? String(at) : null, hasMore: at > oldest } };
  };

  api.get('/api/v1/news/feeds/self', (call) => {
    const profile = profileOf(sandbox, call.var.session.profileId);
    return call.json(articles(profile, call.req.query(), ({ source }) => profile.sources.includes(source.id)));
  });
  api.get('/api/v1/news/feeds', (call) => {
    const profile = profileOf(sandbox, call.var.session.profileId);
    return call.json({ results: sources.map((source) => sourceRecord(source, profile)) });
  });
  api.on(['PUT', 'DELETE'], '/api/v1/news/feeds/self', (call) => {
    const profile = profileOf(sandbox, call.var.session.profileId);
    const ids = list(call, 'ids');
    // Taking the given ids out first serves both methods: DELETE stores just this remainder, and
    // PUT appends the ids, so a source already subscribed is not listed twice.
    const others = profile.sources.filter((id) => !ids.includes(id));
    db.put('profile', '', { ...profile, sources: call.req.method === 'PUT' ? [...others, ...ids] : others });
    return call.json({});
  });
  api.get('/api/v1/news/coins/:id', (call) => {
    const id = call.req.param('id');
    // Here the subscribed sources do not matter. A coin beyond the first 40 of the market gets an
    // empty page, since no article is about it.
    return call.json(
      articles(profileOf(sandbox, call.var.session.profileId), call.req.query(), (one) => one.coinId === id),
    );
  });
  api.get('/api/v1/featured', (call) => call.json(page([], call.req.query())));

  // Which coins' signals come as notifications
  const relation = (profile: Profile, id: string) => ({
    coin: coinRecord(sandbox, id),
    pushEnabled: !!profile.coins[id],
  });
  api.get('/api/v1/coins/notifications', (call) =>
    call.json(profileOf(sandbox, call.var.session.profileId).pushForSignals),
  );
  api.put('/api/v1/coins/notifications', async (call) => {
    // The body is awaited before the profile is read, so that no other request can change the
    // profile between reading the copy and putting it back.
    const pushForSignals = flag((await fields(call)).status);
    db.put('profile', '', { ...profileOf(sandbox, call.var.session.profileId), pushForSignals });
    return call.json({});
  });
  api.get('/api/v1/coins/relationships', (call) => {
    const profile = profileOf(sandbox, call.var.session.profileId);
    const watched = db.all('portfolio', profile.id).flatMap(({ id }) => db.all('watch', id).map((one) => one.coinId));
    // Watched coins from all of the profile's portfolios come first, then those with a setting of
    // their own; the set drops repeats.
    const ids = [...new Set([...watched, ...Object.keys(profile.coins)])];
    return call.json(
      page(
        ids.map((id) => relation(profile, id)),
        call.req.query(),
      ),
    );
  });
  api.on(['GET', 'PUT', 'DELETE'], '/api/v1/coins/:id/notifications', (call) => {
    const id = call.req.param('id');
    let profile = profileOf(sandbox, call.var.session.profileId);
    // DELETE stores false instead of removing the key, so the coin stays in the list of
    // relationships with its notifications off. GET changes nothing.
    if (call.req.method !== 'GET')
      profile = db.put('profile', '', { ...profile, coins: { ...profile.coins, [id]: call.req.method === 'PUT' } });
    return call.json(relation(profile, id));
  });

  api.get('/api/v1/banners/random', (call) => {
    const { coinId = '', slot } = call.req.query();
    const coin = market.coins.get(coinId);
    // Only one coin has banners, so that the others show what stands there without.
    if (coinId !== 'sol' || !coin) return call.json({ banner: {} });
    return call.json({
      banner: {
        id: `${coinId}-${slot}`,
        name: `${coin.name} staking`,
        title: slot === 'coin_view_button' ? `Earn with ${coin.symbol}` : `${coin.name} holders earn rewards`,
        url: `${url}/media/page/banner`,
        backgroundColorLight: ['#512DA8', '#2196F3'],
        backgroundColorDark: ['#512DA8', '#2196F3'],
        bannerImageUrlLight: `${url}/media/coins/${coinId}.svg`,
      },
    });
  });

  // Not knowing where somebody is, it leaves that to the phone.
  api.get('/api/v1/region', (call) => call.json({}));
  api.get('/api/v1/balance/feature-support', (call) => call.json({ tradingDisabledStates: ['NY'] }));
  // Forms that only send a message to someone.
  for (const [path, subject] of [
    ['/api/v1/balance/waitlist', 'Waiting list'],
    ['/api/v1/email/tokentax', 'Tax message'],
    ['/api/v1/teams/contact', 'Message to the signal team'],
    ['/api/v1/teams/apply', 'Application for signals'],
    ['/api/v1/teams/banners/interest', 'Interest in banners'],
  ] as const)
    api.post(path, async (call) => {
      // Passes on all fields as JSON text, whatever the form holds.
      send(sandbox, 'The makers', subject, { text: JSON.stringify(await fields(call)) });
      return call.json({});
    });
}
