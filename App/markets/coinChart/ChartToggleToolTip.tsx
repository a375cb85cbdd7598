/*
 * Shows a hint bubble beside the chart type toggle for as long as the stored dismissals have no
 * entry for it.
 */
import { StyleSheet, View } from 'react-native';
import { selectDismissedDialogs } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { ToolTip } from '../../ui/empty/ToolTip.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { CHART_TOGGLE_DIALOG_KEY } from './dialogs.ts';

/** Points at the chart type toggle until the user has touched the coin view. */
export function ChartToggleToolTip() {
  const { tLegacy } = useLocale();
  // A missing dismissal record counts as not dismissed, so the hint shows.
  const isDismissed = useAppSelector((state) => Boolean(selectDismissedDialogs(state)?.[CHART_TOGGLE_DIALOG_KEY]));
  if (isDismissed) return null;
  // Touches pass through the bubble, so it never blocks what lies beneath.
  return (
    <View pointerEvents="none" style={styles.place}>
      <ToolTip bottom arrowPosition={-50} maxWidth={140} textStyle="smallBold" text={tLegacy('toggle_chart_type')} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 75, bottom: 39, zIndex: 1000, justifyContent: 'flex-end' },
});
