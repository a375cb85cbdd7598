/*
 * Shows one form for two jobs: making a portfolio, or editing, duplicating and deleting one that
 * exists. The fields start from the store, or from defaults for a new portfolio, and live in local
 * state until the button at the bottom sends them. The currency and connection screens write into
 * that same state through callbacks in their route params. Saving, creating and deleting go
 * through run, which refuses a second one while the first is busy and closes nothing itself: what
 * it is given dismisses the screen on success.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Attempts } from '../../core/requests/addOnce.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { appEvents } from '../../shell/open/events.ts';
import { mainNav, mainNavRef } from '../../shell/open/mainNav.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { showPrompt } from '../../ui/modals/prompt.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { FormDetailRow } from '../../ui/rows/FormDetailRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { OptionSwitchRow } from '../connectionForm/OptionSwitchRow.tsx';
import { explainFailure } from '../connectionForm/prompts.ts';
import { selectAllExchangeIntegrations, selectConnectionsByPortfolioThunk } from '../connections/selectors.ts';
import { deletePortfolio, duplicatePortfolio, type NewPortfolio } from '../portfolios/actions.ts';
import { addPortfolio } from '../portfolios/addPortfolio.ts';
import {
  selectHideSmallBalancesModeByIdThunk,
  selectHideZeroBalancesModeByIdThunk,
  selectPortfolioColorArrayByIdThunk,
  selectPortfolioDefaultFiatCoinThunk,
  selectPortfolioIds,
  selectPortfolioNameByIdThunk,
} from '../portfolios/selectors.ts';
import { FormInputRow } from '../transactionInputs/FormInputRow.tsx';
import { type EnabledConnections, isConnectionEnabled } from './enabledConnections.ts';
import { findPhoneFiatCoin } from './findPhoneFiatCoin.ts';
import { PortfolioColorPicker } from './PortfolioColorPicker.tsx';
import { canRename, maximumNameLength } from './portfolioName.ts';
import { type PortfolioSettingsParams, useSettingsNavigation } from './routes.ts';
import { savePortfolio } from './savePortfolio.ts';

/**
 * Hooks cannot be skipped, so the store is read for a new portfolio too, with the default id.
 */
