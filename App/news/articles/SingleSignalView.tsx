import type { RouteProp } from '@react-navigation/native';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { SINGLE_SIGNAL_VIEW_KEY } from '../../core/analytics/events.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge } from '../../ui/theme/space.ts';
import { SignalFeedSkeleton } from '../signalItem/SignalFeedSkeleton.tsx';
import { SignalItem } from '../signalItem/SignalItem.tsx';
import { getSignalEventProperties } from '../signalItem/signalEvent.ts';
import type { SignalNavigation } from '../signalItem/types.ts';
import { getSignalById } from '../signals/actions.ts';
import { selectSignalByIdThunk } from '../signals/selectors.ts';

/** Fetches a signal, and another one when the page is told so. Nothing until the answer for this one has come. */
function useFetchedSignal(signalId: string) {
  const { dispatch, getState } = useAppStore();
  const [answer, setAnswer] = useState<{ signalId: string; hasErrored: boolean }>();
  useEffect(() => {
    let isWanted = true;
    dispatch(getSignalById({ id: signalId })).then(({ error }) => {
      if (!isWanted) return;
      setAnswer({ signalId, hasErrored: !!error });
      const signal = error ? null : selectSignalByIdThunk(getState())(signalId);
      if (signal)
        AnalyticsLegacy.logEvent('Signal Impression', getSignalEventProperties(signal, SINGLE_SIGNAL_VIEW_KEY));
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, getState, signalId]);
  return answer?.signalId === signalId ? answer : undefined;
}

export function SingleSignalView() {
  const { signalId } = useRoute<RouteProp<RootRoutes, 'Single Signal View'>>().params;
  const navigation = useNavigation<SignalNavigation>();
  const { t, tLegacy } = useLocale();
  const answer = useFetchedSignal(signalId);
  const signal = useAppSelector((state) => selectSignalByIdThunk(state)(signalId));
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={answer ? tLegacy('signal_title') : t('loading...')} />
      <ScrollView bounces={false} overScrollMode="never">
        <Line />
        {!answer && <SignalFeedSkeleton />}
        {answer && (answer.hasErrored || !signal) && <EmptyState title={tLegacy('signal_not_found')} />}
        {answer && !answer.hasErrored && signal && (
          <>
            <SignalItem
              item={signal}
              analyticsSourceKey={SINGLE_SIGNAL_VIEW_KEY}
              enableNavigateToCoinView
              navigation={navigation}
              inset={edge.text}
            />
            <Line />
          </>
        )}
      </ScrollView>
    </SafeAreaScreen>
  );
}

const Line = () => (
  <View style={styles.line}>
    <Divider />
  </View>
);

const styles = StyleSheet.create({ line: { paddingHorizontal: edge.text } });
