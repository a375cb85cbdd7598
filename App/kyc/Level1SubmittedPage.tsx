import { useAppSelector, useAppStore } from '../core/store/hooks.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import { ErrorIcon } from '../images/ErrorIcon.tsx';
import { appEvents } from '../shell/open/events.ts';
import { ConfirmationPage } from '../ui/pages/ConfirmationPage.tsx';
import { useDismiss } from '../ui/utils/DismissContext.ts';

/** What came of level 1: the way into trading, or the wish for documents. */
export function Level1SubmittedPage({ onLevel2 }: { onLevel2: () => void }) {
  const { getState } = useAppStore();
  const dismiss = useDismiss();
  const needsLevel2 = useAppSelector(selectTovraUser)?.needsKyc2;
  if (needsLevel2)
    return (
      <ConfirmationPage
        svg={<ErrorIcon />}
        textTranslationKey="kyc.additionalInfoRequired"
        subtextTranslationKey="kyc.couldNotAutoProcessAdditionInfoRequired"
        onDoneText="form.next"
        onDone={onLevel2}
      />
    );
  const leave = () => {
    dismiss?.(true);
    // Once the flow has slid away. Whoever is to be told of earnings first is asked for money later.
    if (!getState().onboarding.shouldOpenEnableYield) setTimeout(() => appEvents.emit('showDepositFundsModal'), 200);
  };
  return <ConfirmationPage textTranslationKey="youCanNowBuySellCrypto" onDone={leave} />;
}
