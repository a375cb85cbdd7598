import { originOf } from '../vendors/addresses.ts';

/** What the exchange's page reads from its storage. */
interface Session {
  deviceId: string;
  authToken: string;
}

// Nothing can end the text early, wherever the script is put.
const quote = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

/** Nothing without a site: a build may lack the address. */
const onSite = (url: string, action: string) => {
  const site = originOf(url);
  return site ? `if (location.origin === ${quote(site)}) { ${action} }` : '';
};

const forgetting = "localStorage.removeItem('deviceId'); localStorage.removeItem('authToken');";

/** The page takes it along nowhere: from another site it could not be removed any more. The next page gets it anew. */
export const handOverScript = (url: string, session: Session) =>
  onSite(
    url,
    [
      ...Object.entries(session).map(([key, value]) => `localStorage.setItem(${quote(key)}, ${quote(value)});`),
      `addEventListener('pagehide', () => { ${forgetting} });`,
    ].join(' '),
  );

/** The page's storage outlives the page, and the session must not. */
export const forgetScript = (url: string) => onSite(url, forgetting);

/** The same for a visit that nobody has ended. It tells when it is done. */
export const clearingPage = `<!doctype html><script>
${forgetting}
(window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') }).postMessage('done');
</script>`;
