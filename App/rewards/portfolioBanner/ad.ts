import { toMillis } from '../../core/settings/banners.ts';
import type { StoredBanner } from '../../core/settings/types.ts';

export const BANNER_TYPE = { STANDARD: 'standard', ICO: 'ico' } as const;
export type BANNER_TYPE = (typeof BANNER_TYPE)[keyof typeof BANNER_TYPE];

const DAY = 86_400;
const longestShow = 14 * DAY;

/** The banner file as the screen needs it: in the app's language, and with what it leaves out. */
export function readAd(banner: StoredBanner, language: string | null | undefined) {
  const localized = (field: string) => banner[`${language}_${field}`] ?? banner[field];
  const text = (value: unknown) => (typeof value === 'string' ? value : undefined);
  const texts = (field: string) => {
    const value = localized(field);
    return Array.isArray(value) ? (value as string[]) : [];
  };
  const number = (value: unknown, otherwise: number) => (typeof value === 'number' ? value : otherwise);
  return {
    key: banner.key ?? '',
    type: banner.type === BANNER_TYPE.ICO ? BANNER_TYPE.ICO : BANNER_TYPE.STANDARD,
    start: toMillis(banner.icoStartDate) / 1000,
    end: toMillis(banner.icoEndDate) / 1000,
    firstSeen: banner.firstSeenDateInSeconds ?? 0,
    longestShow: number(banner.maxShowDurationInSeconds, longestShow),
    offersCoinAtEnd: banner.showModalAtEnd === true,

    title: text(localized('title')) ?? '',
    analyticsTitle: text(banner.analyticsTitle),
    url: text(banner.url) ?? '',
    phaseOneText: texts('phaseOneTextArray')[banner.phaseOneTextArrayIndex ?? 0] ?? '',
    phaseTwoText: texts('phaseTwoTextArray')[banner.phaseTwoTextArrayIndex ?? 0] ?? '',
    buttonText: text(localized('buttonText')),
    menuTitleText: text(localized('menuTitleText')) ?? '',
    menuMainText: text(localized('menuMainText')),
    factsModalTitle: text(localized('factsModalTitle')),
    facts: texts('factsArray'),
    factsBulletColor: text(banner.factsBulletColor),
    modalTitle: text(banner.modalTitle),
    modalImageUrl: text(banner.modalImageUrl),

    coinId: text(banner.coinId) ?? '',
    coinName: text(banner.coinName) ?? '',
    coinSymbol: text(banner.coinSymbol) ?? '',
    showCoinWatch: banner.showCoinWatch !== false,
  };
}
export type Ad = ReturnType<typeof readAd>;

/** How the ad looks. In the dark theme, what is not given for it is taken from the light one. */
export function readAdStyle(banner: StoredBanner, isLight: boolean) {
  const themed = (field: string) => banner[`${field}${isLight ? 'Light' : 'Dark'}`];
  const picture = (field: string) => (themed(field) ?? banner[`${field}Light`]) as string | undefined;
  const number = (field: string, otherwise: number) => (banner[field] as number | undefined) ?? otherwise;
  const color = (field: string, otherwise = '#FFFFFF') => (banner[field] as string | undefined) ?? otherwise;
  return {
    backgroundColor: (themed('backgroundColor') as string[] | undefined)?.[0],
    textColor: (themed('titleColor') as string | undefined) ?? '#FFFFFF',
    picture: {
      url: picture('bannerImageUrl'),
      width: number('bannerImageWidth', 26),
      height: number('bannerImageHeight', 26),
    },
    backdrop: {
      url: picture('backgroundImageUrl'),
      size: number('backgroundImageSize', 85),
      opacity: number('backgroundImageOpacity', 0.1),
      rotation: number('backgroundImageRotation', 10),
    },
    button: {
      borderRadius: number('learnMoreBorderRadius', 30),
      borderColor: color('learnMoreBorderColor'),
      color: color('learnMoreTextColor'),
    },
    overflowColor: color('overflowColor', 'white'),
  };
}

/** What the button counts down: to the start of a sale, or to the end of any other campaign. */
export function getSecondsRemaining({ type, start, end }: Pick<Ad, 'type' | 'start' | 'end'>, now: number) {
  if (type === BANNER_TYPE.ICO) return start - now;
  return start > now ? 0 : end - now;
}

/** The texts of the first phase are those from before the start. */
export const isPhaseOne = (ad: Pick<Ad, 'type' | 'start' | 'end'>, now: number) =>
  ad.type === BANNER_TYPE.ICO ? getSecondsRemaining(ad, now) > 0 : getSecondsRemaining(ad, now) === 0;

const states = { ico: ['Pre-sale', 'Sale'], standard: ['Standard', 'Countdown Clock'] } as const;
export const getAdState = (ad: Ad, now: number) => states[ad.type][isPhaseOne(ad, now) ? 0 : 1];

/** "1d 03h 46m" */
export function formatCountdown(seconds: number) {
  const padded = (value: number) => String(value).padStart(2, '0');
  const minutes = Math.floor(seconds / 60);
  return `${Math.floor(minutes / 1440)}d ${padded(Math.floor(minutes / 60) % 24)}h ${padded(minutes % 60)}m`;
}

/** Why a banner has to go now, if it does. */
export function findRemoval({ end, firstSeen, longestShow }: Ad, now: number): 'ended' | 'shownLongEnough' | undefined {
  if (now > end) return 'ended';
  return now - firstSeen > longestShow ? 'shownLongEnough' : undefined;
}
