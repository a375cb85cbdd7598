import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getReturnedWireFees } from '../../wallet/wallets/actions.ts';
import { selectReturnedWirefees } from '../../wallet/wallets/selectors.ts';
import { createDepositWireStyles } from '../../withdraw/wire/styles.ts';
import { useFetchTaxIdAndRelated } from '../../withdraw/wire/useFetchTaxIdAndRelated.ts';
import { useReadAmount } from '../amount/useReadAmount.ts';
import { WarningCard } from '../parts/WarningCard.tsx';
import { type DepositWireForm, returnFee } from './form.ts';
import { useDepositWireNavigation } from './pages.ts';
import { RegistrationReminder } from './RegistrationReminder.tsx';

/** How a wire works, and what it costs to send one from somebody else's account. */
export function DepositWireTransferInstructions() {
  const dispatch = useAppDispatch();
  const [styles, { foreground }] = useThemedStyles(createDepositWireStyles);
  const { t } = useLocale();
  const { goForward } = useDepositWireNavigation();
  const [fiat] = useForm<string>('assetSymbol');
  const fees = useAppSelector(selectReturnedWirefees);
  const isInternational = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_COM;
  useEffect(() => {
    dispatch(getReturnedWireFees());
  }, [dispatch]);

  const steps = ['step1', 'step2.send', 'step5'].map((step) => t(`wireTransfers.instructions.${step}`));
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('wireTransfers.depositInstructions')}
      button={{ onPress: goForward, children: t('letsGo').trim() }}
    >
      <View role="list" style={styles.steps}>
        {steps.map((step, index) => (
          <View key={step} role="listitem" style={styles.step}>
            <VLText textStyle="H6" style={styles.stepNumber}>
              {index + 1}
            </VLText>
            <VLText textStyle="H6" color={foreground} style={styles.stepText}>
              {step}
            </VLText>
          </View>
        ))}
      </View>
      <View style={styles.vSpacer} />
      <WarningCard
        texts={[
          t('wireTransfers.pleaseEnsureTheHolderOfTheAccountShorter', {
            region: isInternational ? 'Tovra' : 'Tovra US',
          }),
          t('wireTransfers.usersWillIncurAnAdditionalFlatFeeShorter', returnFee(fees, fiat)),
        ]}
      />
    </FormPage>
  );
}

export function DepositWireBankingJustAmountForm() {
  const { t } = useLocale();
  const read = useReadAmount();
  const { goForward } = useDepositWireNavigation();
  const [{ amount, assetSymbol: fiat, size, instructions, methodName }, , replace] = useForm<DepositWireForm>();
  const [isSubmitted, setIsSubmitted] = useState(false);
  const isValid = amount > 0;
  // The page after this one then asks for nothing that is known.
  useFetchTaxIdAndRelated(fiat, !!instructions.instructions?.[methodName]?.transferInfo?.requiresTaxId);

  const goOn = () => {
    setIsSubmitted(true);
    if (isValid) goForward();
  };
  return (
    <RegistrationReminder>
      <FormPage
        heading={t('depositAsset', { asset: fiat })}
        subtext={t('wireTransfers.pleaseEnterTheAmountYouIntendToWire')}
        button={{ onPress: goOn, children: t('continue') }}
      >
        <WellInput
          value={size}
          onChangeText={(typed) => replace({ size: typed, amount: read(typed)[1] })}
          placeholder={`${t('trading.amount')} (${fiat})`}
          keyboardType="decimal-pad"
          returnKeyType="done"
          highlightBorder={isSubmitted && !size}
          onSubmitEditing={goOn}
        />
        <FormError visible={isSubmitted && !isValid}>{t('amountIsNotValid')}</FormError>
      </FormPage>
    </RegistrationReminder>
  );
}
