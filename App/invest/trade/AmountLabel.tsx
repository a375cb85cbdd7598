/*
 * Provides the line above an amount's box and the function that writes a spendable amount for it.
 * The two meet in the parent, which puts the written amount into the note.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { useCoinDisplayProps } from '../../ui/price/useCoinDisplayProps.ts';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import type { TovraCoin } from '../coins/types.ts';

interface Props {
  text: string;
  /** At the right. What is wrong is also said. */
  note?: string;
  /**
   * Makes the note an alert to assistive technology and gives it the down colour.
   */
  isWrong?: boolean;
}

/** The words above an amount's box: together they read as a sentence. */
export function AmountLabel({ text, note, isWrong = false }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      <VLText textStyle="small" color={colors.text2}>
        {text}
      </VLText>
      <VLText
        role={isWrong ? 'alert' : undefined}
        textStyle="small"
        numberOfLines={1}
        style={isWrong ? styles.wrong : styles.note}
      >
        {note}
      </VLText>
    </View>
  );
}

/** Writes what can be spent of a coin, NaN while that is not known. As much as is shown can be typed. */
export function useWriteAvailable(coin: TovraCoin | undefined) {
  const { formatFiatCurrency, formatNumber } = useLocale();
  const { currencySign = '', displaySymbol } = useCoinDisplayProps(coin);
  // The hooks run once per render for the coin, and the function returned can then be called with
  // any size.
  return (size: number) => {
    // Must come before the formatting, since NaN would pass through Math.abs and reach the
    // formatters.
    if (Number.isNaN(size)) return PRICE_FALLBACK_SYMBOL;
    // The sign is taken off here and put back in front of the currency sign, so with "$" a size of
    // -12.5 starts with "-$" and not "$-".
    const amount = Math.abs(size);
    const digits = coin?.fiat ? formatFiatCurrency(amount) : formatNumber(amount, { maximumFractionDigits: 8 });
    // A missing currency sign adds nothing, and a missing display symbol leaves no trailing space.
    return [`${size < 0 ? '-' : ''}${currencySign}${digits}`, displaySymbol].filter(Boolean).join(' ');
  };
}

/**
 * Both kinds of note may shrink, so a long one is cut to its line beside the text. The light theme
 * also sets a wrong note in bold.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: space[12],
      marginHorizontal: edge.text + space[8],
      marginBottom: space[8],
    },
    note: { flexShrink: 1, color: colors.text2 },
    wrong: {
      flexShrink: 1,
      color: colors.down,
      ...(colors.theme === 'light' && { fontFamily: textStyles.smallBold.fontFamily }),
    },
  });
