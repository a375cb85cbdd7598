import { existsSync } from 'node:fs';
import type { Server } from 'node:http';
import { networkInterfaces } from 'node:os';
import { serve, upgradeWebSocket } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { WebSocketServer } from 'ws';
import { accounts } from './accounts.ts';
import { alerts, checkAlerts } from './alerts.ts';
import { type CarriedOut, remember } from './calls.ts';
import { createClock } from './clock.ts';
import { coins } from './coins.ts';
import { platformApi, refuse, type Sandbox } from './context.ts';
import { openDb } from './db.ts';
import { listings } from './exchange/coins.ts';
import { exchange } from './exchange/exchange.ts';
import { createFaults, type Fault } from './faults.ts';
import { guides } from './guides.ts';
import { authenticatorCode, mailPage } from './mail.ts';
import { createFeed, type Feed } from './market/feed.ts';
import { createMarket } from './market/market.ts';
import { media } from './media.ts';
import { news } from './news.ts';
import { backOffice, decide } from './office.ts';
import { research, translator } from './outside.ts';
import { type AccountState, codeFor, personOf, setAccount } from './people.ts';
import { peoplePage } from './peoplePage.ts';
import { addressFinder } from './places.ts';
import { portfolios } from './portfolios.ts';
import type { Account } from './records.ts';
import { createRemoteConfig } from './remoteConfig.ts';
import { password, people, seed } from './seed.ts';
import { readSession } from './sessions.ts';
import { signals } from './signals.ts';
import { syncs } from './syncs.ts';
import { createTokens } from './tokens.ts';
import { trading } from './trading.ts';
import { transactions } from './transactions.ts';
import { waitlist } from './waitlist.ts';

interface Options {
  port?: number;
  hostname?: string;
  /** The database; in memory unless named. */
  file?: string;
  /** The folder of the built app, or the address at which something else serves it. */
  root?: string;
  appUrl?: string;
  /** Prices move and tick by themselves. Without it they stand at their seeded figures, which tests can name. */
  live?: boolean;
  now?: () => number;
}

function createApp(
  sandbox: Sandbox,
  feed: Feed,
  faults: Fault[],
  calls: CarriedOut[],
  remoteConfig: ReturnType<typeof createRemoteConfig>,
  setPrice: (coinId: string, dollars: number) => void,
  root?: string,
) {
  const app = new Hono();
  // The app may be served from elsewhere, as while it is developed.
  app.use(cors({ origin: '*', exposeHeaders: ['x-vellarin-refreshtoken', 'X-Vellarin-TFASecret'] }));
  const { middleware, page } = createFaults(faults, (request, env) => app.fetch(request, env));
  app.route('/', page);
  app.route('/', mailPage(sandbox));
  app.route('/', backOffice(sandbox, remoteConfig));
  app.route('/', peoplePage(sandbox));
  app.post('/prices', async (call) => {
    const { coinId, price } = await call.req.json<{ coinId: string; price: number }>();
    setPrice(coinId, price);
    return call.json({});
  });
  app.use(middleware as never);
  app.use(remember(sandbox, calls) as never);

  const unknown = (call: { req: { method: string; path: string } }) => {
    console.warn(`The sandbox has no answer to ${call.req.method} ${call.req.path}`);
    return refuse(404, 'Not Found');
  };
  app.get(
    '/platform/socket/burps',
    upgradeWebSocket((call) => {
      const welcome = !!readSession(sandbox, call.req.query('accessToken')).session;
      return {
        onOpen: (_event, socket) => (welcome ? feed.open(socket) : socket.close(1008, 'Not logged in')),
        onMessage: (event, socket) => feed.receive(socket, String(event.data)),
        onClose: (_event, socket) => feed.close(socket),
      };
    }),
  );
  // Pictures are asked for without a token.
  app.get('/platform/api/v1/coins/:symbol/image', (call) =>
    call.redirect(`/media/coins/${call.req.param('symbol').toLowerCase()}.svg`),
  );
  const platform = platformApi(sandbox, (token) => readSession(sandbox, token));
  platform.get('/healthcheck', (call) => call.json({ status: 'UP' }));
  // News first: some of its paths would be taken for the id of a coin.
  for (const subject of [accounts, syncs, news, signals, coins, portfolios, transactions, alerts, trading, waitlist])
    subject(platform, sandbox);
  platform.all('*', unknown);
  app.route('/platform', platform);

  for (const [path, region] of [
    ['/com', 'TOVRA_COM'],
    ['/us', 'TOVRA_US'],
  ] as const) {
    const api = exchange(sandbox, region);
    api.all('/api/*', unknown);
    app.route(path, api);
  }
  app.route('/media', media(sandbox));
  app.route('/messari', research(sandbox));
  app.route('/translate', translator());
  app.route('/places', addressFinder());
  app.route('/www', guides());
  app.route('/remote-config', remoteConfig.served);

  // The web sites' own pages are the app as well: a link from an e-mail opens it, and it reads the rest of the address.
  if (root && existsSync(root)) {
    app.use('*', serveStatic({ root }));
    app.get('*', serveStatic({ root, path: 'index.html' }));
  }
  return app;
}

