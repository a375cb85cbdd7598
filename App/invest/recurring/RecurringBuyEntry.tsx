import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { NumberKeypad } from '../../ui/inputs/NumberKeypad.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getCircleACHAccounts } from '../../wallet/rails/ach.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { selectAvailableOf } from '../../wallet/wallets/selectors.ts';
import { RecurringBuySources } from '../enums.ts';
import { AmountBox } from '../trade/AmountBox.tsx';
import { AmountLabel } from '../trade/AmountLabel.tsx';
import { completeAmount, typeAmount } from '../trade/amounts.ts';
import type { TradeForm } from '../trade/form.ts';
import { FrequencyBox } from './FrequencyBox.tsx';
import { useRecurringBuyNavigation } from './pages.ts';
import { toPlan } from './plan.ts';
import { useCreatePlan } from './useCreatePlan.ts';

/** How much to buy for, how often, and what pays. */
export function RecurringBuyEntry() {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t, decimalSeparator, parseLocalizedNumber } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate, finish } = useRecurringBuyNavigation();
  const [form, , replace] = useForm<TradeForm>();
  const { assetSymbol, quoteSymbol, frequency, recurringPeriod, toCoinSize, amount: size } = form;
  const { recurringSourceName, recurringSourceType, recurringSourceMask: mask } = form;
  const { create, isSending } = useCreatePlan();
  /** The amount with which the slide was tried in vain. */
  const [refused, setRefused] = useState<string>();
  const available = useAppSelector((state) => selectAvailableOf(state, quoteSymbol)) ?? Number.NaN;
  // A bank account pays for itself, whatever lies in the wallet.
  const isLow = recurringSourceType === RecurringBuySources.TovraBalance && size > available;
  // What can pay is known before somebody chooses it: a list that grows under the finger would charge another account.
  const takesBanks = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  useFocusEffect(
    useCallback(() => {
      dispatch(unasked(getBalances()));
      if (takesBanks) dispatch(unasked(getCircleACHAccounts()));
    }, [dispatch, takesBanks]),
  );

  const press = (next: string) => {
    const text = completeAmount(toCoinSize, next, decimalSeparator, true);
    if (text !== toCoinSize) replace(typeAmount('toCoinSize', text, parseLocalizedNumber));
  };
  const submit = async () => {
    if (!recurringPeriod) return false;
    if (quoteSymbol === assetSymbol) {
      navigate('Buy With Screen');
      return false;
    }
    if (!(size > 0)) {
      setRefused(toCoinSize);
      return false;
    }
    const isMade = await create(toPlan(form, size, Date.now()));
    if (isMade) finish('Recurring Order Complete');
    return isMade;
  };

  return (
    <SafeAreaScreen>
      <ScreenHeader
        title={t('recurring.recurringAssetBuy', { asset: assetSymbol })}
        showBackArrow={false}
        showDismiss
      />
      <View style={styles.amounts}>
        <AmountLabel text={t('trade.buying')} />
        <FrequencyBox disabled={isSending} onPress={() => navigate('Select Frequency Screen')}>
          {t(frequency)}
        </FrequencyBox>
        <View style={styles.between} />
        <AmountLabel text={t('with')} note={mask ? `${recurringSourceName} ***${mask}` : recurringSourceName} />
        <AmountBox
          isActive
          label={t('with')}
          isWrong={refused === toCoinSize}
          amount={toCoinSize || '0'}
          symbol={quoteSymbol}
          disabled={isSending}
          onPickCoin={() => navigate('Buy With Screen')}
        />
        <VLText aria-live="polite" textStyle="small" color={colors.text2} numberOfLines={3} style={styles.message}>
          {isLow ? t('recurring.yourFundsAreLowerThanYourPlan') : ''}
        </VLText>
      </View>
      <NumberKeypad
        isSpoken
        variant="flat"
        maxDigits={9}
        value={toCoinSize}
        onChangeText={press}
        disabled={isSending}
      />
      <View style={styles.slide}>
        <SlideToSubmit onSubmit={submit} />
      </View>
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    amounts: { flex: 1, marginTop: small ? 0 : space[24] },
    between: { height: small ? space[12] : space[24] },
    message: { marginTop: small ? space[8] : space[16], marginHorizontal: edge.text + space[8] },
    slide: { marginHorizontal: edge.box, marginVertical: space[8] },
  });
