import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { FlatList, LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { Attempts } from '../../core/requests/addOnce.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { liveRegion } from '../../device/screenReader.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { useVLCoin } from '../../track/transactionInputs/useVLCoin.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { clearSpace } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useAppearance } from '../../ui/modals/useAppearance.ts';
import { safelyGetCurrencySign } from '../../ui/price/currencySign.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { inPortfolio } from '../actions/inPortfolio.ts';
import { writeTargetPrice } from '../alertForm/fields.ts';
import { deleteAlert, getCurrentPrice, getPortfolioAlerts } from '../alerts/actions.ts';
import { addAlert, type NewAlert } from '../alerts/addAlert.ts';
import { selectCustomAlertsByCoinAndBaseThunk, selectPercentageAlertsByCoinAndBaseThunk } from '../alerts/selectors.ts';
import type { Alert } from '../alerts/types.ts';
import { BlinkingCursor } from './BlinkingCursor.tsx';
import { QuickAlertKeyboard } from './QuickAlertKeyboard.tsx';
import { QuickAlertRow } from './QuickAlertRow.tsx';
import { QuickAlertSlider } from './QuickAlertSlider.tsx';
import { getQuickAlertFields } from './target.ts';

interface Props {
  coinId: string;
  baseCoinId: string;
  /** Empty for the global average. */
  exchangeId: string;
  navigation: NavigationProp<ParamListBase>;
  visible: boolean;
  toggleVisibility: () => void;
}

/** Lies over the coin view while it is open, and begins anew each time, and with each other pair of the coin view. */
export function QuickAlertForm({ visible, ...rest }: Props) {
  const [styles] = useThemedStyles(createStyles);
  const { tLegacy } = useLocale();
  const { isPresent, progress } = useAppearance(visible);
  const fading = useAnimatedStyle(() => ({ opacity: progress.get() }));
  if (!isPresent) return null;
  return (
    <Animated.View
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={tLegacy('add_alert')}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[styles.layer, fading]}
    >
      <Form key={`${rest.baseCoinId}-${rest.exchangeId}`} visible={visible} {...rest} />
    </Animated.View>
  );
}

