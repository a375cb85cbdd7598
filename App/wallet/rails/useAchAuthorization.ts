/*
 * Fills the translated authorization text with the holder's name, the company for the user's
 * region, the current date and the amount. It works through hooks, so it must be called while a
 * component renders.
 */
import { useLegalPages } from '../../account/registration/useLegalPages.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';

/** What the holder of a bank account agrees to before money is moved from it or to it. */
export function useAchAuthorization(holder: string | undefined, assetSymbol: string, size: number): string {
  // At least two decimals are shown, and up to twenty, so a small fraction is not rounded away.
  // With the sign "$" a size of 5 reads "$5.00", and without a known sign "5.00 USD".
  const { t, formatDateTime, formatNumber } = useLocale();
  const { company } = useLegalPages(useAppSelector(selectTovraRegion));
  const sign = useTovraCoinBySymbol(assetSymbol)?.currencySign;
  const digits = formatNumber(size, { minimumFractionDigits: 2, maximumFractionDigits: 20 });
  return t('circleACH.authorization', {
    displayName: holder ?? '',
    exchangeName: company,
    date: formatDateTime(Date.now(), 'MMM D, YYYY'),
    size: sign ? `${sign}${digits}` : `${digits} ${assetSymbol}`,
  });
}
