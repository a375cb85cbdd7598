import { environment } from '../core/environment.ts';

// A browser knows no app schemes: links with one stay inside the page, as on a phone they would come back to the app.

const { vellarinScheme, tovraScheme, solanaScheme } = environment;
const ownSchemes = [vellarinScheme, tovraScheme, solanaScheme].map((scheme) => `${scheme}:`.toLowerCase());
const isOwn = (url: string) => ownSchemes.some((scheme) => url.toLowerCase().startsWith(scheme));

const listeners = new Set<(url: string) => void>();

/** What the phone does when a link of the app is tapped anywhere. */
export function deliverLink(url: string) {
  for (const listener of [...listeners]) listener(url);
}

export const openUrl = async (url: string): Promise<boolean> => {
  if (!url) return false;
  if (isOwn(url)) deliverLink(url);
  else if (/^(https?|mailto|tel|sms):/i.test(url)) window.open(url, '_blank', 'noopener');
  else return false;
  return true;
};

export const openSettings = async (): Promise<boolean> => false;

/** "?link=" in the page's address stands for the link that started the app. It is taken once: a reload starts plainly. */
export async function getInitialUrl(): Promise<string | null> {
  const page = new URL(location.href);
  const link = page.searchParams.get('link');
  if (link) {
    page.searchParams.delete('link');
    history.replaceState(history.state, '', page);
  }
  return link;
}

export function onUrl(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
