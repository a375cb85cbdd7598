import type { RedeemedPromo } from '../../core/promo/actions.ts';
import type { FailurePayload } from '../../core/requests/types.ts';

const refusals = [
  ['Active promotion not found', 'promo.invalidPromoCode'],
  ['Max redeemed for this user', 'promo.youHaveAlreadRedeemedThisCodeTheMaxNumberOfTimes'],
  ['Max redeemed for this promo', 'promo.promoCodeNoLongerValid'],
] as const;

/** Our own words for a refusal of the exchange; nothing for one that it does not usually give. */
export function getRefusal(failure: FailurePayload): string | undefined {
  const text = failure.name === 'ApiError' ? (failure.response.error ?? '') : '';
  return refusals.find(([phrase]) => text.includes(phrase))?.[1];
}

/** What a code has brought, and so what comes next: its coin's page, or the festival's greeting. */
export type Redemption = { kind: 'nft'; isFestival: boolean } | { kind: 'coin'; coin?: string } | { kind: 'other' };

export function getRedemption({ promo, redeemed }: RedeemedPromo = {}): Redemption {
  if (promo?.type === 'nft-drop')
    return { kind: 'nft', isFestival: promo.name?.startsWith('Rivazedar x Tovra Weekend') ?? false };
  return promo?.type === 'crypto' ? { kind: 'coin', coin: redeemed?.coin } : { kind: 'other' };
}

/** The festival asks for an agreement to its own terms. */
export const isFestivalCode = (code: string) => code.startsWith('Rivazedar-');
