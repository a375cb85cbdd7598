import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  getCoinRelationships,
  getNextCoinRelationships,
  subscribeToNotifications,
  unsubscribeFromNotifications,
} from '../../markets/coins/actions.ts';
import { selectCoinRelationshipsAsArray } from '../../markets/coins/selectors.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { CoinToggleRow } from '../../ui/rows/CoinToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { usePaging } from '../../ui/utils/usePaging.ts';

/** The user's coins whose teams write posts, and which of them are announced. */
export function ManageSignalNotifications() {
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const relationships = useAppSelector(selectCoinRelationshipsAsArray);
  const paging = usePaging(() => dispatch(getNextCoinRelationships()));
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  useEffect(() => {
    if (state === 'loading')
      void dispatch(getCoinRelationships()).then(({ error }) => setState(error ? 'failed' : 'loaded'));
  }, [dispatch, state]);

  const nothing = {
    loading: null,
    loaded: <EmptyState title={tLegacy('noCoinsOnSignal')} text={tLegacy('noCoinsOnSignalExplainer')} />,
    failed: <LoadFailed onRetry={() => setState('loading')} />,
  }[state];
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('manageNotifications')} />
      <View style={{ flex: 1 }}>
        <FlatList
          data={relationships}
          keyExtractor={({ coin }) => coin.id}
          renderItem={({ item: { coin, pushEnabled } }) => (
            <CoinToggleRow
              coin={coin}
              value={pushEnabled}
              onValueChange={(on) =>
                void dispatch(on ? subscribeToNotifications(coin.id) : unsubscribeFromNotifications(coin.id))
              }
            />
          )}
          ListEmptyComponent={nothing ?? undefined}
          {...paging}
        />
        <LoadingOverlay animate={state === 'loading' && !relationships.length} />
      </View>
    </SafeAreaScreen>
  );
}
