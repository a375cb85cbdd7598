import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { Price } from '../../ui/price/Price.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectAreCoinWatchesKnownThunk } from '../coinWatches/selectors.ts';
import { selectPortfolioDisplayCurrencyThunk, selectPortfolioNameByIdThunk } from '../portfolios/selectors.ts';
import { selectTotalValueThunk } from '../portfolios/value.ts';
import { usePortfolioCardColor } from './cardColor.ts';

interface Props {
  portfolioId: string;
}

/** A portfolio in a list of portfolios. */
export function PortfolioMiniRow({ portfolioId }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const name = useAppSelector(selectPortfolioNameByIdThunk)({ portfolioId });
  const currency = useAppSelector(selectPortfolioDisplayCurrencyThunk)(portfolioId);
  const areCoinsKnown = useAppSelector(selectAreCoinWatchesKnownThunk)(portfolioId);
  const total = useAppSelector(selectTotalValueThunk)(portfolioId);
  const backgroundColor = usePortfolioCardColor(portfolioId);
  return (
    <View style={styles.row}>
      <View style={[styles.mark, { backgroundColor }]} />
      <View style={styles.texts}>
        <VLText textStyle="H6" color={foreground} numberOfLines={1}>
          {name}
        </VLText>
        <Balance textStyle="xs" color={text2} numberOfLines={1}>
          <Price coin={currency} allowCryptoCurrencySigns>
            {areCoinsKnown ? total : undefined}
          </Price>
          <VLText>{tLegacy('hide_balance_hidden')}</VLText>
        </Balance>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  mark: { width: 24, height: 24, borderRadius: 12 },
  texts: { flexShrink: 1, gap: space[2] },
});
