import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectPortfolioDefaultFiatCoinId } from '../../track/portfolios/selectors.ts';
import { FormButtons } from '../../track/transactionForm/FormButtons.tsx';
import { bottomBarHeight } from '../../track/transactionForm/layout.ts';
import { MODE_TYPES } from '../../track/transactionForm/types.ts';
import { useMarketPrice } from '../../track/transactionForm/useMarketPrice.ts';
import { KeyboardAccessoryBar } from '../../track/transactionInputs/KeyboardAccessoryBar.tsx';
import { KeyboardAccessoryContext } from '../../track/transactionInputs/KeyboardAccessoryContext.ts';
import { PercentageAccessory } from '../../track/transactionInputs/PercentageAccessory.tsx';
import { PHONE_MEETS_HEIGHT_REQS } from '../../track/transactionInputs/phoneHeight.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptOverlay } from '../../ui/modals/PromptOverlay.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { pagerStyle } from '../../ui/tabs/pager.ts';
import { VLTabBar } from '../../ui/tabs/VLTabBar.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge } from '../../ui/theme/space.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { getCurrentPrice } from '../alerts/actions.ts';
import { type AlertValues, getAlertFields, getInitialAlert, isTarget, writeTargetPrice } from './fields.ts';
import { OptionPickerSheet } from './OptionPickerSheet.tsx';
import { PairRows } from './PairRows.tsx';
import { PriceChangeAlertSection } from './PriceChangeAlertSection.tsx';
import { PriceChangeSlider } from './PriceChangeSlider.tsx';
import { TargetPriceAlertSection } from './TargetPriceAlertSection.tsx';
import {
  ALERT_TABS,
  type AlertFormParams,
  PLATFORM_ALERT_FREQUENCY_TYPES,
  PLATFORM_PRICE_CHANGE_TIME_RANGES,
} from './types.ts';
import { useAlertRequests } from './useAlertRequests.ts';
import { useKnownCoin } from './useKnownCoin.ts';

const frequencies = Object.values(PLATFORM_ALERT_FREQUENCY_TYPES);

