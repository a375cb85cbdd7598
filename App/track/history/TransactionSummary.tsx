import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type IllustrationName, ThemedIllustration } from '../../images/ThemedIllustration.tsx';
import type { Coin } from '../../markets/coins/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { type TextStyleName, tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { QuantityText } from '../trackTab/QuantityText.tsx';
import { toTime } from '../transactionForm/dates.ts';

const pictureSize = 30;
/** Where the texts beside the picture begin. */
export const textEdge = edge.coin + pictureSize + space[12];

interface Props {
  /** None where the summary stands inside a row that has one. */
  picture?: IllustrationName;
  title: ReactNode;
  /** On the right, with the symbol of its coin. */
  quantity: number;
  coin?: Coin | null;
  quantityTextStyle?: TextStyleName;
  /** Stands in place of the date. */
  caption?: string;
  dateTransacted: string;
  /** Under the amount. */
  counterAmount?: ReactNode;
  /** Only while the row is closed: open, it shows the note in full. */
  note?: string | null;
}

/** What a closed row tells of its transaction. */
export function TransactionSummary({
  picture,
  title,
  quantity,
  coin,
  quantityTextStyle = 'pBold',
  caption,
  dateTransacted,
  counterAmount,
  note,
}: Props) {
  const { foreground, text2 } = useThemeColors();
  const { formatDateTime } = useLocale();
  return (
    <View style={styles.row}>
      {picture ? (
        <ThemedIllustration name={picture} width={pictureSize} height={pictureSize} />
      ) : (
        <View style={styles.gap} />
      )}
      <View style={styles.texts}>
        <View style={styles.line}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={2} style={styles.start}>
            {title}
          </VLText>
          <QuantityText
            textStyle={quantityTextStyle}
            quantity={quantity}
            displayCoin={coin}
            isFiat={coin?.fiat}
            numberOfLines={1}
            style={[tabular, styles.end]}
          />
        </View>
        <View style={styles.line}>
          <VLText textStyle="xs" color={text2} numberOfLines={2} style={styles.start}>
            {caption ?? formatDateTime(toTime(dateTransacted), 'MMM DD, YYYY hh:mm a')}
          </VLText>
          {counterAmount}
        </View>
        {note ? (
          <VLText textStyle="xs" color={text2} numberOfLines={2} style={styles.note}>
            {note}
          </VLText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[12], paddingHorizontal: edge.coin, paddingVertical: space[12] },
  gap: { width: pictureSize },
  texts: { flex: 1, gap: space[2] },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: space[12] },
  start: { flexShrink: 1 },
  end: { flexShrink: 0 },
  note: { marginTop: space[12] },
});
