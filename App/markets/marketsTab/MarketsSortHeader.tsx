/*
 * Renders the row of column labels that heads the markets list and lets a tap on rank, price or
 * volume choose the order. A tap sends the sort type to the settings in the store and then calls
 * the parent's refresh. Each sortable label reads type and direction back from the store, so no
 * copy of the order is held here and arrows and colours follow the settings however they change.
 * The market cap label is plain text and can't be tapped.
 */
import { StyleSheet, View } from 'react-native';
import { updateMarketsSort } from '../../core/settings/actions.ts';
import { type MarketsSortType, marketsSortDirections, marketsSortTypes } from '../../core/settings/constants.ts';
import { selectMarketsSortDirection, selectMarketsSortType } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { columns } from './columns.ts';

const { RANK, PERCENT_CHANGE_24H, VOLUME_24H } = marketsSortTypes;

// A browser drops plain blanks at the end of a text.
const slash = '\u00A0/\u00A0';

interface Props {
  /** After the order has changed. */
  refreshData: () => void;
}

export function MarketsSortHeader({ refreshData }: Props) {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const { background, rules, text3 } = useThemeColors();
  // The dispatch has to come before the refresh, so that a refresh which reads the order from the
  // store finds the new one. Just the type is sent; the direction isn't decided here.
  const sortBy = (sortType: MarketsSortType) => {
    dispatch(updateMarketsSort({ sortType }));
    refreshData();
  };
  return (
    <View style={{ backgroundColor: background }}>
      <View style={styles.row}>
        <View style={[columns.first, styles.start]}>
          <SortLabel type={RANK} label={tLegacy('markets_header_rank')} onPress={sortBy} />
        </View>
        <View style={columns.second}>
          <SortLabel type={PERCENT_CHANGE_24H} label={tLegacy('home_price')} onPress={sortBy} />
        </View>
        <View style={[columns.third, styles.pair]}>
          <Label color={text3} text={`${tLegacy('markets_header_cap')}${slash}`} />
          <SortLabel type={VOLUME_24H} label={tLegacy('markets_header_vol')} onPress={sortBy} />
        </View>
      </View>
      <View style={[styles.line, { backgroundColor: rules }]} />
    </View>
  );
}

/**
 * Upper-cases by the rules of the app's language, not the device's: in Turkish, "i" becomes "İ". A
 * label too long for its column shrinks to 70 % at the least before it is cut off.
 */
function Label({ color, text }: { color: string; text: string }) {
  const { appLanguage } = useLocale();
  return (
    <VLText
      textStyle="xsBold"
      color={color}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.7}
      style={styles.label}
    >
      {text.toLocaleUpperCase(appLanguage)}
    </VLText>
  );
}

interface SortLabelProps {
  type: MarketsSortType;
  label: string;
  onPress: (type: MarketsSortType) => void;
}

/**
 * The arrow has two sources. With the list sorted by rank ascending, the rank label is highlighted
 * and points up because the stored direction says so, while price and volume point down as a hint.
 */
function SortLabel({ type, label, onPress }: SortLabelProps) {
  const { foreground, text3 } = useThemeColors();
  const isSorted = useAppSelector(selectMarketsSortType) === type;
  const direction = useAppSelector(selectMarketsSortDirection);
  // Other columns show the direction that a first tap gives.
  const isUp = isSorted ? direction === marketsSortDirections.ASC : type === RANK;
  const color = isSorted ? foreground : text3;
  return (
    <VLHapticTouchableOpacity
      aria-selected={isSorted}
      hitSlop={{ top: 10, bottom: 10, left: 8, right: 8 }}
      onPress={() => onPress(type)}
      style={styles.sort}
    >
      <Label color={color} text={label} />
      <Icon name={isUp ? 'sort_up' : 'sort_down'} size={6} color={color} />
    </VLHapticTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { height: heights.sort, flexDirection: 'row', alignItems: 'stretch' },
  start: { alignItems: 'flex-start' },
  pair: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  sort: { height: heights.sort, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space[4] },
  label: { flexShrink: 1 },
  line: { height: VLHairlineWidth, marginHorizontal: edge.text },
});