/** Under which a phone in the same network finds this machine. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? 'localhost';

export function start(options: Options = {}) {
  const { port = 0, hostname = '127.0.0.1', file, root, appUrl, live = false } = options;
  const db = openDb(file);
  const { now, forward } = createClock(db, options.now ?? Date.now);
  const origin = Number(
    db.get('meta', 'origin')?.value ?? db.put('meta', '', { id: 'origin', value: String(now()) }).value,
  );
  const market = createMarket({ origin, now, live });
  const exchangeMarket = createMarket({ origin, now, live }, listings);
  const feed = createFeed(market);
  const faults: Fault[] = [];
  const calls: CarriedOut[] = [];
  const sandbox: Sandbox = {
    db,
    market,
    exchangeMarket,
    now,
    forward,
    tokens: createTokens(db),
    tokenHours: 720,
    url: '',
    appUrl,
    chores: new Map(),
    office: new Map(),
    captcha: { rule: 'none', given: new Map() },
    visitor: {},
  };
  const remoteConfig = createRemoteConfig(db);
  seed(sandbox);
  /** Moves a coin to this many dollars: its subscribers hear of it, and alerts go off. */
  const setPrice = (coinId: string, dollars: number) => {
    market.push(coinId, dollars);
    exchangeMarket.push(coinId, dollars);
    feed.tick(coinId);
    checkAlerts(sandbox);
  };
  const timers = live ? [setInterval(feed.tick, 1500), setInterval(() => checkAlerts(sandbox), 10_000)] : [];

  const sockets = new WebSocketServer({ noServer: true });
  const app = createApp(sandbox, feed, faults, calls, remoteConfig, setPrice, root);
  return new Promise<Running>((ready, fail) => {
    const server = serve({ fetch: app.fetch, port, hostname, websocket: { server: sockets } }, (address) => {
      const host = hostname === '0.0.0.0' ? ownAddress() : hostname;
      sandbox.url = process.env.PUBLIC_URL ?? `http://${host}:${address.port}`;
      const close = () =>
        new Promise<void>((done) => {
          for (const timer of timers) clearInterval(timer);
          for (const socket of sockets.clients) socket.terminate();
          // Whoever still answers late needs the database: it goes with the last of them.
          server.close(() => done());
          (server as Server).closeAllConnections();
        });
      ready(
        Object.assign(sandbox, {
          feed,
          faults,
          setPrice,
          setAccount: (email: string, state: AccountState) => setAccount(sandbox, email, state),
          codeFor: (email: string) => codeFor(sandbox, email),
          decide: (email: string, action: string, about?: string) =>
            decide(sandbox, personOf(sandbox, email).id, action, about),
          configure: remoteConfig.configure,
          carriedOut: (match: string) => calls.filter(({ call }) => call.includes(match)),
          close,
        }),
      );
    });
    server.on('error', fail);
  });
}

/** For tests: the address, the data behind it, and what they may do to it. */
export interface Running extends Sandbox {
  feed: Feed;
  /** Add one, and the calls that match it go wrong. */
  faults: Fault[];
  setPrice(coinId: string, dollars: number): void;
  /** Makes somebody's account what the test needs: level, second factor, passwords, balances ... */
  setAccount(email: string, state: AccountState): Account;
  /** The newest code that this person was sent and has not used yet. An authenticator's is `authenticatorCode`. */
  codeFor(email: string): Promise<string>;
  /** Presses a button of the back office about the newest matter of this person that has it, and whose text holds `about`. */
  decide(email: string, action: string, about?: string): unknown;
  /** Changes the remote configuration, as in `{ nftEnabledVersion: '1.0.0' }`. The app reads it when it starts. */
  configure(changes: Record<string, string>): void;
  /** What was carried out of the calls whose "METHOD /path" contains `match`, oldest first; no reads. */
  carriedOut(match: string): CarriedOut[];
  close(): Promise<void>;
}

if (import.meta.main) {
  const { PORT = '8080', HOST, DB = 'sandbox.sqlite', ROOT = 'dist', APP_URL: appUrl } = process.env;
  const options = { hostname: HOST, file: DB, root: appUrl ? undefined : ROOT, appUrl, live: true };
  // Taken by somebody else's server: any other port does as well.
  const { url } = await start({ ...options, port: Number(PORT) }).catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    return start(options);
  });
  console.log(`
Vellarin is open at ${appUrl ?? url}

Sign in as   ${people.map(({ name, told }) => `${`${name}@example.com`.padEnd(18)} ${told}`).join('\n             ')}
Password     ${password}
Code         ${authenticatorCode} from an authenticator; others stand in the mail

${url}/mail     what the real servers would send by e-mail, SMS or notification
${url}/office   approves, refuses and speeds up what the exchange works on; moves the clock on
${url}/people   makes somebody's account anything you want to try
${url}/faults   lets answers fail, hang, come late or twice`);
}
