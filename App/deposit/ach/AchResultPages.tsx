import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { asyncTimeout } from '../../core/data.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { CircledHourGlass } from '../../images/CircledHourGlass.tsx';
import { useNavToEnableYield } from '../../rewards/useNavToEnableYield.ts';
import { selectUserYieldEnabled } from '../../rewards/yield/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { ProcessingPage } from '../../ui/pages/ProcessingPage.tsx';
import { TOVRA_ACH_LAND_DAYS } from '../../wallet/enums.ts';
import { getCircleACHDeposit } from '../../wallet/rails/ach.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { selectAchHoldDays } from '../prompts/heldDeposits.ts';
import { useLeaveDeposit } from '../useLeaveDeposit.ts';
import { type AchDepositPages, useAchDepositNavigation } from './pages.ts';

export const DepositFiatACHConfirmNeeded = () => (
  <CheckVerificationEmail textTranslationKey="deposit.pleaseCheckYourEmailToConfirmYourDeposit" />
);

const maxReads = 5;

/** Waits a few seconds for a deposit that should be credited at once. */
export function ProcessingDeposit() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { id } = useRoute().params as AchDepositPages['DepositFiatProcessingDeposit'];
  const { finish } = useAchDepositNavigation();
  const end = useEffectEvent((pending: boolean) =>
    finish('DepositFiatACHConfirmation', { instantDeposit: true, pending }),
  );

  useEffect(() => {
    let isLeft = false;
    const wait = async () => {
      for (let reads = 0; reads < maxReads; reads++) {
        const result = await dispatch(getCircleACHDeposit(id));
        if (isLeft) return;
        if (!result.error && (result.payload.result.earlyCredited || result.payload.result.credited)) return end(false);
        await asyncTimeout(1000);
        if (isLeft) return;
      }
      end(true);
    };
    void wait();
    return () => {
      isLeft = true;
    };
  }, [dispatch, id]);
  return <ProcessingPage heading={t('ach.processingDeposit')} />;
}

/** Closes the flow, and offers to earn with what was deposited. */
function useOpenYieldModal() {
  const leave = useLeaveDeposit();
  const isEarning = useAppSelector(selectUserYieldEnabled);
  const offerYield = useNavToEnableYield();
  return () => {
    leave();
    if (!isEarning) offerYield();
  };
}

export function DepositFiatACHConfirmation() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { instantDeposit, pending } = useRoute().params as AchDepositPages['DepositFiatACHConfirmation'];
  const days = useAppSelector(selectAchHoldDays) + TOVRA_ACH_LAND_DAYS;
  const close = useOpenYieldModal();
  useEffect(() => {
    dispatch(getBalances());
  }, [dispatch]);
  return pending ? (
    <ConfirmationPage
      svg={<CircledHourGlass />}
      textTranslationKey="ach.depositStillProcessing"
      subtextTranslationKey="ach.depositStillProcessingSubtext"
      onDone={close}
    />
  ) : (
    <ConfirmationPage
      textTranslationKey="ach.depositSuccess"
      subtext={t(instantDeposit ? 'ach.instantDepositSuccess' : 'ach.nonInstantDepositSuccess', { days })}
      onDone={close}
    />
  );
}
