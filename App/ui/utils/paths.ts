/** Malformed escapes are left as they are: addresses come from outside. */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The segment after the first one equal to `key`: "alerts" finds "7" in "/api/v1/alerts/7?status=true". */
export function getPathParamByPrecedingKey(url: string, key: string): string | undefined {
  const segments = decode(url).split('?', 1)[0]?.split('/') ?? [];
  const index = segments.indexOf(key);
  return index < 0 ? undefined : segments[index + 1];
}

/** Decoded first: an encoded "&" inside a value separates like a plain one. Of equal keys the last one counts. */
export function extractQueryParams(url: string): Record<string, string> {
  const query = decode(url).split('?')[1];
  if (!query) return {};
  return Object.fromEntries(
    query.split('&').map((pair) => {
      const end = pair.indexOf('=');
      return end < 0 ? [pair, ''] : [pair.slice(0, end), pair.slice(end + 1)];
    }),
  );
}

/**
 * "example.com" of "https://example.com/news". Read as a browser does, or an address could claim to belong to another
 * site: blanks count as nothing, "\\" as "/", and what stands before an "@" is no part of the host.
 */
export const getHost = (url: string): string | undefined =>
  /^\w+:\/\/(?:[^/\\?#]*@)?([^/\\?#]+)/.exec(url.replace(/\s/g, ''))?.[1];

/** Where a link leads, without what it holds: "vellarin://coin" of "vellarin://coin/btc". Codes may stand in its path too. */
export const getLinkStart = (url: string): string | undefined =>
  /^(?:https?:\/\/[^/?#]+\/?|[^/?#]+:\/*)[^/?#]*/i.exec(url)?.[0];
