/*
 * Lays out a history entry with label, optional mark and date on the left, and the amount with
 * anything under it on the right. HistoryState is a ready-made child for the right side that tells
 * how a transfer stands. The rows for single kinds of transactions choose the contents, while the
 * date format, amount style and spacing are kept here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import type { DisplayCoin } from '../../ui/price/currencySign.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { PaidAmount } from '../PaidAmount.tsx';
import type { TransferState } from './transferState.ts';

interface Props {
  label: string;
  /** Stands behind the label. */
  mark?: ReactNode;
  /**
   * Passed through normalizeIsoDate before it is formatted, and shown as a day without the hour.
   */
  time: string;
  coin?: DisplayCoin;
  /** Negative for what left. */
  size?: number;
  /** Under the amount. */
  children?: ReactNode;
  /**
   * Without it the line is disabled and loses its link role, so it is not announced as something
   * to press.
   */
  onPress?: () => void;
}

/** An entry of a history. */
export function HistoryLine({ label, mark, time, coin, size, children, onPress }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { formatDateTime } = useLocale();
  return (
    <Touchable role={onPress ? 'link' : 'none'} disabled={!onPress} onPress={onPress} style={styles.line}>
      <View style={styles.left}>
        <View style={styles.label}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={2} style={styles.text}>
            {label}
          </VLText>
          {mark}
        </View>
        <VLText textStyle="small" color={text2}>
          {formatDateTime(normalizeIsoDate(time), 'MMM D, YYYY')}
        </VLText>
      </View>
      <View style={styles.right}>
        <PaidAmount coin={coin} textStyle="pBold" color={foreground} adjustsFontSizeToFit style={tabular}>
          {size}
        </PaidAmount>
        {children}
      </View>
    </Touchable>
  );
}

/** What has become of money that is on its way, or never arrived. */
export function HistoryState({ state }: { state: TransferState | undefined }) {
  const { color8, down, theme } = useThemeColors();
  const { t } = useLocale();
  // Callers may pass on an undefined state as it is; nothing is then drawn under the amount.
  if (!state) return null;
  return (
    // Both colours are weak on white.
    <VLText
      textStyle={theme === light ? 'smallBold' : 'small'}
      color={state.isBad ? down : color8}
      textAlign="right"
      numberOfLines={2}
    >
      {t(state.text, state.values)}
    </VLText>
  );
}

/**
 * The line has a minimum height and not a fixed one, because the label and the state may each wrap
 * to two lines. The right side is capped at 65 percent, so a long amount leaves at least about a
 * third for the label. The label text may shrink, which keeps the mark behind it in view.
 */
const styles = StyleSheet.create({
  line: {
    minHeight: heights.rowWatch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  // Where both sides are long, both give way.
  left: { flexGrow: 1, flexShrink: 1, gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
  text: { flexShrink: 1 },
  right: { flexShrink: 1, maxWidth: '65%', alignItems: 'flex-end', gap: 2 },
});
