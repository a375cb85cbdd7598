import { environment } from './environment.ts';
import segments from './webLinks.json' with { type: 'json' };

/** Decodes what can be decoded: a stray "%" stays as it was written. */
export const decode = (text: string) =>
  text.replace(/(%[0-9a-f]{2})+/gi, (escaped) => {
    try {
      return decodeURIComponent(escaped);
    } catch {
      return escaped;
    }
  });

export const escapeForPattern = (literal: string) => literal.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** How addresses of our web sites begin that Android brings to the app. */
export const siteStarts = [environment.dotComUrl, environment.tovraComUrl, environment.tovraUsUrl].map(
  (site) => `^${escapeForPattern(site)}/(${segments.join('|')})`,
);

/** Whether Android would bring the address to this app. It compares the beginning of the path, decoded. */
export const isWebLink = (address: string) => siteStarts.some((start) => new RegExp(start, 'i').test(decode(address)));
