/*
 * Serves small HTML guides, all built by one template from a title and a list of steps. Each entry
 * of `exchanges` gets two routes when `guides()` runs, while the general pages have fixed paths.
 * Only the how-to pages take their colours from the `theme` query; the others are set to light.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { exchanges } from './market/exchanges.ts';

/**
 * Only 'light' gives light colours; a missing or unknown theme gives dark ones. `html` escapes the
 * title and the steps.
 */
const page = (theme: string | undefined, title: string, steps: string[]) => html`<!doctype html>
  <html lang="en">
    <meta name="viewport" content="width=device-width" />
    <title>${title}</title>
    <style>
      body { margin: 24px; font: 16px/1.5 system-ui; ${theme === 'light' ? 'background: #fff; color: #444054' : 'background: #14121e; color: #fff'} }
      li { margin: 12px 0; }
    </style>
    <h1>${title}</h1>
    <ol>${steps.map((step) => html`<li>${step}</li>`)}</ol>
  </html>`;

const steps = (exchange: string) => [
  `Sign in to ${exchange} and open the settings of your API keys.`,
  'Create a key that may read and do nothing else.',
  'Copy the key and its secret, or scan their QR code.',
];

/** Pages of the web site that the app shows inside itself. */
export function guides() {
  const app = new Hono();
  app.get('/webviews/exchange-integration/how-to-guide/', (call) =>
    call.html(page(call.req.query('theme'), 'Connect an exchange', steps('your exchange'))),
  );
  app.get('/coin-requests', (call) => call.html(page('light', 'Coin requests', ['Here people ask for new coins.'])));
  app.get('/signal', (call) => call.html(page('light', 'Tovra Signal', ['Here token teams ask to join.'])));
  // The `id` becomes part of both paths, the `name` only shows in the text.
  for (const { id, name } of exchanges) {
    app.get(`/how-to/${id}`, (call) => call.html(page(call.req.query('theme'), `Connect ${name}`, steps(name))));
    app.get(`/affiliates/${id}`, (call) => call.html(page('light', name, [`Here ${name} opens accounts.`])));
  }
  return app;
}
