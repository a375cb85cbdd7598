/*
 * Shows the total of the wallet, its change over a chosen time frame and the line between. The
 * stored snapshots are joined with the live total into one list, and both the change and the chart
 * are drawn from that list, so figure, colour and line agree with each other. While the total is
 * unknown or a time frame loads, the list is empty and a placeholder takes the place of the line.
 */
import { curveBasis } from 'd3-shape';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useTotalPortfolioValue } from '../../invest/portfolioValue.ts';
import { ChartContainer } from '../../markets/chart/ChartContainer.tsx';
import { LineChart } from '../../markets/chart/LineChart.tsx';
import { YieldBox } from '../../rewards/earning/YieldBox.tsx';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { TimeFrameSelector } from '../../ui/controls/TimeFrameSelector.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { Delta } from '../../ui/price/Delta.tsx';
import { DeltaToggle } from '../../ui/price/DeltaToggle.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { DenominationToggle } from '../../ui/price/DenominationToggle.tsx';
import { Percentage } from '../../ui/price/Percentage.tsx';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { tabularLarge } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { PortfolioTimeframes } from '../enums.ts';
import { WhyNegative } from '../WhyNegative.tsx';
import type { PortfolioSnapshot } from '../wallets/records.ts';
import { selectPortfolioUSDValues } from '../wallets/selectors.ts';
import { useTimeFrame } from './useTimeFrame.ts';
import { getValueChange, withLiveTotal } from './valueChange.ts';

/** What the wallet is worth now, and how that came about. */
export function WalletBalanceHeader() {
  const { foreground, up, down, theme } = useThemeColors();
  const { t } = useLocale();
  // Undefined means not known yet, which is kept apart from 0. The code below falls back to 0 only
  // where it asks whether the total is negative.
  const total = useTotalPortfolioValue();
  // Only an explicit `false` turns the abbreviation off; a setting without a value abbreviates.
  const [isRounded] = useAppSetting('roundPortfolioValue');
  const snapshots = useAppSelector(selectPortfolioUSDValues);
  const { timeframe, choose, isLoading } = useTimeFrame();
  // Empty while loading, so that no change is worked out from snapshots that may not belong to the
  // chosen time frame. An empty list also matters for the percentage below: where none can be
  // computed, a total of 0 counts as 0 percent, while a total of 12 leaves it undefined.
  const values = total === undefined || isLoading ? [] : withLiveTotal(snapshots, total);
  // Nothing has become neither more nor less.
  const { change, relative = total === 0 ? 0 : undefined } = getValueChange(values);
  // Shared by the balance and the change, so that long figures shrink to fit one line instead of
  // wrapping.
  const fits = { numberOfLines: 1, adjustsFontSizeToFit: true };
  // The chart and its time frames need at least two snapshots, since one point makes no line.
  // Loading is asked first and gets the moving placeholder; a total that is unknown while nothing
  // loads gets the still one. The line takes the colour for falling only below zero: a change of
  // -3 is drawn as down, 0 or an unknown change as up.
  return (
    <View style={styles.header}>
      {(total ?? 0) < 0 && <WhyNegative style={styles.text} />}
      <View style={styles.top}>
        <View style={styles.total}>
          <DenominationToggle balance style={styles.figure}>
            <Balance {...fits} textStyle="H3" color={foreground} style={tabularLarge}>
              <DenominatedPrice useAbbreviation={isRounded !== false}>{total}</DenominatedPrice>
              <VLText>{t('hidden')}</VLText>
            </Balance>
          </DenominationToggle>
          <DeltaToggle style={styles.figure}>
            {/* Green is weak on white. */}
            <Delta {...fits} textStyle={theme === light ? 'pBold' : 'p'} color={foreground} direction={change}>
              <Percentage>{relative}</Percentage>
              <Balance>
                <DenominatedPrice>{change}</DenominatedPrice>
              </Balance>
            </Delta>
          </DeltaToggle>
        </View>
        <YieldBox />
      </View>
      {snapshots.length > 1 && (
        <View>
          <View style={styles.chart}>
            {isLoading ? (
              <PortfolioChartSkeletonLoader />
            ) : total === undefined ? (
              <PortfolioChartSkeletonLoader animating={false} />
            ) : (
              <ChartContainer aria-label={t('tracking.portfolioChart')} chartInset={{ top: 2, bottom: 2 }}>
                <LineChart<PortfolioSnapshot>
                  data={values}
                  yAccessor={({ usdValue }) => usdValue}
                  color={(change ?? 0) < 0 ? down : up}
                  curve={curveBasis}
                />
              </ChartContainer>
            )}
          </View>
          <TimeFrameSelector
            timeframes={PortfolioTimeframes}
            selectedTimeFrame={timeframe}
            setSelectedTimeFrame={choose}
            containerStyle={styles.timeFrames}
          />
        </View>
      )}
    </View>
  );
}

/** Stands for the line, and rests while nobody can say when it comes. */
export function PortfolioChartSkeletonLoader({ animating = true }: { animating?: boolean }) {
  // A flat bar of height 2, centred in the space that the parent gives. The chart's box has a
  // fixed height, so the content below does not jump when the line replaces the bar.
  return (
    <View style={styles.skeleton}>
      {animating ? <SkeletonShimmer skeleton={<Skeleton height={2} />} /> : <Skeleton height={2} />}
    </View>
  );
}

/**
 * The pressable figures align to the start, because a stretched one would take presses across the
 * whole column. Their maximum width still holds them inside it, which lets long text shrink.
 */
const styles = StyleSheet.create({
  header: { gap: space[16], paddingTop: space[16] },
  text: { paddingHorizontal: edge.text },
  // Text begins further in than a box ends.
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingLeft: edge.text,
    paddingRight: edge.exchange,
  },
  total: { flex: 1 },
  // Only the figure can be pressed, not the line that it stands in.
  figure: { alignSelf: 'flex-start', maxWidth: '100%' },
  chart: { height: 61 },
  timeFrames: { paddingTop: space[12] },
  skeleton: { flex: 1, justifyContent: 'center', paddingLeft: edge.exchange, paddingRight: space[16] },
});
