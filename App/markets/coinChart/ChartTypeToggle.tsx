/*
 * Renders an icon button that switches the stored chart type between candles and line. The type is
 * read from the settings and written back by dispatch, so the component keeps no state of its own.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { changeCoinChartType } from '../../core/settings/actions.ts';
import { selectCoinChartType } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { chartTypeMap } from '../candles/constants.ts';
import { chartTypeName } from './chartEvent.ts';

interface Props {
  /** The screen, for the records. */
  source?: string;
}

export function ChartTypeToggle({ source }: Props) {
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const type = useAppSelector(selectCoinChartType);
  const toggle = () => {
    // Whatever is not CANDLE switches to CANDLE, so an unexpected stored value still leads to a
    // known type.
    const next = type === chartTypeMap.CANDLE ? chartTypeMap.CHART : chartTypeMap.CANDLE;
    // Old comes from the type of this render, New from the one about to be stored. Without a
    // source, the spread adds nothing and the event has no Source key.
    AnalyticsLegacy.logEvent('Coin Chart Type Toggled', {
      Old: chartTypeName(type),
      New: chartTypeName(next),
      ...(source && { Source: source }),
    });
    dispatch(changeCoinChartType(next));
  };
  return (
    <VLHapticTouchableOpacity aria-label={tLegacy('toggle_chart_type')} onPress={toggle} style={styles.box}>
      <Icon name="filter" size={30} color={foreground} />
    </VLHapticTouchableOpacity>
  );
}

const styles = StyleSheet.create({ box: { width: 30, height: 30, marginLeft: 2 } });