function Form({ coinId, navigation, visible, toggleVisibility, ...viewed }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const locale = useLocale();
  const { tLegacy } = locale;
  const { dispatch, getState } = useAppStore();
  const [pair, setPair] = useState({ baseCoinId: viewed.baseCoinId, exchangeId: viewed.exchangeId });
  const coin = useVLCoin(coinId);
  const baseCoin = useVLCoin(pair.baseCoinId);
  const price = useAppSelector((state) => selectPriceThunk(state)({ coinId, ...viewed }));
  // The slider stands still while the market moves on.
  const [currentPrice, setCurrentPrice] = useState(price);
  if (!currentPrice && price) setCurrentPrice(price);
  useReturnToApp(() => void dispatch(unasked(getCurrentPrice({ coinId, ...viewed }))).then(setCurrentPrice));
  const [target, setTarget] = useState<number>();
  /** Set once the user types the price. */
  const [text, setText] = useState<string>();
  const [isSaving, setIsSaving] = useState(false);
  const attempts = useRef<Attempts<NewAlert>>({});
  const isOpen = useRef(visible);
  useEffect(() => {
    isOpen.current = visible;
    return () => {
      isOpen.current = false;
    };
  }, [visible]);

  const create = useAsyncCallbackWithLock(async (level: number) => {
    setIsSaving(true);
    const fields = getQuickAlertFields(level, pair, await dispatch(getCurrentPrice({ coinId, ...pair })));
    const portfolioId = selectSelectedPortfolioId(getState());
    const isAdded = await dispatch(addAlert(attempts.current, portfolioId, { ...fields, coinId }));
    setIsSaving(false);
    if (isAdded && isOpen.current) toggleVisibility();
  });
  const submit = (level: number) => dispatch(inPortfolio(() => void create(level)));
  const remove = useDebouncedCallback(async (alertId: string) => {
    const portfolioId = selectSelectedPortfolioId(getState());
    const { error } = await dispatch(deleteAlert({ alertId, portfolioId }));
    // What failed may have been done all the same.
    if (error) void dispatch(getPortfolioAlerts({ portfolioId }));
  });
  const showKeyboard = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setText(writeTargetPrice(target ?? currentPrice, baseCoin?.fiat, locale));
  };
  /** A price belongs to its pair: another pair begins at its own. */
  const changePair = (changes: Partial<typeof pair>) => {
    const next = { ...pair, ...changes };
    if (next.baseCoinId === pair.baseCoinId && next.exchangeId === pair.exchangeId) return;
    const state = getState();
    const { fiat } = selectCoinByIdThunk(state)({ coinId: next.baseCoinId }) ?? {};
    setPair(next);
    setText(writeTargetPrice(selectPriceThunk(state)({ coinId, ...next }), fiat, locale));
  };

  const changes = useAppSelector(selectPercentageAlertsByCoinAndBaseThunk)({ coinId });
  const targets = useAppSelector(selectCustomAlertsByCoinAndBaseThunk)({ coinId });
  const sign = safelyGetCurrencySign(baseCoin);
  const question = (
    <VLText textStyle="p" color={colors.foreground} textAlign="center">
      {tLegacy('alert_me_when_coin_crosses', { coin: getCoinDisplaySymbol(coin) })}
    </VLText>
  );
  const drawTyped = (typed: string) => (
    <VLText textStyle="H5" color={colors.foreground}>
      {typed}
    </VLText>
  );
  const cancel = (
    <Touchable aria-label={tLegacy('close')} onPress={toggleVisibility} style={styles.cancel}>
      <Icon name="cancel" size={16} color={colors.foreground2} />
    </Touchable>
  );

  if (text !== undefined)
    return (
      <>
        <Pressable accessible={false} tabIndex={-1} onPress={toggleVisibility} style={styles.rest} />
        <View style={styles.keyboard}>
          {question}
          <View {...liveRegion} style={styles.typed}>
            {drawTyped(sign + text)}
            <BlinkingCursor color={colors.foreground} />
            {!sign && drawTyped(` ${getCoinDisplaySymbol(baseCoin)}`)}
          </View>
          <QuickAlertKeyboard
            {...pair}
            coinId={coinId}
            price={text}
            isSaving={isSaving}
            onPriceChange={setText}
            onBaseChange={(baseCoinId) => changePair({ baseCoinId })}
            onExchangeChange={(exchangeId) => changePair({ exchangeId })}
            onSubmit={submit}
          />
        </View>
        {cancel}
      </>
    );
  return (
    <>
      <FlatList
        data={[...changes, ...targets]}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <QuickAlertRow item={item} navigation={navigation as never} onDelete={() => remove(item.id)} />
        )}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={
          <>
            <Pressable accessible={false} tabIndex={-1} onPress={toggleVisibility} style={styles.above} />
            <View style={styles.box}>
              {question}
              <OldPrice
                abbreviate={false}
                textStyle="H5"
                textAlign="center"
                price={target ?? currentPrice}
                displayCoin={baseCoin}
              />
              <QuickAlertSlider
                currentPrice={currentPrice}
                price={target ?? currentPrice}
                isSaving={isSaving}
                onPriceChange={setTarget}
                onSubmit={submit}
                showKeyboard={showKeyboard}
              />
            </View>
          </>
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
      {cancel}
    </>
  );
}

const keyOf = ({ id }: Alert) => id;
const Gap = () => <View style={{ height: space[8] }} />;

const cancelSize = 32;
/** The middle of the bell in the header, which opens and closes the form. */
const bell = { top: 25, right: edge.coin + 12 - Math.round((clearSpace.Alerts?.[1] ?? 0) * 24) };

const createStyles = ({ rules }: ThemeColors, _small: boolean, insets: { top: number; bottom: number }) =>
  StyleSheet.create({
    layer: { ...StyleSheet.absoluteFill, zIndex: 5, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
    cancel: {
      position: 'absolute',
      top: insets.top + bell.top - cancelSize / 2,
      right: bell.right - cancelSize / 2,
      width: cancelSize,
      height: cancelSize,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: 'grey',
    },
    above: { height: windowDimensions.height * 0.3 },
    box: {
      gap: space[8],
      marginBottom: space[8],
      paddingTop: space[24],
      paddingHorizontal: edge.coin,
      borderRadius: radius.card,
      backgroundColor: rules,
    },
    list: { paddingHorizontal: edge.box, paddingBottom: insets.bottom + space[24] },
    rest: { flex: 1 },
    keyboard: {
      gap: space[8],
      paddingTop: space[24],
      borderTopLeftRadius: radius.card,
      borderTopRightRadius: radius.card,
      backgroundColor: rules,
    },
    typed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  });
