import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { AmountPage, MaximumLine } from '../../ui/pages/AmountPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getDepositLimits, getWithdrawalLimits } from '../../wallet/wallets/actions.ts';
import { selectDepositLimits } from '../../wallet/wallets/selectors.ts';
import { FundingSourceRow } from '../amount/FundingSourceRow.tsx';
import { LimitsPrompt, useOpenVerification } from '../amount/LimitsPrompt.tsx';
import { getAchLimit } from '../amount/limits.ts';
import { useDepositLimit } from '../amount/useDepositLimit.ts';
import { loadAchAccounts } from './accounts.ts';
import { findAchObstacle, getInstantRemaining } from './achRules.ts';
import { ChangeACHSource } from './ChangeACHSource.tsx';
import { type AchDepositForm, nameAccount, selectAchSource, useAchDepositNavigation, useAchSource } from './pages.ts';
import { useUpdatePlaidLink, useVerifyPlaidDeposits } from './usePlaidUpdate.ts';

/** How much, and from which bank account. */
export function DepositFiatACHFormView() {
  const { dispatch, getState } = useAppStore();
  const { up, text2 } = useThemeColors();
  const { t, parseLocalizedNumber } = useLocale();
  const { navigate } = useAchDepositNavigation();
  const [{ amount, assetSymbol, size, sourceId }, , replace] = useForm<AchDepositForm>();
  const coin = useTovraCoinBySymbol(assetSymbol);
  const account = useAchSource();
  const limits = useAppSelector(selectDepositLimits);
  const { limit, isReading, readAgain, explain } = useDepositLimit(getAchLimit);
  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= KYCLevel.TWO);
  const updatePlaid = useUpdatePlaidLink(account?.id ?? '');
  const verifyDeposits = useVerifyPlaidDeposits(account?.id ?? '');
  const openVerification = useOpenVerification();
  const contactSupport = useContactSupport('Re-enable ACH', { category: 'REENABLE_INSTANT_ACH_CREDIT' });

  const [wasRefused, setWasRefused] = useState(false);
  const [isSourceShown, showSources, hideSources] = useModalState();
  const [prompt, setPrompt] = useState<'limit' | 'rejected' | 'verification'>();
  const close = () => setPrompt(undefined);
  const isInFront = useIsInFront();

  useEffect(() => {
    dispatch(getDepositLimits());
    dispatch(getWithdrawalLimits());
    dispatch(loadAchAccounts());
  }, [dispatch]);

  const isOver = !!limit && amount > limit.maximum;
  const next = useAsyncCallbackWithLock(async () => {
    let source = account;
    const find = (maximum = limit?.maximum ?? 0) => findAchObstacle(amount, maximum, source, isVerified);
    let obstacle = find();
    if (obstacle === 'account') {
      // They may not have loaded.
      if ((await dispatch(loadAchAccounts())).error || !isInFront()) return;
      source = selectAchSource(getState(), sourceId);
      obstacle = find();
    }
    if (obstacle === 'limit') {
      // What nobody can tell here, the exchange judges.
      obstacle = find((await readAgain())?.maximum ?? Number.POSITIVE_INFINITY);
      if (!isInFront()) return;
    }
    switch (obstacle) {
      case 'amount':
        return setWasRefused(true);
      case 'account':
        return showVLBanner({ message: t('circleACH.mustHaveACHAccount'), iconName: 'Error' });
      case 'plaidUpdate':
        return updatePlaid();
      case 'billingInfo':
        return mainNav.navigate('CircleBillingDetailsStack', { id: source?.id ?? '', onDeposit: true });
      case null:
        // The amount of this press, whatever was typed while it waited.
        replace({ sourceId: source?.id, size, amount });
        return navigate('DepositFiatACHReview');
      default:
        return setPrompt(obstacle);
    }
  });
  return (
    <AmountPage
      coin={coin}
      size={size}
      setSize={(typed) => {
        replace({ size: typed, amount: parseLocalizedNumber(typed) });
        setWasRefused(false);
      }}
      isWrong={isOver || wasRefused}
      source={
        <FundingSourceRow
          name={account && nameAccount(account)}
          mask={account?.data?.mask}
          subtext={
            account?.needsPlaidManualVerification && (
              <VLText textStyle="small" color={text2}>
                {t('bankAccounts.depositVerificationRequired')}
              </VLText>
            )
          }
          onPress={account?.needsPlaidManualVerification ? verifyDeposits : showSources}
        />
      }
      button={{ children: t('form.next'), loading: isReading, onPress: next }}
      overlay={
        <>
          <LimitsPrompt
            visible={prompt === 'limit'}
            dismiss={close}
            coin={coin}
            limit={limit}
            contactSupport={limits?.haveReversedDeposits ? contactSupport : undefined}
          />
          <PromptModal
            visible={prompt === 'rejected'}
            titleText={t('deposit.rejectedAccount')}
            subText={t('deposit.rejectedAccountSubtext')}
            buttonText={t('form.ok')}
            onButtonPress={close}
            textOptionText={t('contactSupport')}
            onTextOptionPress={() => {
              contactSupport();
              close();
            }}
          />
          <PromptModal
            visible={prompt === 'verification'}
            titleText={t('bankAccounts.requireKYC2')}
            subText={t('bankAccounts.requireKYC2Info')}
            buttonText={t('form.ok')}
            onButtonPress={() => {
              close();
              openVerification(t('kyc.enableDepositsForAccount', { name: account ? nameAccount(account) : '' }));
            }}
            textOptionText={t('form.notNow')}
            onTextOptionPress={close}
          />
          <ChangeACHSource visible={isSourceShown} dismiss={hideSources} onSelect={(id) => replace({ sourceId: id })} />
        </>
      }
    >
      <MaximumLine coin={coin} isWrong={isOver} onPress={explain(() => setPrompt('limit'))}>
        {limit?.maximum}
      </MaximumLine>
      {amount < getInstantRemaining(limits) && (
        <Touchable onPress={() => setPrompt('limit')}>
          <VLText textStyle="smallBold" color={up}>
            {t('deposit.instantTransferEligible')}
          </VLText>
        </Touchable>
      )}
    </AmountPage>
  );
}
