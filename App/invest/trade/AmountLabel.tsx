import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { Amount } from '../../ui/price/Amount.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { roundLimit } from '../../withdraw/send/amounts.ts';
import type { TovraCoin } from '../coins/types.ts';

interface Props {
  text: string;
  /** At the right: a text, or figures that go on in its line. */
  note?: ReactNode;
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
      <VLText textStyle="small" numberOfLines={1} style={isWrong ? styles.wrong : styles.note}>
        {note}
      </VLText>
    </View>
  );
}

/** What can be spent of a coin: as much as is shown can be typed, and is there. */
export function AvailableAmount({ coin, children }: { coin: TovraCoin | undefined; children: number }) {
  const { formatFiatCurrency, formatNumber } = useLocale();
  const format = (size: number) => {
    const amount = roundLimit(size, 'max', coin?.fiat ? 2 : 8);
    return coin?.fiat ? formatFiatCurrency(amount) : formatNumber(amount, { maximumFractionDigits: 8 });
  };
  return (
    <Amount coin={coin} format={format}>
      {children}
    </Amount>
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
    note: { flexShrink: 1, color: colors.text2 },
    wrong: {
      flexShrink: 1,
      color: colors.down,
      ...(colors.theme === 'light' && { fontFamily: textStyles.smallBold.fontFamily }),
    },
  });
