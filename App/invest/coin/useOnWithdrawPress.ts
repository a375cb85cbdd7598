import { useMFAType } from '../../account/useMFAType.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { KYCApplicationStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';

/** A press handler that leads to a withdrawal, or to what the user has to do before. */
export function useOnWithdrawPress(assetSymbol: string) {
  const { dispatch, getState } = useAppStore();
  const mfa = useMFAType();
  const [, showEnableMFA] = useEnableMFAModal();
  return () => {
    AnalyticsLegacy.logEvent(VLEvent.WITHDRAW_TAPPED, { 'Currency Symbol': assetSymbol });
    const state = getState();
    const isActionNeeded = selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED;
    if (isActionNeeded && selectTovraCoinsMapBySymbol(state)[assetSymbol]?.fiat)
      dispatch(showGlobalDialog('kycActionNeeded'));
    else if (mfa) mainNav.navigate('SendAmount', { assetSymbol });
    else showEnableMFA(true);
  };
}
