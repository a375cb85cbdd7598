import { useAppSelector } from '../../core/store/hooks.ts';
import { selectPortfolioDisplayCurrency } from '../../track/portfolios/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { safelyGetCurrencySign } from '../../ui/price/currencySign.ts';

/** Writes an amount in the selected portfolio's display currency: its sign, and the figure. */
export function useAmountText() {
  const currency = useAppSelector(selectPortfolioDisplayCurrency);
  const { formatPrice } = useLocale();
  return (value: number) =>
    [
      `${value < 0 ? '-' : ''}${safelyGetCurrencySign(currency)}`,
      formatPrice(value, { isFiat: currency?.fiat ?? false, useAbbreviation: true, useGrouping: true }),
    ] as const;
}
