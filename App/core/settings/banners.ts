import { normalizeIsoDate } from '../dates.ts';
import type { BannerRecord, Banners, DateField, StoredBanner } from './types.ts';

/** An absent date is the start of 1970; one that cannot be read is NaN, which no comparison lets through. */
export const toMillis = (date: DateField | undefined): number => {
  if (date === undefined) return 0;
  return new Date(typeof date === 'string' ? normalizeIsoDate(date) : date).getTime();
};

const nextIndex = (index = 0, texts: string[] = []) => (index + 1 > texts.length - 1 ? 0 : index + 1);

function refresh(stored: StoredBanner, record: BannerRecord, now: number): StoredBanner {
  const isPhaseOne = toMillis(record.icoStartDate) > now;
  const { phaseOneTextArrayIndex = 0, phaseTwoTextArrayIndex = 0 } = stored;
  return {
    ...stored,
    ...record,
    phaseOneTextArrayIndex: isPhaseOne
      ? nextIndex(phaseOneTextArrayIndex, stored.phaseOneTextArray)
      : phaseOneTextArrayIndex,
    phaseTwoTextArrayIndex: isPhaseOne
      ? phaseTwoTextArrayIndex
      : stored.previousPhaseIsPhaseOne
        ? 0
        : nextIndex(phaseTwoTextArrayIndex, stored.phaseTwoTextArray),
    previousPhaseIsPhaseOne: isPhaseOne,
  };
}

/** `draws` holds a random number from [0, 1) for each banner of the file: it places those seen for the first time. */
export function mergeBanners(
  stored: Banners,
  file: Record<string, BannerRecord>,
  now: number,
  draws: Record<string, number>,
): Banners {
  const merged = { ...stored };
  for (const [key, record] of Object.entries(file)) {
    const known = Object.hasOwn(stored, key) ? stored[key] : undefined;
    if (known) merged[key] = refresh(known, record, now);
    else if (toMillis(record.icoEndDate) > now)
      merged[key] = {
        ...record,
        key,
        phaseOneTextArrayIndex: 0,
        phaseTwoTextArrayIndex: 0,
        previousPhaseIsPhaseOne: toMillis(record.icoStartDate) > now,
        firstSeenDateInSeconds: now / 1000,
        removed: false,
        position: (draws[key] ?? 1) <= (record.showTopPercentange ?? 0) ? 'top' : 'bottom',
      };
  }
  return merged;
}

function allowsCountry({ whitelistCountry = [], blacklistCountry = [] }: BannerRecord, country: string) {
  return (!whitelistCountry?.length || whitelistCountry.includes(country)) && !blacklistCountry?.includes(country);
}

/** The first banner, in the order in which they were taken up, that may be shown now in this country. */
export function findActiveBanner(banners: Banners, country: string, now: number): StoredBanner | undefined {
  return Object.values(banners).find(
    (banner) =>
      banner.active === true &&
      !banner.removed &&
      now > toMillis(banner.beginDate) &&
      now < toMillis(banner.icoEndDate) &&
      allowsCountry(banner, country),
  );
}
