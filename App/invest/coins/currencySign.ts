import { lookUp } from '../../core/data.ts';

/** The signs of coins that no currency formatter knows, and of currencies that it writes as their code. */
const fallbacks: Record<string, string> = {
  BTC: '₿',
  ETH: 'Ξ',
  USD: '$',
  EUR: '€',
  GBP: '£',
  AUD: '$',
  HKD: '$',
  SGD: '$',
  TRY: '₺',
  ZAR: 'R',
  CAD: '$',
  CHF: 'CHF',
};

/** The sign that an American text gives a currency. Its bare code counts as one only when `allowCode` says so. */
export function getCurrencySign(code: string, allowCode = false): string | undefined {
  if (code === 'JPY') return '¥';
  try {
    const zero = new Intl.NumberFormat('en-US', { style: 'currency', currency: code, minimumFractionDigits: 2 });
    const sign = zero.format(0).replace('0.00', '').replace(/\s+/, '');
    return sign === code && !allowCode ? undefined : sign;
  } catch {
    return undefined;
  }
}

export const getCoinSign = (id: string, fiat: boolean | undefined) =>
  getCurrencySign(id, fiat) ?? lookUp(fallbacks, id);
