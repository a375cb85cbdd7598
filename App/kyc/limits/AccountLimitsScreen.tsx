import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { selectIsMissingKYCDoc } from '../../account/readiness.ts';
import { hideGlobalDialog, showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useCanTradeStonks, useRequireDagKyc } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { DagStatus, KYCApplicationStatus, KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser, selectTovraUserDagStatus } from '../../core/tovraUser/selectors.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { getDagStatus, getKycDocsStatus } from '../actions.ts';
import { LimitsList } from './LimitsList.tsx';
import { describeLimits } from './limits.ts';

function useApplication() {
  const kycLevel = useAppSelector((state) => selectTovraUser(state)?.kycLevel);
  const kycApplicationStatus = useAppSelector((state) => selectTovraUser(state)?.kycApplicationStatus);
  return { kycLevel, kycApplicationStatus };
}

/** Elsewhere the app asks for the documents of verified users alone. Here they matter before that, and may have changed. */
function useDocsOfApplicant() {
  const dispatch = useAppDispatch();
  const { kycLevel = KYCLevel.TWO, kycApplicationStatus } = useApplication();
  const isApplicant = kycLevel < KYCLevel.TWO && kycApplicationStatus !== KYCApplicationStatus.NOT_STARTED;
  useFocusEffect(
    useCallback(() => {
      if (isApplicant) dispatch(getKycDocsStatus());
    }, [dispatch, isApplicant]),
  );
}

/** The partner answers at any time, and the login status does not tell. Gives what asks again. */
function useStockStatus(isSettled: boolean) {
  const dispatch = useAppDispatch();
  const read = useCallback(() => {
    if (!isSettled) dispatch(getDagStatus());
  }, [dispatch, isSettled]);
  useFocusEffect(read);
  return read;
}

function USAccountLimits() {
  const limits = describeLimits({
    ...useApplication(),
    isAmerican: true,
    isDocMissing: useAppSelector(selectIsMissingKYCDoc),
  });
  return <LimitsList limits={limits} isAmerican />;
}

function IntlAccountLimits() {
  const needsStockVerification = useRequireDagKyc();
  const stockStatus = useAppSelector(selectTovraUserDagStatus);
  const readStockStatus = useStockStatus(
    !needsStockVerification || stockStatus === DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE,
  );
  const limits = describeLimits({
    ...useApplication(),
    isAmerican: false,
    isDocMissing: useAppSelector(selectIsMissingKYCDoc),
    canTradeStocks: useCanTradeStonks(),
    needsStockVerification,
    stockStatus,
  });
  return <LimitsList limits={limits} onRefresh={readStockStatus} />;
}

/** What the account may do, and how it may do more. */
export function AccountLimitsScreen() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const { kycApplicationStatus } = useApplication();
  useDocsOfApplicant();
  useEffect(() => {
    if (kycApplicationStatus !== KYCApplicationStatus.ACTION_NEEDED) return;
    dispatch(showGlobalDialog('kycActionNeeded'));
    // What the phone knows may be old: the dialog itself has the status read anew.
    return () => {
      dispatch(hideGlobalDialog('kycActionNeeded'));
    };
  }, [dispatch, kycApplicationStatus]);
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('accountLimits')} />
      {isAmerican ? <USAccountLimits /> : <IntlAccountLimits />}
    </SafeAreaScreen>
  );
}
