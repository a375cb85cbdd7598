import { memo, type ReactElement, type Ref, useEffect, useRef, useState } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { smoothly } from '../../ui/utils/smoothly.ts';
import type { Signal } from '../signals/types.ts';
import { getSignalEventProperties } from './signalEvent.ts';

interface Props extends Omit<FlatListProps<Signal>, 'renderItem' | 'onViewableItemsChanged' | 'viewabilityConfig'> {
  /** The page on which the list stands. */
  analyticsSourceKey: string;
  renderItem: (row: { item: Signal; index: number; analyticsSourceKey: string }) => ReactElement | null;
  fwdRef?: Ref<FlatList<Signal>>;
}

type OnChange = NonNullable<FlatListProps<Signal>['onViewableItemsChanged']>;

const viewability = { itemVisiblePercentThreshold: 20, minimumViewTime: 0 };

/** Tells the analytics of each signal that comes into view, and again when it comes back. */
export const SignalList = memo(function SignalList({ analyticsSourceKey, renderItem, fwdRef, ...rest }: Props) {
  const source = useRef(analyticsSourceKey);
  useEffect(() => {
    source.current = analyticsSourceKey;
  });
  // The list insists on the same function for as long as it lives.
  const [logImpressions] = useState(
    (): OnChange =>
      ({ changed }) => {
        for (const { item, index, isViewable } of changed)
          if (isViewable)
            AnalyticsLegacy.logEvent('Signal Impression', {
              ...getSignalEventProperties(item, source.current),
              Index: index,
            });
      },
  );
  return (
    <FlatList
      scrollEventThrottle={16}
      {...smoothly}
      {...rest}
      ref={fwdRef}
      renderItem={({ item, index }) => renderItem({ item, index, analyticsSourceKey })}
      onViewableItemsChanged={logImpressions}
      viewabilityConfig={viewability}
    />
  );
});
