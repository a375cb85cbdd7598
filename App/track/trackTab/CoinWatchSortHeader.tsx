import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { updatePortfolioCoinWatchSort } from '../portfolios/actions.ts';
import { selectPortfolioSortDirectionByIdThunk, selectPortfolioSortTypeByIdThunk } from '../portfolios/selectors.ts';
import { sortDirections, sortTypes } from '../portfolios/types.ts';
import { coinWatchColumns } from './layout.ts';

interface Props {
  portfolioId: string;
  disableTouchEvents?: boolean;
}

const bellColumn = coinWatchColumns[3];
const columns = [
  { sortType: sortTypes.NAME, label: 'home_coin', style: coinWatchColumns[0] },
  { sortType: sortTypes.PRICE_CHANGE, label: 'home_price', style: coinWatchColumns[1] },
  { sortType: sortTypes.HOLDINGS, label: 'home_holdings', style: coinWatchColumns[2] },
] as const;

/** The arrow shows the order there is, or the one that a tap would begin with. */
function arrowOf(sortType: sortTypes, direction?: string): GlyphName {
  if (direction === sortDirections.CUSTOM_SORT && sortType === sortTypes.NAME) return 'sort_custom';
  if (direction) return direction === sortDirections.ASCENDING ? 'sort_up' : 'sort_down';
  return sortType === sortTypes.NAME ? 'sort_up' : 'sort_down';
}

export function CoinWatchSortHeader({ portfolioId, disableTouchEvents }: Props) {
  const { foreground, text3 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const current = useAppSelector(selectPortfolioSortTypeByIdThunk)(portfolioId);
  const direction = useAppSelector(selectPortfolioSortDirectionByIdThunk)(portfolioId);
  return (
    <View style={styles.row}>
      {columns.map(({ sortType, label, style }) => {
        const isCurrent = sortType === current;
        const color = isCurrent ? foreground : text3;
        return (
          <View key={sortType} style={style}>
            <VLHapticTouchableOpacity
              disabled={disableTouchEvents}
              onPress={() => dispatch(updatePortfolioCoinWatchSort({ portfolioId, sortType }))}
              style={styles.label}
            >
              <VLText textStyle="xsBold" color={color} numberOfLines={1}>
                {tLegacy(label).toLocaleUpperCase(appLanguage)}
              </VLText>
              <Icon
                name={arrowOf(sortType, isCurrent ? (direction ?? sortDirections.DESCENDING) : undefined)}
                size={6}
                color={color}
              />
            </VLHapticTouchableOpacity>
          </View>
        );
      })}
      <View style={bellColumn}>
        <Icon name="bell_active" size={16} color={text3} style={styles.bell} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: heights.sort, flexDirection: 'row', alignItems: 'center' },
  label: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
  // Centred over the larger bells of the rows.
  bell: { marginRight: 2 },
});
