import { environment } from '../core/environment.ts';

/** In a browser: opens a vendor's page in a window of its own. What it says; null once it was closed. */
export function askInWindow(path: string, query: Record<string, string> = {}): Promise<Record<string, string> | null> {
  const page = `${environment.vendorPagesUrl}/${path}?${new URLSearchParams(query)}`;
  const vendor = window.open(page, '_blank', 'popup,width=420,height=640');
  if (!vendor) return Promise.resolve(null);
  return new Promise((resolve) => {
    const end = (answer: Record<string, string> | null) => {
      clearInterval(watch);
      window.removeEventListener('message', listen);
      vendor.close();
      resolve(answer);
    };
    const listen = ({ source, origin, data }: MessageEvent) => {
      if (source === vendor && origin === new URL(page).origin) end(JSON.parse(data));
    };
    const watch = setInterval(() => vendor.closed && end(null), 300);
    window.addEventListener('message', listen);
  });
}
