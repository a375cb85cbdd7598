import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectYieldSummarySort } from '../yieldSummary/selectors.ts';
import { nextSort } from '../yieldSummary/sort.ts';
import { SortDirection, SortType } from '../yieldSummary/types.ts';

/** Sorts the list below it. */
export function YieldEarnedListHeader() {
  const { foreground, text3 } = useThemeColors();
  const { appLanguage, t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const sort = useAppSelector(selectYieldSummarySort);
  const columns = [
    { column: SortType.COIN, title: tLegacy('home_coin'), direction: sort.coinSortType },
    { column: SortType.EARNED, title: t('yield.earned'), direction: sort.earnedSortType },
  ];
  return (
    <>
      <View style={styles.row}>
        {columns.map(({ column, title, direction }) => {
          const color = sort.sortedBy === column ? foreground : text3;
          return (
            <VLHapticTouchableOpacity
              key={column}
              onPress={() => dispatch({ type: nextSort(sort, column) })}
              style={styles.label}
            >
              <VLText textStyle="xsBold" color={color} numberOfLines={1}>
                {title.toLocaleUpperCase(appLanguage)}
              </VLText>
              <Icon name={direction === SortDirection.ASCENDING ? 'sort_up' : 'sort_down'} size={6} color={color} />
            </VLHapticTouchableOpacity>
          );
        })}
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    height: heights.sort,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: edge.text,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
});
