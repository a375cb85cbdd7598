import type { RouteProp } from '@react-navigation/native';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { SINGLE_SIGNAL_VIEW_KEY } from '../../core/analytics/events.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { isVerdict } from '../../core/requests/outcome.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge } from '../../ui/theme/space.ts';
import { ListLine } from '../ListLine.tsx';
import { SignalFeedSkeleton } from '../signalItem/SignalFeedSkeleton.tsx';
import { SignalItem } from '../signalItem/SignalItem.tsx';
import { getSignalEventProperties } from '../signalItem/signalEvent.ts';
import type { SignalNavigation } from '../signalItem/types.ts';
import { getSignalById } from '../signals/actions.ts';
import { selectSignalByIdThunk } from '../signals/selectors.ts';

/** Fetches a signal, and another one when the page is told so. Without a result until the answer for it has come. */
function useFetchedSignal(signalId: string) {
  const { dispatch, getState } = useAppStore();
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<{ of: string; result: 'found' | 'refused' | 'failed' }>();
  const of = `${attempt} ${signalId}`;
  useEffect(() => {
    let isWanted = true;
    dispatch(unaskedUnless(attempt > 0, getSignalById({ id: signalId }))).then(({ error, payload }) => {
      if (!isWanted) return;
      setAnswer({ of, result: !error ? 'found' : isVerdict(payload) ? 'refused' : 'failed' });
      const signal = error ? null : selectSignalByIdThunk(getState())(signalId);
      if (signal)
        AnalyticsLegacy.logEvent('Signal Impression', getSignalEventProperties(signal, SINGLE_SIGNAL_VIEW_KEY));
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, getState, signalId, attempt, of]);
  return { result: answer?.of === of ? answer.result : undefined, retry: () => setAttempt(attempt + 1) };
}

export function SingleSignalView() {
  // A link may name no signal, and then nothing is found.
  const params: RootRoutes['Single Signal View'] | undefined =
    useRoute<RouteProp<RootRoutes, 'Single Signal View'>>().params;
  const signalId = params?.signalId ?? '';
  const navigation = useNavigation<SignalNavigation>();
  const { t, tLegacy } = useLocale();
  const { result, retry } = useFetchedSignal(signalId);
  const signal = useAppSelector((state) => selectSignalByIdThunk(state)(signalId));
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={result ? tLegacy('signal_title') : t('loading...')} />
      <ScrollView bounces={false} overScrollMode="never">
        <ListLine />
        {!result && <SignalFeedSkeleton />}
        {result === 'failed' && <LoadFailed onRetry={retry} />}
        {(result === 'refused' || (result === 'found' && !signal)) && (
          <EmptyState title={tLegacy('signal_not_found')} />
        )}
        {result === 'found' && signal && (
          <>
            <SignalItem
              item={signal}
              analyticsSourceKey={SINGLE_SIGNAL_VIEW_KEY}
              enableNavigateToCoinView
              navigation={navigation}
              inset={edge.text}
            />
            <ListLine />
          </>
        )}
      </ScrollView>
    </SafeAreaScreen>
  );
}
