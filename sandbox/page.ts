import { html } from 'hono/html';
import type { HtmlEscapedString } from 'hono/utils/html';

type Html = HtmlEscapedString | Promise<HtmlEscapedString>;

const places = ['mail', 'office', 'people', 'faults'];

/** A page of the sandbox itself, for whoever tries the app out. */
export const page = (title: string, body: Html, { refresh = 0, plain = false } = {}) => html`<!doctype html>
  <html lang="en">
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    ${refresh ? html`<meta http-equiv="refresh" content="${refresh}" />` : ''}
    <title>${title}</title>
    <style>
      :root { color-scheme: light dark }
      /* In the app's windows, its own ground would show through: dark ones under black letters. */
      body { background: Canvas; color: CanvasText }
      body { font: 16px/1.5 system-ui; max-width: 720px; margin: 32px auto; padding: 0 16px }
      input, select, button, textarea { font: inherit; padding: 4px 8px; margin: 4px 0; box-sizing: border-box; max-width: 100% }
      article { border-top: 1px solid #8885; padding: 12px 0 } small { opacity: .7 } p { margin: 4px 0 }
      label { display: block } form.line { display: inline } nav a { margin-right: 12px }
      h2 { margin: 32px 0 8px; font-size: 20px } table { border-spacing: 0 } td { padding: 4px 16px 4px 0 }
    </style>
    ${plain ? '' : html`<nav>${places.map((place) => html`<a href="/${place}">${place[0]?.toUpperCase()}${place.slice(1)}</a>`)}</nav>`}
    <h1>${title}</h1>
    ${body}
  </html>`;
