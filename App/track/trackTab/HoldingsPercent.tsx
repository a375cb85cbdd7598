import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { isZeroPercent } from '../../ui/locale/numbers.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText, type VLTextProps } from '../../ui/text/VLText.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CoinWatchWithPrice } from '../coinWatches/types.ts';
import { selectTotalValueThunk } from '../portfolios/value.ts';
import { usePortfolioCardColor } from './cardColor.ts';

interface Props extends Omit<VLTextProps, 'children'> {
  coinWatch: Pick<CoinWatchWithPrice, '_forcedDisplayHoldingsCurrent'>;
  portfolioId: string;
}

/** A coin's share of its portfolio. A debt has a minus, also where a whole portfolio is below zero. */
export function HoldingsPercent({ coinWatch, portfolioId, style, ...rest }: Props) {
  const { rules } = useThemeColors();
  const { formatPercentage } = useLocale();
  const total = useAppSelector(selectTotalValueThunk)(portfolioId);
  const cardColor = usePortfolioCardColor(portfolioId);
  const holdings = coinWatch._forcedDisplayHoldingsCurrent;
  const share = Math.abs(holdings / (total || holdings));
  const isDebt = holdings < 0 && !isZeroPercent(share);
  return (
    <View style={styles.share}>
      <VLText numberOfLines={1} {...rest} style={[tabular, style]}>
        {isDebt && '-'}
        {formatPercentage(share)}
      </VLText>
      <View style={[styles.bar, { backgroundColor: rules }]}>
        <View
          style={[
            styles.filling,
            { width: `${isDebt ? 0 : Math.min(100, share * 100) || 0}%`, backgroundColor: cardColor },
          ]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  share: { alignItems: 'flex-end', gap: space[4] },
  bar: { width: 80, height: 4, alignItems: 'flex-end', borderRadius: radius.pill, overflow: 'hidden' },
  filling: { height: 4, borderRadius: radius.pill },
});
