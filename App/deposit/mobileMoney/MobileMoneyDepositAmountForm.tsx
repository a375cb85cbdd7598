import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectKycPhoneFields } from '../../core/tovraUser/selectors.ts';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { initiateGhsMobileMoneyDeposit } from '../../wallet/rails/mobileMoney.ts';
import { createAnnouncer } from '../newDeposits.ts';
import { useAreAllRequiredGhsMobileMoneyKycFieldsSatisfied, useGhsPhoneVerified } from '../options/paymentRails.ts';
import { DetailRow } from '../parts/DetailRow.tsx';
import { ProviderConsent } from '../parts/ProviderConsent.tsx';
import { WarningCard } from '../parts/WarningCard.tsx';
import { dailyLimit, feeRate, findAmountError, isAmountText } from './amount.ts';
import { fiat, useMobileMoneyNavigation } from './pages.ts';

/** Announces a payment that the user then makes on his phone. */
export function MobileMoneyDepositAmountForm() {
  const store = useAppStore();
  const [styles] = useThemedStyles(createStyles);
  const { t, formatFiatCurrency, formatNumber, normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  const { finish } = useMobileMoneyNavigation();
  const [typed, , setTyped] = useForm<string>('amountToDeposit');
  const phone = useAppSelector(selectKycPhoneFields).fullPhone;
  const hasAllFields = useAreAllRequiredGhsMobileMoneyKycFieldsSatisfied();
  const hasPhone = useGhsPhoneVerified();
  const [announce] = useState(() => createAnnouncer(store, fiat));
  const { isRunning, run } = useStayingTask();
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const scroll = useRef<ScrollViewInstance>(null);

  const amount = parseLocalizedNumber(typed);
  const amountError = findAmountError(amount);
  const error = amountError ?? (hasAgreed ? undefined : 'ensureAllFieldsAreCorrect');
  const missing = hasAllFields ? (hasPhone ? undefined : 'ghaPhoneNeeded') : 'infoRequired';

  const type = (text: string) => {
    if (!isAmountText(text)) return;
    setTyped(normalizeOSKeyboardDecimalInput(text, 2));
    if (text) setIsSubmitted(false);
  };
  const send = async () => {
    setIsSubmitted(!!error);
    // The consent stands at the end of a long page.
    if (error && !amountError) scroll.current?.scrollToEnd();
    if (error) return;
    const isAnnounced = await run(() => announce(amount, initiateGhsMobileMoneyDeposit(amount)));
    if (isAnnounced) finish('MobileMoneyDepositInfoPage');
  };
  return (
    <FormPage
      scrollRef={scroll}
      header={{ showBackArrow: false }}
      heading={t('depositAsset', { asset: fiat })}
      subtext={t('pleaseEnterTheAmountYouIntendToDeposit')}
      button={{
        variant: missing ? ButtonVariant.flat : ButtonVariant.primary,
        disabled: !!missing,
        loading: isRunning,
        onPress: send,
        children: t(missing ?? 'makeDeposit'),
      }}
    >
      <WellInput
        value={typed}
        onChangeText={type}
        placeholder={`${t('trading.amount')} (${fiat})`}
        keyboardType="decimal-pad"
        returnKeyType="done"
        highlightBorder={isSubmitted && !!error}
      />
      <FormError visible={isSubmitted && !!error}>{t(error ?? 'ensureAllFieldsAreCorrect')}</FormError>
      <View style={styles.details}>
        <DetailRow topText="dailyDepositLimit" bottomText={`${formatNumber(dailyLimit)} ${fiat}`} />
        <DetailRow topText="phoneNumberOnRecord" bottomText={phone || '****'} />
        <DetailRow
          topText="transactionFee"
          bottomText={
            amount > 0
              ? `${formatFiatCurrency(amount * feeRate)} ${fiat}`
              : formatNumber(feeRate, { style: 'percent', maximumFractionDigits: 1 })
          }
        />
      </View>
      <WarningCard texts={[t('thePhoneNumberYouWishToTransactWithMustBeTheSame')]} />
      <View style={styles.details}>
        <ProviderConsent agreed={hasAgreed} setAgreed={setHasAgreed} error={isSubmitted && !hasAgreed} />
      </View>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({ details: { gap: space[12], marginHorizontal: small ? 32 : 40, marginBottom: space[12] } });
