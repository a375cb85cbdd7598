import { environment } from '../../core/environment.ts';

/** Only our own schemes and web sites, the host compared whole: "tovra.example.evil.com" is somebody else. */
export function isOwnLink(link: string): boolean {
  const { dotComUrl, tovraComUrl, tovraScheme, tovraUsUrl, vellarinScheme } = environment;
  try {
    const { protocol, origin } = new URL(link);
    if ([vellarinScheme, tovraScheme].some((scheme) => protocol === `${scheme}:`)) return true;
    return [dotComUrl, tovraComUrl, tovraUsUrl].some((site) => new URL(site).origin === origin);
  } catch {
    return false;
  }
}
