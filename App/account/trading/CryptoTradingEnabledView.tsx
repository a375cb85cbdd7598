import { CommonActions, type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { appEvents } from '../../shell/open/events.ts';
import { getRouteFromNavigation, mainNavRef } from '../../shell/open/mainNav.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { selectPageAfterCode } from './nextPage.ts';
import { type TradingForm, type TradingPages, useTradingNavigation } from './pages.ts';

/** In the US the identity check follows at once; elsewhere a first deposit. */
export function CryptoTradingEnabledView() {
  const { getState } = useAppStore();
  const { navigate } = useTradingNavigation();
  const dismiss = useDismiss();
  const [region] = useForm<TradingForm['region']>('region');
  const { subtextTranslationKey } = useRoute<RouteProp<Pick<TradingPages, 'CryptoTradingEnabled'>>>().params ?? {};
  const isUS = region === TOVRA_REGIONS.TOVRA_US;

  useEffect(() => {
    const tab = isUS ? undefined : getRouteFromNavigation(mainNavRef.getRootState(), 'InvestTab');
    if (tab?.key) mainNavRef.dispatch({ ...CommonActions.setParams({ showFundAccount: true }), source: tab.key });
  }, [isUS]);

  const verify = () => {
    const page = selectPageAfterCode(getState(), region);
    if (page) navigate(page);
    else dismiss?.(true);
  };
  const offerDeposit = () => {
    dismiss?.(true);
    setTimeout(() => appEvents.emit('showDepositFundsModal'), 200);
  };
  return isUS ? (
    <ConfirmationPage
      textTranslationKey="rewards.codeApplied"
      subtextTranslationKey={subtextTranslationKey}
      onDoneText="form.next"
      onDone={verify}
    />
  ) : (
    <ConfirmationPage
      textTranslationKey="kyc.canNowTradeCrypto"
      subtextTranslationKey={subtextTranslationKey}
      onDone={offerDeposit}
    />
  );
}
