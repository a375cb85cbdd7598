/*
 * Draws the history entry for redeemed points, with the coin received as the amount and the number
 * of points spent beneath it.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { HistoryLine } from './HistoryLine.tsx';

/** Points became a coin. */
export function RewardRedeemed({ transaction: { time, data } }: { transaction: WalletTransaction }) {
  const { text2 } = useThemeColors();
  const { t, formatNumber } = useLocale();
  // The size counts points and the price is what one point brought in the quote currency: 500
  // points at 0.01 show as 5. If either is missing, the product is NaN rather than a false zero.
  const { quoteCurrency, size = Number.NaN, price = Number.NaN } = data;
  return (
    <HistoryLine
      label={t('rewards.redeemed')}
      time={time}
      coin={useTovraCoinBySymbol(quoteCurrency)}
      size={size * price}
    >
      <VLText textStyle="small" color={text2} textAlign="right" numberOfLines={2}>
        {t('rewards.withNPoints', { n: formatNumber(size) })}
      </VLText>
    </HistoryLine>
  );
}
