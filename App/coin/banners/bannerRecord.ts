import type { BannerRecord } from '../../markets/coins/types.ts';
import { light } from '../../ui/theme/palettes.ts';

/** A banner as the server writes it. It leaves out what it does not need. */
interface CoinBannerRecord {
  id?: string;
  name?: string;
  title?: string;
  url?: string;
  backgroundColorLight?: string[];
  backgroundColorDark?: string[];
  titleColorLight?: string;
  titleColorDark?: string;
  bannerImageUrlLight?: string;
  bannerImageUrlDark?: string;
  backgroundImageUrlLight?: string;
  backgroundImageUrlDark?: string;
  backgroundImageSize?: number;
  backgroundImageOpacity?: number;
  backgroundImageRotation?: number;
}

/** What one theme shows of a banner; nothing when there is none. */
export function readBanner(record: BannerRecord, theme?: string) {
  if (!Object.keys(record).length) return undefined;
  const banner = record as CoinBannerRecord;
  const isLight = theme === light;
  return {
    id: banner.id ?? '',
    name: banner.name ?? '',
    title: banner.title ?? '',
    url: banner.url ?? '',
    colors: (isLight ? banner.backgroundColorLight : banner.backgroundColorDark) ?? [],
    titleColor: (isLight ? banner.titleColorLight : banner.titleColorDark) ?? '#FFFFFF',
    // Pictures for the night are made only where the others don't do.
    image: (!isLight && banner.bannerImageUrlDark) || banner.bannerImageUrlLight,
    backgroundImage: (!isLight && banner.backgroundImageUrlDark) || banner.backgroundImageUrlLight,
    backgroundImageSize: banner.backgroundImageSize ?? 100,
    backgroundImageOpacity: banner.backgroundImageOpacity ?? 0.1,
    backgroundImageRotation: banner.backgroundImageRotation ?? 45,
  };
}

/** A gradient takes two colours at least. */
export function gradientOf(colors: string[], fallback: string): [string, string, ...string[]] {
  const [first = fallback, second = first, ...rest] = colors;
  return [first, second, ...rest];
}
