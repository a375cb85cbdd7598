import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lookUp } from '../../core/data.ts';
import { liveRegion } from '../../device/screenReader.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Price } from '../../ui/price/Price.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAnnouncement } from '../../ui/utils/useAnnouncement.ts';
import type { OtcQuote } from '../quotes/types.ts';

interface Props {
  quote?: OtcQuote;
  isExpired: boolean;
  /** Why there is no price, or none that can be taken; "" when nobody knows. */
  problem?: string;
  refresh: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What the exchange's own words mean, where the app has better ones. */
const explained: Record<string, string> = { 'Size too small': 'trading.orderTooSmall' };

/** The text for a refused quote. Without a reason, it could be tried again. */
export const getProblemKey = (problem: string) =>
  problem ? (lookUp(explained, problem) ?? problem) : 'trading.orderError';

/** The price, or what is wrong with it. There is room below, so that nothing moves. */
export function QuoteMessage({ quote, isExpired, problem, refresh, style }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const quoteCoin = useTovraCoinBySymbol(quote?.quoteCoin);
  const isWrong = problem !== undefined;
  const trouble = isWrong ? t(getProblemKey(problem)) : isExpired ? t('quoteExpired') : undefined;
  useAnnouncement(trouble);
  const canAskAgain = isWrong ? problem === '' : isExpired;
  return (
    <View {...liveRegion} style={[styles.place, style]}>
      <VLText textStyle="small" numberOfLines={3} style={isWrong ? styles.problem : styles.text}>
        {trouble ??
          (quote && (
            <>
              {`1 ${quote.baseCoin} = `}
              <Price coin={quoteCoin} useAbbreviation={false}>
                {quote.price}
              </Price>
            </>
          ))}
      </VLText>
      {canAskAgain && (
        <Touchable onPress={refresh}>
          <VLText textStyle="smallBold" color={colors.foreground}>
            {t('refresh')}
          </VLText>
        </Touchable>
      )}
    </View>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    place: { minHeight: small ? 28 : 32, flexDirection: 'row', alignItems: 'flex-start', gap: space[8] },
    text: { flexShrink: 1, color: colors.text2 },
    problem: {
      flexShrink: 1,
      color: colors.down,
      // The red is weak on white.
      ...(colors.theme === 'light' && { fontFamily: textStyles.smallBold.fontFamily }),
    },
  });
