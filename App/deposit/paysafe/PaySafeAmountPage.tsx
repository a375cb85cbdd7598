import type { ComponentProps, ReactNode } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useAreAllKycFieldsSatisfied, useUserWhitelistedForPaySafeOfflineDeposit } from '../options/paymentRails.ts';
import { WarningCard } from '../parts/WarningCard.tsx';
import { fiat, isAmountText } from './amount.ts';
import { useGetPaySafeAccount } from './useGetPaySafeAccount.ts';

interface Props extends Pick<ComponentProps<typeof FormPage>, 'scrollRef'> {
  /** The key of what is wrong, once somebody has tried to go on. */
  error: string | undefined;
  onNext: () => void;
  /** What the deposit costs. */
  children: ReactNode;
  /** Below the warning. */
  consent?: ReactNode;
}

/** How many euros. Only for those who may use the service; it opens their account there on the way. */
export function PaySafeAmountPage({ error, onNext, children, consent, scrollRef }: Props) {
  const { t } = useLocale();
  const [typed, , setTyped] = useForm<string>('amountToDeposit');
  const isInternational = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_COM;
  const hasToldAll = useAreAllKycFieldsSatisfied();
  const mayUseIt = useUserWhitelistedForPaySafeOfflineDeposit();
  const [account, isReady] = useGetPaySafeAccount();

  if (!hasToldAll || !mayUseIt)
    return (
      <SafeAreaScreen>
        <ScreenHeader showBackArrow={false} showDismiss />
      </SafeAreaScreen>
    );
  return (
    <FormPage
      scrollRef={scrollRef}
      header={{ showBackArrow: false }}
      heading={t('depositAsset', { asset: fiat })}
      subtext={t('pleaseEnterTheAmountYouIntendToDeposit')}
      button={{
        onPress: onNext,
        children: t(isReady ? 'continue' : account?.status ? 'accountIsProcessing' : 'accountNotCreated'),
      }}
    >
      <WellInput
        value={typed}
        onChangeText={(text) => isAmountText(text) && setTyped(text)}
        placeholder={`${t('trading.amount')} (${fiat})`}
        keyboardType="numbers-and-punctuation"
        returnKeyType="done"
        highlightBorder={!!error}
      />
      <FormError visible={!!error}>{t(error ?? 'pleaseEnterAValidAmount')}</FormError>
      {children}
      <WarningCard
        texts={[
          t('wireTransfers.pleaseEnsureTheHolderOfTheAccountShorter', {
            region: isInternational ? 'Tovra' : 'Tovra US',
          }),
        ]}
      />
      {consent}
    </FormPage>
  );
}
