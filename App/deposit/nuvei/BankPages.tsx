import { useEffect, useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useTovraPriceInUSD } from '../../invest/portfolioValue.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { getSessionToken } from './actions.ts';
import { addFee } from './amount.ts';
import { useNuveiBanks } from './hooks.ts';
import { INSTANT_OPEN_BANKING_ALLOWED_COUNTRIES, type NuveiDepositForm, useNuveiNavigation } from './pages.ts';

/** A tap begins the payment at the gateway, which has to know the country. */
export function NuveiBankCountrySelectorView() {
  const dispatch = useAppDispatch();
  const { t, getLocalizedCountryName } = useLocale();
  const { goForward } = useNuveiNavigation();
  const [{ amount, assetSymbol: coin }, , replace] = useForm<NuveiDepositForm>();
  const price = useTovraPriceInUSD(coin);
  const lastTap = useRef<object>(undefined);
  // Whoever goes back may change the amount: a late answer would have him pay the old one.
  useEffect(
    () => () => {
      lastTap.current = undefined;
    },
    [],
  );

  const choose = async (country: string) => {
    const tap = {};
    lastTap.current = tap;
    const result = await dispatch(getSessionToken(addFee(amount, price), amount, coin, country));
    if (result.error || lastTap.current !== tap) return;
    const { sessionToken, billingAddress } = result.payload.result ?? {};
    if (!sessionToken || !billingAddress) return showVLErrorBanner({ message: t('nuvei.invalidSessionToken') });
    replace({ country, sessionToken, billingAddress });
    goForward();
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('nuvei.selectCountry')} showDismiss />
      <ScrollView alwaysBounceVertical={false}>
        {INSTANT_OPEN_BANKING_ALLOWED_COUNTRIES.map((country) => (
          <OptionRow
            key={country}
            icon="Global"
            text={getLocalizedCountryName(country)}
            onPress={() => void choose(country)}
          />
        ))}
      </ScrollView>
    </SafeAreaScreen>
  );
}

export function NuveiBankSelectorFormView() {
  const { t } = useLocale();
  const { navigate } = useNuveiNavigation();
  const [{ assetSymbol, country, sessionToken }, , replace] = useForm<NuveiDepositForm>();
  const { banks, ...load } = useNuveiBanks(country, assetSymbol, sessionToken);
  const [search, setSearch] = useState('');
  const found = banks.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()));
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('nuvei.selectBank')} showDismiss />
      <SearchBar
        showCancel
        value={search}
        onChangeText={setSearch}
        placeholder={t('bankAccounts.searchBanks')}
        style={styles.search}
      />
      <View style={styles.list}>
        <FlatList
          data={found}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={
            <EmptyList {...load} skeleton={null}>
              <EmptyState hasKeyboard title={t('nuvei.noBanks')} />
            </EmptyList>
          }
          renderItem={({ item: bank }) => (
            <OptionRow
              icon="Bank"
              text={bank.name}
              onPress={() => {
                replace({ bank });
                navigate(bank.requiresIban ? 'NuveiIbanForm' : 'NuveiTerms');
              }}
            />
          )}
        />
        <LoadingIndicator loading={load.isLoading} />
      </View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: edge.box, marginBottom: space[8] },
  list: { flex: 1 },
});
