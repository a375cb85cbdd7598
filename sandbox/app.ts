import { existsSync } from 'node:fs';
import type { Server } from 'node:http';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { WebSocketServer } from 'ws';
import { accounts, sessionOf } from './accounts.ts';
import { coins } from './coins.ts';
import { platformApi, refuse, type Sandbox } from './context.ts';
import { openDb } from './db.ts';
import { createMarket } from './market/market.ts';
import { portfolios } from './portfolios.ts';
import { createTokens } from './tokens.ts';
import { transactions } from './transactions.ts';

interface Options {
  port?: number;
  hostname?: string;
  /** The database; in memory unless named. */
  file?: string;
  /** The folder of the built app. */
  root?: string;
  /** Prices move and tick. Without it they stand at their seeded figures, which tests can name. */
  live?: boolean;
  now?: () => number;
}

function createApp(sandbox: Sandbox, root?: string) {
  const app = new Hono();
  // The app may be served from elsewhere, as while it is developed.
  app.use(cors({ origin: '*', exposeHeaders: ['x-vellarin-refreshtoken', 'X-Vellarin-TFASecret'] }));

  const platform = platformApi(sandbox, (token) => sessionOf(sandbox, token));
  platform.get('/healthcheck', (call) => call.json({ status: 'UP' }));
  for (const subject of [accounts, coins, portfolios, transactions]) subject(platform, sandbox);
  platform.all('*', () => refuse(404, 'Not Found'));
  app.route('/platform', platform);

  if (root && existsSync(root)) {
    app.use('*', serveStatic({ root }));
    app.get('*', serveStatic({ root, path: 'index.html' }));
  }
  return app;
}

export function start(options: Options = {}) {
  const { port = 0, hostname = '127.0.0.1', file, root, live = false, now = Date.now } = options;
  const db = openDb(file);
  const origin = Number(
    db.get('meta', 'origin')?.value ?? db.put('meta', '', { id: 'origin', value: String(now()) }).value,
  );
  const market = createMarket({ origin, now, live });
  const sandbox: Sandbox = { db, market, now, tokens: createTokens(db), url: '' };
  const sockets = new WebSocketServer({ noServer: true });
  return new Promise<{ url: string; sandbox: Sandbox; close(): Promise<void> }>((ready, fail) => {
    const server = serve(
      { fetch: createApp(sandbox, root).fetch, port, hostname, websocket: { server: sockets } },
      (address) => {
        sandbox.url = `http://${hostname}:${address.port}`;
        ready({
          url: sandbox.url,
          sandbox,
          close: () =>
            new Promise((done) => {
              for (const socket of sockets.clients) socket.terminate();
              server.close(() => {
                db.close();
                done();
              });
              (server as Server).closeAllConnections();
            }),
        });
      },
    );
    server.on('error', fail);
  });
}

if (import.meta.main) {
  const { PORT = '8080', HOST, DB = 'sandbox.sqlite', ROOT = 'dist' } = process.env;
  const { url } = await start({ port: Number(PORT), hostname: HOST, file: DB, root: ROOT, live: true });
  console.log(`Vellarin is open at ${url}`);
}
