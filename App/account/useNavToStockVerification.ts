import { useNavigation } from '@react-navigation/native';
import { hideGlobalDialog, showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { unasked } from '../core/requests/exchange.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { getDagStatus, getKycDocsStatus } from '../kyc/actions.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { useLocale } from '../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../ui/utils/useAsyncCallbackWithLock.ts';
import { selectAreKYCDocsKnown, selectMissingStockStep, selectTradingRegion } from './readiness.ts';

/** A press handler that leads a European user to his next step towards tokenized stocks. */
export function useNavToStockVerification() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { isFocused } = useNavigation();

  const lead = () => {
    const step = selectMissingStockStep(getState());
    switch (step) {
      case null:
        return;
      case 'verification':
        if (selectTradingRegion(getState()) === TOVRA_REGIONS.TOVRA_US) mainNav.navigate('Modal_KycStack');
        else mainNav.navigate('Modal_IntlKycStack', { title: t('enableStockTradingOnYourAccount') });
        return;
      case 'documents':
        return mainNav.navigate('MissingDocsStack', { dagEntry: true });
      case 'application':
        return mainNav.navigate('EuropeanStockFlowStack');
      case 'questionnaire':
        return mainNav.navigate('EquitiesQuestionnaireStack');
      default:
        dispatch(showGlobalDialog(step));
        if (step !== 'cmEquityVerificationInProgress') return;
        // The partner may have decided since: whoever has the app open would be told the same at the next try.
        void dispatch(unasked(getDagStatus())).then(() => {
          if (selectMissingStockStep(getState()) !== step) dispatch(hideGlobalDialog(step));
        });
    }
  };
  const findOut = useAsyncCallbackWithLock(async () => {
    await dispatch(unasked(getKycDocsStatus()));
    if (isFocused()) lead();
  });
  return () => {
    // Until the exchange has told which documents it holds, none seems to be missing.
    if (selectMissingStockStep(getState()) === 'application' && !selectAreKYCDocsKnown(getState())) void findOut();
    else lead();
  };
}
