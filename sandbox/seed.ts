/*
 * Fills a database that has no users with everything the sandbox starts from. The people come
 * first: each becomes a user, and those with an exchange region also get an account under the same
 * id. The portfolios, trades and alerts then hang on mara's profile, and the teams, signals and
 * polls are built from the market's coins with kai as their author. Later steps refer to earlier
 * ones by ids made from names, so a renamed person has to be renamed further down too.
 */
import type { Sandbox } from './context.ts';
import { newId } from './db.ts';
import { seedHistory, seedPoints } from './history.ts';
import { setBalances } from './ledger.ts';
import { makePortfolio, watch } from './portfolios.ts';
import type { Account, Member, User } from './records.ts';
import { hidden } from './tokens.ts';
import { addTransaction, toTransaction } from './transactions.ts';

const day = 86_400_000;

/**
 * Shared by everyone in `people`; the user records hold only what `hidden` makes of it.
 */
export const password = 'Sandbox-1';
/** Who can sign in, and what asks them for a code. */
export const people = [
  {
    name: 'mara',
    told: 'has portfolios, trades internationally without a second factor, and writes signals',
    account: { region: 'TOVRA_COM' },
  },
  {
    name: 'juno',
    told: 'trades in the US, code by e-mail',
    account: {
      region: 'TOVRA_US',
      mfa: 'email',
      data: {
        '/api/ach/accounts': [
          {
            id: 71,
            name: 'First Harbor Bank',
            status: 'approved',
            data: { institutionName: 'First Harbor Bank', mask: '6789' },
            identity: { name: 'Juno' },
            billingInfo: { name: 'Juno' },
            earlyCreditEligible: true,
          },
        ],
      },
    },
  },
  { name: 'kai', told: 'trades internationally, code by SMS', account: { region: 'TOVRA_COM', mfa: 'sms' } },
  {
    name: 'lin',
    told: 'as kai, and has to approve each new device',
    account: { region: 'TOVRA_COM', mfa: 'totp', devices: [] },
  },
  {
    name: 'nora',
    told: 'is new on the exchange: nothing verified, nothing in the wallet',
    account: { region: 'TOVRA_COM', phone: '', user: {} },
  },
  {
    name: 'rita',
    told: 'has invited many friends: 600 reward points to spend, and balances that earn',
    account: {
      region: 'TOVRA_COM',
      user: { kycLevel: 2, vellarinMigrationNeeded: true, mobileHasDeposited: true },
      data: {
        '/api/vellarin/interest/settings': { enabled: true },
        // The last has no price in dollars.
        '/api/vellarin/interest/payments/total': [
          { coin: 'BTC', size: 0.00213, sizeUsd: 138.2 },
          { coin: 'USD', size: 31.5, sizeUsd: 31.5 },
          { coin: 'SOL', size: 0.42, sizeUsd: 61.3 },
          { coin: 'NIX', size: 12, sizeUsd: 0 },
        ],
      },
    },
  },
  { name: 'otto', told: 'tracks only' },
  { name: 'pia', told: 'tracks only, code from an authenticator', mfa: 'totp' },
  { name: 'tess', told: 'has yet to confirm the e-mail address', temporary: true },
] as const satisfies {
  name: string;
  told: string;
  account?: Partial<Account>;
  /**
   * For those whose second factor is asked by the tracker; a factor for the exchange belongs
   * inside `account`.
   */
  mfa?: User['mfa'];
  /**
   * Its presence alone counts, whatever its value: leave it out for anyone whose address is
   * confirmed.
   */
  temporary?: boolean;
}[];

/**
 * Category and text, newest first. `{name}` and `{symbol}` are filled in for each coin, and the
 * word "below" gives a text its poll, so keep that word out of the others.
 */
const texts = [
  [
    'TECHNICAL',
    'Version 4.2 of the {name} node is out. It halves the time of a first sync and mends the crash that some of you saw on small machines. Please upgrade before Friday: https://example.com/release',
  ],
  [
    'COMMUNITY',
    'Our monthly call is on Thursday at 16:00 UTC. Bring your questions about {symbol}, we bring the answers.',
  ],
  ['MARKETING', '{name} can now be spent in 2,000 more shops. Read how it came about: https://example.com/shops'],
  ['COMMUNITY', 'Which of these should we work on next? Tell us below.'],
  [
    'EMERGENCY',
    'A copy of our wallet is going round that steals keys. We never ask for your recovery phrase. Get {symbol} software only from our own site.',
  ],
] as const;

