import { FlatList, View } from 'react-native';
import { selectTrackerSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  getCoinRelationships,
  getNextCoinRelationships,
  subscribeToNotifications,
  unsubscribeFromNotifications,
} from '../../markets/coins/actions.ts';
import { selectCoinRelationshipsAsArray } from '../../markets/coins/selectors.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { CoinToggleRow } from '../../ui/rows/CoinToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';

/** The user's coins whose teams write posts, and which of them are announced. */
export function ManageSignalNotifications() {
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const relationships = useAppSelector(selectCoinRelationshipsAsArray);
  const paging = usePaging(() => dispatch(getNextCoinRelationships()));
  const load = usePersonalLoad(() => [getCoinRelationships()], selectTrackerSession);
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
          ListEmptyComponent={
            <EmptyList {...load} skeleton={null}>
              <EmptyState title={tLegacy('noCoinsOnSignal')} text={tLegacy('noCoinsOnSignalExplainer')} />
            </EmptyList>
          }
          {...paging}
        />
        <LoadingOverlay animate={load.isLoading && !relationships.length} />
      </View>
    </SafeAreaScreen>
  );
}
