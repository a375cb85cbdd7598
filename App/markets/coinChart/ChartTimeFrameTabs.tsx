import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeCoinPairTimeFrame } from '../../core/settings/actions.ts';
import { type CoinPairTimeFrame, coinPairTimeFrames } from '../../core/settings/constants.ts';
import { selectCoinPairTimeFrame } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { ChartToggleToolTip } from './ChartToggleToolTip.tsx';
import { TimeFrameBar } from './TimeFrameBar.tsx';

interface Props {
  /** Stands left of the bar, as the chart type toggle. */
  leftComponent: ReactElement;
  /** Points at the toggle until that hint was dismissed. */
  toolTipEnabled?: boolean;
  /** The one of the settings unless given. */
  timeFrame?: CoinPairTimeFrame;
}

/** Each is labelled with the text of its own name. */
const names = coinPairTimeFrames;

export function ChartTimeFrameTabs({ leftComponent, toolTipEnabled = false, timeFrame }: Props) {
  const dispatch = useAppDispatch();
  const { rules } = useThemeColors();
  const stored = useAppSelector(selectCoinPairTimeFrame);
  return (
    <View style={styles.row}>
      {toolTipEnabled && <ChartToggleToolTip />}
      <View style={[styles.left, { borderRightColor: rules }]}>{leftComponent}</View>
      <TimeFrameBar
        availableTimeFrames={coinPairTimeFrames}
        timeFrameTranslationKeys={names}
        currentTimeFrame={timeFrame ?? stored}
        changeTimeFrame={(next) => dispatch(changeCoinPairTimeFrame(next))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  left: { height: 30, marginTop: 13, paddingHorizontal: 11, borderRightWidth: 1 },
});
