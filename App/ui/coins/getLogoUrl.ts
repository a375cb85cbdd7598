import type { Coin } from '../../markets/coins/types.ts';
import { light } from '../theme/palettes.ts';

/** Without a dark logo, the light one stands in both themes. */
export const getLogoUrl = (coin: Pick<Coin, 'logoLight' | 'logoDark'> | undefined, theme?: string) =>
  (theme === light ? undefined : coin?.logoDark?.cdnUrl) || coin?.logoLight?.cdnUrl;
