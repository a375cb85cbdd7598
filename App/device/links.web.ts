import { environment } from '../core/environment.ts';
import { hasOwnScheme } from './ownScheme.ts';

// A browser knows no app schemes: links with one stay inside the page, as on a phone they would come back to the app.

const listeners = new Set<(url: string) => void>();

/** What the phone does when a link of the app is tapped anywhere. */
export function deliverLink(url: string) {
  for (const listener of [...listeners]) listener(url);
}

export const openUrl = async (url: string): Promise<boolean> => {
  if (!url) return false;
  if (hasOwnScheme(url)) deliverLink(url);
  else if (/^(https?|mailto|tel|sms):/i.test(url)) window.open(url, '_blank', 'noopener');
  else return false;
  return true;
};

export const openSettings = async (): Promise<boolean> => false;

const sites = [environment.dotComUrl, environment.tovraComUrl, environment.tovraUsUrl];

/**
 * The web sites' own pages are the app as well, so their addresses are links, as on a phone; "?link=" in the page's
 * address stands for any other. A link is taken once: a reload starts plainly.
 */
export async function getInitialUrl(): Promise<string | null> {
  const link = sites.some((site) => location.href.startsWith(`${site}/`))
    ? location.href
    : new URL(location.href).searchParams.get('link');
  if (link) history.replaceState(history.state, '', '/');
  return link;
}

export function onUrl(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