function Settings({ isEdit, portfolioId = '', fromManagePortfolios = false }: PortfolioSettingsParams) {
  const colors = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const navigation = useSettingsNavigation();
  const dismiss = useDismiss();
  // Hides the row that deletes, so the last portfolio cannot be removed from here.
  const isOnlyPortfolio = useAppSelector((state) => selectPortfolioIds(state).length === 1);
  const connections = useAppSelector(selectAllExchangeIntegrations);
  const getExchange = useAppSelector(selectThunkGetExchangeById);

  const newName = tLegacy('portfolio_new_portfolio');
  const storedName = useAppSelector(selectPortfolioNameByIdThunk)({ portfolioId });
  // The initial value is used once, so a later change in the store does not overwrite what is
  // being typed. An edited portfolio without a stored name starts with the default one.
  const [name, setName] = useState((isEdit && storedName) || newName);
  const [isNaming, setNaming] = useState(false);
  const storedColors = useAppSelector(selectPortfolioColorArrayByIdThunk)({ portfolioId });
  // Both sources are copied, so the state does not share an array with the store or the theme. An
  // edited portfolio with an empty colour list gets the gradient as well.
  const [colorArray, setColorArray] = useState(() =>
    isEdit && storedColors.length ? [...storedColors] : [...colors.gradientDeepBlue],
  );
  // The selector hook stands in the argument and not in an initialiser function, because React
  // would run such a function on the first render only, and hooks must run on each one.
  const [defaultFiatCoin, setDefaultFiatCoin] = useState(
    useAppSelector(selectPortfolioDefaultFiatCoinThunk)(portfolioId || undefined),
  );
  // In edit mode the phone is not asked, even when the portfolio has no currency in the store.
  const isCurrencyKnown = Boolean(isEdit || defaultFiatCoin);
  useEffect(() => {
    // The user may choose a currency before the answer arrives, and the updater then keeps that
    // choice. A failed look-up gives undefined and changes nothing.
    if (!isCurrencyKnown) dispatch(findPhoneFiatCoin()).then((coin) => setDefaultFiatCoin((chosen) => chosen ?? coin));
  }, [dispatch, isCurrencyKnown]);
  const linkedConnections = useAppSelector(selectConnectionsByPortfolioThunk)({ portfolioId });
  // Only connections that are linked already get a key. A missing key means untouched, and saving
  // passes over it: with { a: true }, a connection b is neither synced nor unlinked.
  const [enabledConnections, setEnabledConnections] = useState<EnabledConnections>(() =>
    Object.fromEntries(linkedConnections.map(({ id }) => [id, true])),
  );
  const [hideSmallBalances, setHideSmallBalances] = useState(
    useAppSelector(selectHideSmallBalancesModeByIdThunk)({ portfolioId }),
  );
  const [hideZeroBalances, setHideZeroBalances] = useState(
    useAppSelector(selectHideZeroBalancesModeByIdThunk)({ portfolioId }),
  );
  const [isSaving, setSaving] = useState(false);
  // The bar reports its own height, which becomes padding under the rows so that the last one can
  // scroll clear of it.
  const [barHeight, setBarHeight] = useState(0);

  /** What succeeds closes the screen, which stays busy until then; what fails leaves everything as it was typed. */
  const run = async (send: () => Promise<boolean>) => {
    // Saving, creating and deleting share this flag, so a deletion cannot begin while a save is on
    // its way. Duplicating looks at it as well but does not set it.
    if (isSaving) return;
    setSaving(true);
    if (!(await send())) setSaving(false);
  };

  // One object for as long as the screen lives. Each try hands the same one to addPortfolio, so
  // what is noted there during a failed try is still there for the next.
  const attempts = useRef<Attempts<NewPortfolio>>({});
  const create = async () => {
    // The button can be pressed before the blur handler has put the default name back, so an empty
    // name is replaced here too.
    const fields = { name: name || newName, defaultFiatCoinId: defaultFiatCoin?.id, colorArray };
    const { isAdded, portfolioId: newId } = await dispatch(addPortfolio(attempts.current, fields));
    if (!isAdded) return false;
    // An added portfolio may come without an id, and then no new selection is announced.
    if (newId) appEvents.emit('updateSelectedPortfolioId', { portfolioId: newId });
    dismiss?.();
    return true;
  };
  const save = async () => {
    const draft = {
      portfolioId,
      name: name || newName,
      colorArray,
      hideSmallBalances,
      hideZeroBalances,
      enabledConnections,
    };
    // Two results come back because the parts can fail separately: isSaved is about the portfolio
    // itself, failedLinks about its connections.
    const { isSaved, failedLinks } = await dispatch(
      savePortfolio({ ...draft, defaultFiatCoinId: defaultFiatCoin?.id }),
    );
    // One prompt stands for all failures. It takes the reason and the exchange from the first, but
    // lists the name of each connection that failed: two called A and B give "A, B".
    const [first] = failedLinks;
    if (first) {
      const names = failedLinks.map(({ connection }) => connection.name).join(', ');
      explainFailure(first.failure, getExchange(first.connection.exchangeId)?.name ?? '', colors.down, names);
    }
    // A failed link keeps the screen open even when the portfolio was saved, with the choices
    // still in place for another try.
    if (!isSaved || first) return false;
    dismiss?.();
    return true;
  };
  const remove = async () => {
    const { error } = await dispatch(deletePortfolio({ id: portfolioId }));
    // The banner, the event and the closing all wait for the server's consent; after an error the
    // screen only becomes usable again.
    if (error) return false;
    showVLBanner({ message: tLegacy('portfolio_deleted') });
    appEvents.emit('portfolioDeleted');
    // Read before dismissing, because closing the screen can change which route has the focus. The
    // extra pop needs this screen to have been in front, fromManagePortfolios to be unset, and a
    // root index above 0, since at 0 there is nothing to go back to.
    const isInFront = navigation.isFocused();
    dismiss?.();
    // A screen below may show the portfolio that is gone.
    if (isInFront && !fromManagePortfolios && mainNavRef.getRootState()?.index) mainNav.pop();
    return true;
  };

  // isSaving changes with the next render, so the check in run cannot by itself tell apart two
  // taps that fall within one render. The debounced wrapper stands in front of it for that reason.
  const submit = useDebouncedCallback(() => void run(isEdit ? save : create));
  const confirmedRemove = useDebouncedCallback(() => void run(remove));
  // Does not go through run, because the screen stays open and usable afterwards. The prompt
  // appears before the request is sent, and the banner only once the server has accepted it.
  const duplicate = useDebouncedCallback(async () => {
    if (isSaving) return;
    showPrompt({
      title: tLegacy('duplicate_portfolio'),
      message: tLegacy('duplicate_portfolio_text'),
      buttons: [{ text: tLegacy('buttons_ok'), style: 'fill' }],
    });
    const { error } = await dispatch(duplicatePortfolio({ portfolioId }));
    if (!error) showVLBanner({ message: tLegacy('duplication_in_progress') });
  });
  // Only the second button has a handler, so the request to delete depends on its being pressed.
  const askToRemove = () =>
    showPrompt({
      title: tLegacy('portfolio_delete_confirmation_title'),
      message: tLegacy('portfolio_delete_confirmation_message'),
      buttons: [
        { text: tLegacy('buttons_cancel'), style: 'outline' },
        { text: tLegacy('delete'), style: 'fill', onPress: confirmedRemove },
      ],
    });

  // Goes through all connections and not just the keys of the map, so one that was linked while
  // this screen was open is listed by its own portfolioIds.
  const enabledNames = connections
    .filter((connection) => isConnectionEnabled(connection, enabledConnections, portfolioId))
    .map((connection) => connection.name);
  // A connection that was switched off keeps its key, so { a: false } does not count as having
  // none: the row then shows an empty list of names and not the invitation to add one.
  const hasNoConnection = !enabledNames.length && !Object.keys(enabledConnections).length;

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader
        title={tLegacy(isEdit ? 'portfolio_settings' : 'portfolio_new_portfolio')}
        showBackArrow={false}
        showDismiss
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: barHeight }}>
        <Divider />
        <PortfolioColorPicker portfolioId={portfolioId} onChangeColor={(color) => setColorArray([color])} />
        <View style={styles.rows}>
          <Divider />
          <FormInputRow
            title={tLegacy('portfolio_name')}
            value={name}
            keyboardType="default"
            showDivider={false}
            onChangeText={(text) => setName((current) => (canRename(current, text) ? text : current))}
            onFocus={() => {
              // Turns on the count of characters left. It goes below zero for a stored name that
              // is over the limit: 25 characters show 20 - 25 = -5.
              setNaming(true);
              // The default name makes way for typing, while a name of the user's own stays to be
              // edited. Leaving the field empty brings the default back on blur.
              if (name === newName) setName('');
            }}
            onBlur={() => {
              setNaming(false);
              if (!name) setName(newName);
            }}
            rightComponent={
              isNaming && (
                <VLText textStyle="small" color={colors.text3}>
                  {maximumNameLength - name.length}
                </VLText>
              )
            }
          />
          <Divider />
          <FormDetailRow
            title={tLegacy('default_fiat_currency')}
            placeholder={PRICE_FALLBACK_SYMBOL}
            selectedText={defaultFiatCoin && `${defaultFiatCoin.name} (${getCoinDisplaySymbol(defaultFiatCoin)})`}
            onPress={() =>
              navigation.navigate('Default Fiat Currency Setting', {
                coin: defaultFiatCoin,
                onUpdateDefaultFiat: setDefaultFiatCoin,
              })
            }
          />
          <Divider />
          {isEdit && (
            <>
              <FormDetailRow
                rightArrow
                title={tLegacy('exchange_accounts')}
                selectedText={hasNoConnection ? tLegacy('add_connection') : enabledNames.join(', ')}
                badgeText={hasNoConnection ? tLegacy('new').toLocaleUpperCase(appLanguage) : undefined}
                onPress={() =>
                  navigation.navigate('ConnectionSelector', {
                    enabledConnections,
                    onChange: setEnabledConnections,
                    portfolioId,
                  })
                }
              />
              <Divider />
              <View style={styles.switch}>
                <OptionSwitchRow
                  title={tLegacy('hide_small_balances')}
                  text=""
                  value={hideSmallBalances}
                  onValueChange={setHideSmallBalances}
                />
              </View>
              <Divider />
              <View style={styles.switch}>
                <OptionSwitchRow
                  title={tLegacy('hide_zero_balances')}
                  text=""
                  value={hideZeroBalances}
                  onValueChange={setHideZeroBalances}
                />
              </View>
              <Divider />
              <FormDetailRow selectedText={tLegacy('duplicate')} disabled={isSaving} onPress={duplicate} />
              <Divider />
              {!isOnlyPortfolio && (
                <>
                  <FormDetailRow
                    selectedText={tLegacy('delete')}
                    customTextColor={colors.down}
                    disabled={isSaving}
                    onPress={askToRemove}
                  />
                  <Divider />
                </>
              )}
            </>
          )}
        </View>
      </ScrollView>
      <BottomBar onHeight={setBarHeight}>
        <Button size={ButtonSize.small} variant={ButtonVariant.foreground} loading={isSaving} onPress={submit}>
          {tLegacy(isEdit ? 'save_settings' : 'portfolio_create_portfolio')}
        </Button>
      </BottomBar>
    </SafeAreaScreen>
  );
}

/**
 * Settings takes plain props, so the navigator gets this wrapped component instead.
 */
export const PortfolioSettings = withRouteParamsAsProps(Settings);

const styles = StyleSheet.create({
  rows: { paddingHorizontal: edge.text },
  switch: { height: 61, justifyContent: 'center' },
});
