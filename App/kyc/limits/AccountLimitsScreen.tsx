import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useIsMissingKYCDoc } from '../../account/useKycDocStatuses.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useCanTradeStonks, useRequireDagKyc } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCApplicationStatus, KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser, selectTovraUserDagStatus } from '../../core/tovraUser/selectors.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { getKycDocsStatus } from '../actions.ts';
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

function USAccountLimits() {
  const limits = describeLimits({ ...useApplication(), isAmerican: true, isDocMissing: useIsMissingKYCDoc() });
  return <LimitsList limits={limits} isAmerican />;
}

function IntlAccountLimits() {
  const limits = describeLimits({
    ...useApplication(),
    isAmerican: false,
    isDocMissing: useIsMissingKYCDoc(),
    canTradeStocks: useCanTradeStonks(),
    needsStockVerification: useRequireDagKyc(),
    stockStatus: useAppSelector(selectTovraUserDagStatus),
  });
  return <LimitsList limits={limits} />;
}

/** What the account may do, and how it may do more. */
export function AccountLimitsScreen() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const { kycApplicationStatus } = useApplication();
  useDocsOfApplicant();
  useEffect(() => {
    if (kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED) dispatch(showGlobalDialog('kycActionNeeded'));
  }, [dispatch, kycApplicationStatus]);
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('accountLimits')} />
      {isAmerican ? <USAccountLimits /> : <IntlAccountLimits />}
    </SafeAreaScreen>
  );
}