function Form(params: AlertFormParams) {
  const { coinId, initialTabIndex = ALERT_TABS.TARGET_PRICE, mode } = params;
  const isEdit = mode === MODE_TYPES.EDIT;
  const locale = useLocale();
  const { parseLocalizedNumber, tLegacy } = locale;
  const dispatch = useAppDispatch();
  const dismiss = useDismiss();
  const defaultFiatCoinId = useAppSelector(selectPortfolioDefaultFiatCoinId);
  const { isSaving, save, update, remove } = useAlertRequests(params, () => dismiss?.());

  const [tab, setTab] = useState(initialTabIndex);
  const [values, setValues] = useState(() => getInitialAlert(params, defaultFiatCoinId, locale));
  const [hasPickedExchange, setHasPickedExchange] = useState(false);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [isTyping, setIsTyping] = useState(false);
  const change = (changes: Partial<AlertValues>) => setValues((held) => ({ ...held, ...changes }));

  const coin = useKnownCoin(coinId);
  const baseCoin = useKnownCoin(values.baseCoinId);
  const isListed = coin?.isPricingEnabled !== false;
  const pair = { coinId, baseCoinId: values.baseCoinId ?? '', exchangeId: values.exchangeId };
  const currentPrice = useMarketPrice(pair, true);
  const write = (price?: number) => writeTargetPrice(price, baseCoin?.fiat, locale);
  // A price belongs to its pair: another pair begins at its own.
  const changePair = (changes: Pick<AlertValues, 'baseCoinId' | 'exchangeId'>) =>
    setValues((held) => {
      const next = { ...held, ...changes };
      const isSame = next.baseCoinId === held.baseCoinId && next.exchangeId === held.exchangeId;
      return isSame ? held : { ...next, price: undefined };
    });

  const price = values.price ?? write(currentPrice);
  const isPriceChange = tab === ALERT_TABS.PRICE_CHANGE;
  const isValid = isTarget(parseLocalizedNumber(isPriceChange ? values.changePercentage : price));
  const getFields = async () =>
    getAlertFields({ ...values, price }, { tab, currentPrice: await dispatch(getCurrentPrice(pair)) }, locale);

  const askAndSave = () => {
    if (isListed) return save(getFields);
    PromptOverlay.alert({
      title: tLegacy('saving_inactive_alert'),
      message: tLegacy('saving_inactive_alert_description'),
      buttons: [{ text: tLegacy('buttons_ok'), style: 'fill', onPress: () => save(getFields) }],
    });
  };

  const drawPairRows = (isActive: boolean) => (
    <PairRows
      {...pair}
      isActive={isActive}
      isListed={isListed}
      isPairKept={isEdit && !hasPickedExchange}
      onSelectBase={(baseCoinId) => changePair({ baseCoinId })}
      onSelectExchange={(exchangeId) => {
        setHasPickedExchange(true);
        changePair({ exchangeId });
      }}
    />
  );
  const openSheet = () => setIsSheetOpen(true);
  const closeSheet = () => setIsSheetOpen(false);
  const accessory = isPriceChange ? (
    <PriceChangeSlider
      percentage={parseLocalizedNumber(values.changePercentage)}
      onChange={(percentage) => change({ changePercentage: String(percentage) })}
    />
  ) : (
    <PercentageAccessory
      onPress={(percentage) => currentPrice && change({ price: write(currentPrice * (1 + percentage / 100)) })}
    />
  );

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={coin?.name} showBackArrow={false} showDismiss />
      <KeyboardAccessoryContext
        value={{ component: isTyping && PHONE_MEETS_HEIGHT_REQS ? accessory : undefined, update: () => {} }}
      >
        <TabView
          style={pagerStyle}
          keyboardDismissMode="none"
          initialLayout={{ width: windowDimensions.width }}
          navigationState={{
            index: tab,
            routes: [
              { key: 'target', title: tLegacy('target_price') },
              { key: 'change', title: tLegacy('price_change') },
            ],
          }}
          onIndexChange={setTab}
          renderScene={({ route }) =>
            route.key === 'target' ? (
              <TargetPriceAlertSection
                coin={coin}
                currentPrice={currentPrice}
                effectiveBaseCoin={baseCoin}
                price={price}
                selectedFrequency={values.frequency}
                onPriceChange={(text) => change({ price: text })}
                onUseCurrentPrice={() => currentPrice && change({ price: write(currentPrice) })}
                onFocusChange={setIsTyping}
                openBottomSheet={openSheet}
              >
                {drawPairRows(!isPriceChange)}
              </TargetPriceAlertSection>
            ) : (
              <PriceChangeAlertSection
                coin={coin}
                changePercentage={values.changePercentage}
                selectedTimeRange={values.timeRange}
                onChangePercentageUpdate={(text) => change({ changePercentage: text })}
                onFocusChange={setIsTyping}
                openBottomSheet={openSheet}
              >
                {drawPairRows(isPriceChange)}
              </PriceChangeAlertSection>
            )
          }
          renderTabBar={(props) => <VLTabBar {...props} style={styles.tabs} />}
        />
        <FormButtons
          isEdit={isEdit}
          isSaving={isSaving}
          isValid={isValid}
          saveText={tLegacy('buttons_save_alert')}
          onSave={isEdit ? () => update(getFields) : askAndSave}
          onDelete={() => remove()}
        />
        <KeyboardAccessoryBar buttonsHeight={bottomBarHeight} />
      </KeyboardAccessoryContext>
      {isPriceChange ? (
        <OptionPickerSheet
          label={tLegacy('price_change')}
          listValues={PLATFORM_PRICE_CHANGE_TIME_RANGES}
          currentValue={values.timeRange}
          onSelectValue={(timeRange) => change({ timeRange })}
          dismissBottomSheet={closeSheet}
          visible={isSheetOpen}
          shouldI18nValues
        />
      ) : (
        <OptionPickerSheet
          label={tLegacy('alert_form_alert_frequency')}
          listValues={frequencies}
          currentValue={values.frequency}
          onSelectValue={(frequency) => change({ frequency })}
          dismissBottomSheet={closeSheet}
          visible={isSheetOpen}
          shouldI18nValues
        />
      )}
    </SafeAreaScreen>
  );
}

/** Makes a price alert on one coin, or changes or deletes one. */
export const AlertForm = withRouteParamsAsProps(Form);

const styles = StyleSheet.create({ tabs: { marginHorizontal: edge.coin } });