/** What a new database begins with. */
export function seed(sandbox: Sandbox) {
  const { db, market, now } = sandbox;
  // One user is enough to leave the database alone. A second run would double the alerts, for
  // instance, as they get new ids each time.
  if (db.all('user').length) return;
  const stored = hidden(password);
  db.together(() => {
    for (const one of people) {
      // The list is typed by its literal values, so `account` exists only on some of its members
      // and has to be looked for before it is read.
      const account: Partial<Account> | undefined = 'account' in one ? one.account : undefined;
      const name = one.name[0]?.toUpperCase() + one.name.slice(1);
      // Put directly, since `addUser` would hide the already hidden password once more.
      db.put('user', '', {
        id: one.name,
        email: `${one.name}@example.com`,
        username: one.name,
        displayName: name,
        password: stored,
        emailConfirmed: !('temporary' in one),
        profileId: `profile-${one.name}`,
        home: account?.region,
        mfa: 'mfa' in one ? one.mfa : undefined,
        temporary: 'temporary' in one || undefined,
        settings: {},
      });
      // What a person brings replaces these defaults whole, without merging: nora's empty `user`
      // drops the `kycLevel` of 2, and `exchangeUser` then reports 0. The phone number ends in 10
      // plus the place in the list, 12 for kai. The region is repeated last because the spread
      // type allows it to be undefined.
      if (account?.region)
        db.put('account', '', {
          id: one.name,
          mfa: null,
          phone: `+1 202 555 01${10 + people.indexOf(one)}`,
          user: { kycLevel: 2, kycApplicationStatus: 'not_started', mobileHasDeposited: true },
          data: {},
          ...account,
          region: account.region,
        });
      if (account?.region && one.name !== 'nora') {
        // First, so that what is in the wallet has been there as long.
        if (one.name === 'rita') seedPoints(sandbox, one.name);
        const fill = one.name === 'mara' || one.name === 'juno' ? seedHistory : setBalances;
        fill(sandbox, one.name, { USD: 2500, BTC: 0.05, ETH: 1.2, SOL: 14 });
      }
    }

    // Has to equal the `profileId` written for mara above, or she would not own these portfolios.
    const profileId = 'profile-mara';
    const main = makePortfolio(sandbox, profileId, { name: 'Main portfolio' });
    const settings = { ...main.settings, sort: 'HOLDINGS:DESCENDING', colorArray: ['#2575FC', '#6A11CB'] };
    db.put('portfolio', profileId, { ...main, settings });
    // Coin, quantity, age in days, exchange. A negative quantity is a sale and needs an earlier
    // purchase to draw on: 0.5 btc less 0.075 leaves 0.425.
    const trades = [
      ['btc', 0.5, 412, 'kraken'],
      ['eth', 3.5, 368, 'kraken'],
      ['sol', 60, 240, 'binance'],
      ['link', 120, 151, 'coinbasepro'],
      ['btc', -0.075, 64, 'kraken'],
      ['sol', -15, 33, 'binance'],
    ] as const;
    for (const [coinId, quantity, days, exchangeId] of trades) {
      // Nine in the morning UTC, a whole number of days before today: at day 1000.5 an age of 412
      // gives 588.5, cut to 588, plus nine hours.
      const time = Math.floor(now() / day - days) * day + 9 * 3_600_000;
      // The cast below takes it for granted that there is a base, so a new row needs an exchange
      // that trades its coin.
      const baseCoinId = market.basesOn(exchangeId, coinId)[0];
      // Five significant digits, so 64123.7 becomes 64124. Going back through `Number` removes the
      // exponent that `toPrecision` writes for larger prices.
      const price = Number(market.price(coinId, baseCoinId as string, exchangeId, time).toPrecision(5));
      // The fee is 0.2 % of the value, positive for sales too: 15 sol at 100 cost 3.00.
      addTransaction(
        sandbox,
        toTransaction(sandbox, main.id, {
          coinId,
          baseCoinId,
          exchangeId,
          quantity: String(quantity),
          price: String(price),
          fee: (Math.abs(quantity) * price * 0.002).toFixed(2),
          dateTransacted: new Date(time).toISOString(),
          transactionType: quantity > 0 ? 'BUY' : 'SELL',
          note: coinId === 'btc' && quantity > 0 ? 'First savings' : '',
        }),
      );
    }
    watch(sandbox, main.id, { coinId: 'eth', baseId: 'btc' });
    watch(sandbox, main.id, { coinId: 'avax' });
    const second = makePortfolio(sandbox, profileId, { name: 'Long term', fiatId: 'eur' });
    second.settings.colorArray = ['#6B747B', '#444054'];
    db.put('portfolio', profileId, second);
    addTransaction(
      sandbox,
      toTransaction(sandbox, second.id, {
        coinId: 'ada',
        baseCoinId: 'eur',
        quantity: '2500',
        price: '0.31',
        dateTransacted: new Date(now() - 200 * day).toISOString(),
      }),
    );
    // Only btc watches for a rise and stays persistent; any coin added here would wait for a fall.
    for (const [coinId, target] of [
      ['btc', 70000],
      ['eth', 3000],
    ] as const)
      db.put('alert', main.id, {
        id: newId(),
        portfolioId: main.id,
        coinId,
        baseId: 'usd',
        type: coinId === 'btc' ? 'GREATER_THAN_THRESHOLD' : 'LESS_THAN_THRESHOLD',
        target,
        seconds: 0,
        persistent: coinId === 'btc',
        paused: false,
        triggered: false,
        met: false,
        created: now() - 5 * day,
        updated: now() - 5 * day,
      });

    // `t` is the team's place, which decides whether mara may write, how old the signals are and
    // whether the poll is still open.
    [...market.coins.values()].slice(0, 14).forEach((coin, t) => {
      // Mara may write for the first two teams; in the first also in the name of others.
      const own: Member[] =
        t < 2
          ? [
              {
                userId: 'mara',
                title: 'Community lead',
                author: true,
                roles: t ? ['TEAM_ROLE_WRITER'] : ['TEAM_ROLE_WRITER', 'TEAM_ROLE_GHOSTWRITER'],
              },
            ]
          : [];
      // Kai belongs to every team because all signals and polls below name him as their author.
      const members: Member[] = [
        { userId: 'kai', title: 'Core developer', author: true, roles: ['TEAM_ROLE_WRITER'] },
        ...own,
      ];
      const team = db.put('team', '', {
        id: `team-${coin.id}`,
        name: `${coin.name} team`,
        slug: coin.id,
        coinId: coin.id,
        members,
      });
      texts.forEach(([category, text], n) => {
        // Texts lie five days apart and teams 0.37. The last of 14 teams is 4.81 days behind the
        // first, so each round of texts ends before the next begins; a fifteenth team would
        // overlap. The 0.1 keeps even the newest in the past.
        const time = now() - (n * 5 + t * 0.37 + 0.1) * day;
        const asks = text.includes('below');
        const pollId = asks ? String(101 + t) : undefined;
        // Poll ids run from 101, one for each team. `counts` follows the order of `choices`, so
        // both must stay equally long.
        if (pollId)
          db.put('poll', '', {
            id: pollId,
            text: `What does ${coin.name} need most?`,
            choices: ['Lower fees', 'A better wallet', 'More shops'],
            counts: [184, 97, 41],
            votes: {},
            createdById: 'kai',
            dateStarted: new Date(time).toISOString(),
            // Open for the first half of the teams, ended for the others.
            dateEnded: new Date(t < 7 ? now() + 3 * day : time + day).toISOString(),
          });
        db.put('signal', team.id, {
          id: `signal-${coin.id}-${n + 1}`,
          teamId: team.id,
          authorId: 'kai',
          category,
          text: text.replaceAll('{name}', coin.name).replaceAll('{symbol}', `$${coin.symbol}`),
          pollId,
          sendAsPush: false,
          time,
          ratings: {},
        });
      });
    });
  });
}
