import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CirclePaymentRecord } from '../../wallet/wallets/records.ts';
import { countDaysLeft, useHoldDays } from './heldDeposits.ts';

interface Props {
  deposit: CirclePaymentRecord;
  style?: StyleProp<ViewStyle>;
}

/** A deposit, and how long it still has to stay. */
export function PendingDepositItem({ deposit, style }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t, formatNumber, formatDateTime } = useLocale();
  const days = countDaysLeft(deposit, useHoldDays(), Date.now());
  return (
    <View style={[styles.item, style]}>
      <View style={styles.line}>
        <VLText textStyle="pBold" color={foreground}>
          {`$${formatNumber(deposit.size ?? 0)}`}
        </VLText>
        <VLText textStyle="p" color={foreground}>
          {days > 1 ? t('deposit.approxNDays', { n: days }) : t('deposit.approx1Day')}
        </VLText>
      </View>
      {deposit.time && (
        <VLText textStyle="small" color={text2}>
          {formatDateTime(normalizeIsoDate(deposit.time), 'MMM D, YYYY')}
        </VLText>
      )}
    </View>
  );
}

/** Over the items. */
export function PendingDepositHeading({ style }: { style?: StyleProp<ViewStyle> }) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={[styles.line, style]}>
      <VLText textStyle="small" color={text2}>
        {t('history.deposit')}
      </VLText>
      <VLText textStyle="small" color={text2}>
        {t('deposit.withdrawableIn')}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignSelf: 'stretch', gap: space[2], paddingVertical: space[12] },
  line: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', gap: space[12] },
});
