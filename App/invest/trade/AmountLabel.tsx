import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { CurrencyText } from '../../ui/price/CurrencyText.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import type { TovraCoin } from '../coins/types.ts';

interface Props {
  text: string;
  /** What can be spent, at the right. */
  available?: { label: string; size: number; coin: TovraCoin | undefined; isExceeded?: boolean };
}

/** The words above an amount's box: together they read as a sentence. */
export function AmountLabel({ text, available }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { formatFiatCurrency, formatQuantity } = useLocale();
  const write = (size: number) =>
    available?.coin?.fiat ? formatFiatCurrency(size) : formatQuantity(size, { useAbbreviation: false });
  return (
    <View style={styles.row}>
      <VLText textStyle="small" color={colors.text2}>
        {text}
      </VLText>
      {available && (
        <VLText textStyle="small" numberOfLines={1} style={available.isExceeded ? styles.exceeded : styles.available}>
          {available.label}
          <CurrencyText coin={available.coin} negative={available.size < 0}>
            {write(Math.abs(available.size))}
          </CurrencyText>
        </VLText>
      )}
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: space[12],
      marginHorizontal: edge.text + space[8],
      marginBottom: space[8],
    },
    available: { flexShrink: 1, color: colors.text2 },
    exceeded: {
      flexShrink: 1,
      color: colors.down,
      ...(colors.theme === 'light' && { fontFamily: textStyles.smallBold.fontFamily }),
    },
  });
