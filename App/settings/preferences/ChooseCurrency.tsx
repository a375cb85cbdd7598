import { FlatList, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { getWireSupportedDepositFiat } from '../../deposit/wire/actions.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { selectTovraWireDepositableFiatCurrencies } from '../../invest/coins/selectors.ts';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsCheckmarkRow } from '../../ui/rows/SettingsCheckmarkRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { selectAnybody, usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { updateUserSetting } from '../actions.ts';

/** In which currency the exchange shows and takes the user's money: any that can be sent there. */
export function ChooseCurrency() {
  const { t } = useLocale();
  const chosen = useAppSelector(selectUserDefaultFiat);
  // The record of a currency may come later than the list that names it.
  const currencies = useAppSelector(selectTovraWireDepositableFiatCurrencies).filter((one) => one !== undefined);
  // They go with each sign-in, also with that of the same user.
  const { hasFailed, isLoading, retry } = usePersonalLoad(
    () => (currencies.length ? [] : [getWireSupportedDepositFiat(), getCoinsAndStonks()]),
    selectAnybody,
  );
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('profile.chooseCurrency')} />
      <View style={{ flex: 1 }}>
        <FlatList
          data={currencies}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <FiatCurrencyRow fiatCoin={{ ...item, selected: item.id === chosen }} />}
          ListEmptyComponent={hasFailed ? <LoadFailed onRetry={retry} /> : undefined}
        />
        <LoadingOverlay animate={isLoading && !currencies.length} />
      </View>
    </SafeAreaScreen>
  );
}

function FiatCurrencyRow({ fiatCoin }: { fiatCoin: TovraCoin & { selected: boolean } }) {
  const dispatch = useAppDispatch();
  const leave = useLeaveScreen();
  const { id, name, selected } = fiatCoin;
  return (
    <SettingsCheckmarkRow
      border="bottom"
      text={name}
      subText={id}
      selected={selected}
      onPress={() => {
        void dispatch(updateUserSetting({ setting: 'defaultFiat', value: id }));
        leave();
      }}
    />
  );
}
