import type { WebViewProps } from '../device/WebView';

/** As a text that may stand in a script of a page. */
export const quote = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/**
 * A page that says what happens to the app that shows it: its script calls `say(text)`. The vendor believes that it
 * belongs to the site.
 */
export const captchaPage = (site: string, vendor: string, script: string): WebViewProps['source'] => ({
  baseUrl: site,
  html: `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1">
<body style="margin: 0; background: transparent">
<script>
  const say = (text) =>
    window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : window.parent.postMessage(text, '*');
</script>
<script src="${vendor}" onerror="say('')"></script>
<script>${script}</script>`,
});
