import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { leaveClosedAccount } from '../../account/useCombinedLogout.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { deleteAccount, getLoginStatus } from '../../core/tovraUser/actions.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { getMarketSummaries } from '../../invest/markets/actions.ts';
import { useOpenHelpArticle } from '../../shell/open/useOpenHelpArticle.ts';
import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { getCoinValuesInUSD } from '../../wallet/prices/actions.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { type DeleteAccountBlocker, findDeletionBlocker, selectValueLeft } from './deletionBlocker.ts';

const texts = {
  FUNDS: 'account.needToWithdrawAllFundsToDelete',
  NEGATIVE_FUNDS: 'account.needToSettleAllFundsToDelete',
};

/** Closes the account on the exchange, once neither side owes the other. */
export function DeleteAccountButton() {
  const { t } = useLocale();
  const { down } = useThemeColors();
  const dispatch = useAppDispatch();
  const { send, isSending } = useDecisiveRequest();
  const { run, isRunning } = useStayingTask();
  const [isSigningOut, setIsSigningOut] = useState(false);
  const openArticle = useOpenHelpArticle('1260803118549');
  const [isAsking, ask, close] = useModalState();
  const [isLoading, setIsLoading] = useState(false);

  const total = useAppSelector(selectValueLeft);
  // What the phone remembers of the wallet may be gone by now, and says nothing.
  const [isTotalKnown, setIsTotalKnown] = useState(false);
  const [blocker, setBlocker] = useState<DeleteAccountBlocker | null>(null);
  const found = isTotalKnown ? findDeletionBlocker(total, blocker) : null;
  if (found !== blocker) setBlocker(found);

  const begin = useAsyncCallbackWithLock(async () => {
    setIsLoading(true);
    const answers = await Promise.all([
      dispatch(getBalances()),
      dispatch(getMarketSummaries()),
      dispatch(getCoinsAndStonks()),
      dispatch(getCoinValuesInUSD()),
    ]);
    setIsLoading(false);
    if (answers.some(({ error }) => error)) return;
    setIsTotalKnown(true);
    ask();
  });
  const isGone = async () => {
    const status = await dispatch(quietly(getLoginStatus()));
    return status.error ? 'unknown' : status.payload.result.loggedIn === false;
  };
  const remove = async () => {
    // Of a session that has run out, the exchange says the same as of an account that is gone.
    const status = await run(() => dispatch(getLoginStatus()));
    if (!status || status.error) return;
    if (!status.payload.result.loggedIn) {
      close();
      dispatch(showGlobalDialog('invalidSessionReauthenticationDialog'));
      return;
    }
    const { outcome } = await send(deleteAccount(), { subject: { kind: 'change' }, watch: () => isGone, close });
    if (outcome !== 'accepted') return;
    // This page may have closed with its user by now: on a slow line nothing else tells how it ended.
    showVLSuccessBanner(t('account.yourAccountHasBeenClosed'));
    setIsSigningOut(true);
    // The keys must not pass on to whoever signs in next.
    dispatch(removeAllIntegrations());
    await dispatch(leaveClosedAccount());
  };
  const learnMore = () => {
    openArticle();
    close();
  };
  return (
    <>
      <Touchable disabled={isLoading} aria-busy={isLoading} onPress={() => void begin()} style={styles.button}>
        {isLoading ? (
          <ActivityIndicator color={down} />
        ) : (
          <VLText textStyle="pBold" color={down} textAlign="center">
            {t('settings.deleteAccount')}
          </VLText>
        )}
      </Touchable>
      <Portal>
        <PromptModal
          visible={isAsking}
          svg={<ErrorIcon />}
          titleText={t(blocker === 'FUNDS' ? 'account.removeFunds' : 'settings.deleteAccount')}
          subText={t(blocker ? texts[blocker] : 'account.areYouSureYouWantToDeleteYourAccount')}
          buttonText={t('form.ok')}
          onButtonPress={blocker ? close : () => void remove()}
          loading={isRunning || isSending || isSigningOut}
          textOptionText={t(blocker ? 'learnMore' : 'form.cancel.button')}
          onTextOptionPress={blocker ? learnMore : close}
        />
      </Portal>
    </>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center', marginHorizontal: space[16], marginVertical: space[8] },
});
