/*
 * Shows the controls, loading placeholders, a sortable list and the empty states in gallery
 * sections that can be tried out. The controls are driven from outside: `ControlSections` holds
 * their values in local state, passes them down and stores what the callbacks report. Several
 * controls share one value, so that changing one shows at once how the others look in the other
 * state. Nothing is stored beyond the component, and a remount brings the start values back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import { CompactButton } from '../buttons/CompactButton.tsx';
import { CheckBox } from '../controls/CheckBox.tsx';
import { CheckmarkAnimation } from '../controls/CheckmarkAnimation.tsx';
import { Collapsible } from '../controls/Collapsible.tsx';
import { CopyContainer } from '../controls/CopyContainer.tsx';
import { IconWithCircle } from '../controls/IconWithCircle.tsx';
import { LoadingIndicator } from '../controls/LoadingIndicator.tsx';
import { ProgressBar } from '../controls/ProgressBar.tsx';
import { Skeleton } from '../controls/Skeleton.tsx';
import { SkeletonShimmer } from '../controls/SkeletonShimmer.tsx';
import { SortableList } from '../controls/SortableList.tsx';
import { Switch } from '../controls/Switch';
import { TimeFrameSelector } from '../controls/TimeFrameSelector.tsx';
import { EmptyState } from '../empty/EmptyState.tsx';
import { LegacyEmptyState } from '../empty/LegacyEmptyState.tsx';
import { ToolTip } from '../empty/ToolTip.tsx';
import { Icon } from '../icons/Icon.tsx';
import { QRCode } from '../images/QRCode.tsx';
import { HairlineDivider } from '../rows/HairlineDivider.tsx';
import { VLText } from '../text/VLText.tsx';
import { radius, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Line, Section } from './Section.tsx';

/**
 * The QR code and the copy field get the same text, so that what is scanned can be compared with
 * what is copied.
 */
const address = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq';
const timeFrames = { DAY: '1D', WEEK: '1W', MONTH: '1M', YEAR: '1Y' } as const;

export function ControlSections() {
  const { background2, foreground, rules } = useThemeColors();
  // Shared by the three check boxes and both switches. The box marked wrong shows the opposite and
  // turns its answer round: with `isOn` true it is unchecked, a tap reports true, and
  // `setOn(false)` leaves it checked and the others off. The disabled switch follows as the
  // opposite, too, without a handler.
  const [isOn, setOn] = useState(true);
  // Starts with a value of `timeFrames`, "1D", not with its key DAY. The wider `string` type is
  // needed because the literal alone would not describe the other frames.
  const [timeFrame, setTimeFrame] = useState<string>('1D');
  const [isClosed, setClosed] = useState(false);
  // The order shown is the order of this array. The names are also the keys of the rows, so no two
  // may be equal.
  const [names, setNames] = useState(['Main portfolio', 'Savings', 'Trading', 'Long term']);
  return (
    <>
      <Section title="Controls">
        <Line>
          <CheckBox checked={isOn} onChange={setOn} aria-label="Plain" />
          <CheckBox checked={isOn} onChange={setOn} useGreenCheckMark aria-label="Green" />
          <CheckBox checked={!isOn} onChange={(value) => setOn(!value)} error aria-label="Wrong" />
          <Switch value={isOn} onValueChange={setOn} aria-label="On" />
          <Switch value={!isOn} disabled aria-label="Disabled" />
          <IconWithCircle name="Bank" />
          <IconWithCircle name="Card" diameter={40} size={24} />
        </Line>
        <ProgressBar progress={60} height={4} />
        <TimeFrameSelector timeframes={timeFrames} selectedTimeFrame={timeFrame} setSelectedTimeFrame={setTimeFrame} />
        <View style={[styles.code, { backgroundColor: background2 }]}>
          <QRCode value={address} size={160} label="Address" />
        </View>
        <CopyContainer>{address}</CopyContainer>
        <Line>
          <CheckmarkAnimation />
          <View style={styles.box}>
            <LoadingIndicator loading />
          </View>
        </Line>
        <CompactButton onPress={() => setClosed(!isClosed)}>{isClosed ? 'Open' : 'Close'}</CompactButton>
        <Collapsible collapsed={isClosed}>
          <VLText textStyle="p" color={foreground}>
            This part opens and closes with its own height.
          </VLText>
        </Collapsible>
      </Section>
      <Section title="Placeholders">
        <SkeletonShimmer skeleton={[0, 1, 2].map((row) => <RowSkeleton key={row} />)} />
      </Section>
      <Section title="A list to sort: hold a row">
        <View style={styles.list}>
          <SortableList
            data={names}
            keyExtractor={(name) => name}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <Icon name="move" color={foreground} />
                <VLText textStyle="pBold" color={foreground}>
                  {item}
                </VLText>
              </View>
            )}
            separator={<HairlineDivider lineColor={rules} />}
            onRowMoved={({ fromIndex, toIndex }) => {
              // `splice` changes an array in place, so it works on a copy and the array held in
              // state stays as it was.
              const next = [...names];
              // The inner `splice` runs first and takes the row out, so `toIndex` counts in the
              // list without it. Moving 0 to 2 leaves Savings, Trading, Long term, and then puts
              // Main portfolio at 2: Savings, Trading, Main portfolio, Long term.
              next.splice(toIndex, 0, ...next.splice(fromIndex, 1));
              // The copy is a new reference, which is what makes React render the new order.
              setNames(next);
            }}
          />
        </View>
      </Section>
      <Section title="Empty" isWide>
        <EmptyState title="Your portfolio is empty" text="Add a transaction, or start watching coins.">
          <Button size="sm" variant="foreground">
            Add a coin
          </Button>
        </EmptyState>
        <LegacyEmptyState title="There's nothing to see here" text="Or you haven't selected a news source" />
        <View style={styles.tip}>
          <ToolTip text="3 new signals" bottom numberOfLines={1} offset={8} radius={17} textPadding={16} />
        </View>
        <View style={styles.tip}>
          <ToolTip text="A longer hint that needs more than one line to say it" arrowPosition={-40} />
        </View>
      </Section>
    </>
  );
}

/**
 * Stands in for a row of a list while it loads, and shares `styles.row` with the sortable rows, so
 * a change of height there affects both. The 24 by 24 block with a radius of 12 is a circle. The
 * figures take the remaining width and align to its end.
 */
function RowSkeleton() {
  return (
    <View style={styles.row}>
      <Skeleton width={24} height={24} borderRadius={12} />
      <Skeleton width={48} />
      <View style={styles.figures}>
        <Skeleton width={88} />
        <Skeleton width={48} height={10} />
      </View>
    </View>
  );
}

/**
 * The heights of `row` and `list` belong together: four rows of 60 make 240, which leaves 10 of
 * the 250 for the separators. A fifth name or a taller row would no longer fit without scrolling.
 */
const styles = StyleSheet.create({
  box: { width: 100, height: 100 },
  code: { padding: space[16], borderRadius: radius.card, alignItems: 'center' },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  figures: { flex: 1, alignItems: 'flex-end', gap: 6 },
  list: { height: 250 },
  tip: { height: 72, alignItems: 'center' },
});
