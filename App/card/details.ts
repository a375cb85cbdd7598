import type { SwipeCardDetailsRecord } from './types.ts';

/** The card's data as they stand on it; empty texts for what is not known. */
export const formatCardDetails = (details?: SwipeCardDetailsRecord | null) => {
  const { number, expiry, cvv, physical } = details ?? {};
  return {
    number: number ? [0, 4, 8, 12].map((at) => number.slice(at, at + 4)).join(' ') : '',
    expiry: expiry ? `${expiry.slice(0, 2)} / ${expiry.slice(2, 4)}` : '',
    cvv: cvv ?? '',
    physical: physical === true,
  };
};

const HIDDEN_GROUPS = '**** **** **** ';

export interface CardFaceText {
  number: string;
  expiry: string;
  cvv: string;
  physical: boolean;
  /** What a press on the number copies: all of it, whatever the face shows. */
  copied: string;
  isCopyOffered: boolean;
}

/** A physical card keeps its secrets to itself: they stand on the card. */
export function getCardFace(
  details: SwipeCardDetailsRecord | null | undefined,
  { isRevealed, isWhitelisting }: { isRevealed: boolean; isWhitelisting: boolean },
): CardFaceText {
  const { number, expiry, cvv, physical } = formatCardDetails(details);
  const isKnown = !!number;
  const isClear = isKnown && isRevealed && !physical;
  return {
    number: isClear ? number : HIDDEN_GROUPS + (number.slice(-4) || '****'),
    cvv: isClear ? cvv : '***',
    expiry: isKnown ? expiry : '**/**',
    physical,
    copied: number || `${HIDDEN_GROUPS}****`,
    isCopyOffered: !physical && !isWhitelisting,
  };
}

export const isCvv = (text: string) => /^\d{3}$/.test(text);
export const isPin = (text: string) => /^\d{4}$/.test(text);
