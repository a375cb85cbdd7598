/*
 * Draws one history entry for money taken back after a failed deposit, shown as an amount that
 * left the wallet. The transaction's time, base currency and size go to HistoryLine, which lays
 * them out, and a short reason stands under the amount. Pressing the line opens a global dialog.
 */
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { HistoryLine } from './HistoryLine.tsx';

/** The exchange took back what a failed deposit had paid for. */
export function CollateralConversion({ transaction: { time, data } }: { transaction: WalletTransaction }) {
  const dispatch = useAppDispatch();
  const { color8, text2 } = useThemeColors();
  const { t } = useLocale();
  // The record's size is negated, since HistoryLine reads a negative size as money that left: 25
  // becomes -25. A missing size becomes NaN and not 0, so an unknown amount is not passed on as a
  // real zero.
  return (
    <HistoryLine
      label={t('wallet.autoDebit')}
      mark={<Icon name="info" size={14} color={color8} />}
      time={time}
      coin={useTovraCoinBySymbol(data.baseCurrency)}
      size={-(data.size ?? Number.NaN)}
      onPress={() => dispatch(showGlobalDialog('collateralConversionDepositFailureDialog'))}
    >
      <VLText textStyle="small" color={text2} textAlign="right" numberOfLines={2}>
        {t('wallet.dueToCollateralConversion')}
      </VLText>
    </HistoryLine>
  );
}
