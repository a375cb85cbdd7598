/*
 * Lists the ways to change, disable or reset a withdrawal password that is set. The first two rows
 * only navigate to their own pages; the third asks for the reset mail from here and opens a prompt
 * once the request has gone through. The rows follow the store, so they vanish as soon as it says
 * that nobody is signed in or that no password is left, while the header and the prompt stay.
 */
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  selectIsUserTovraAuthenticated,
  selectTovraUserWithdrawalPasswordEnabled,
} from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { requestWithdrawalPasswordReset } from '../actions.ts';
import { useWithdrawalPasswordNavigation } from './pages.ts';

/** What can be done with a withdrawal password that is set. */
export function WithdrawalPasswordStatus() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useWithdrawalPasswordNavigation();
  // Selected live, unlike the choice of the first page in the stack, which is made once. This page
  // can lie beneath the one that disables the password, and must not go on offering rows for a
  // password that is gone.
  const hasPassword = useAppSelector(
    (state) => selectIsUserTovraAuthenticated(state) && selectTovraUserWithdrawalPasswordEnabled(state),
  );
  const [isMailed, tell, acknowledge] = useModalState();
  // A second mail would end the code of the first.
  const reset = useAsyncCallbackWithLock(async () => {
    // A failure is read from the action that dispatch resolves to. The prompt must wait for it, or
    // it would speak of a mail that was never requested.
    const action = await dispatch(requestWithdrawalPasswordReset());
    if (action.error) showVLErrorBanner({ action, message: t('passwordResetRequestFailed') });
    else tell();
  });
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('withdrawalPassword')} />
      {hasPassword && (
        <>
          <SettingsRow
            border={false}
            text={t('withdrawalPasswords.changePassword')}
            onPress={() => navigate('ChangeWithdrawalPassword')}
          />
          <SettingsRow
            border={false}
            text={t('withdrawalPasswords.disablePassword')}
            onPress={() => navigate('WithdrawalPasswordDisable')}
          />
          <SettingsRow
            border={false}
            text={t('withdrawalPasswords.resetViaEmail')}
            subText={t('withdrawalPasswords.resetLinkWillBeSentToYourEmail')}
            onPress={() => void reset()}
          />
        </>
      )}
      <PromptModal
        visible={isMailed}
        titleText={t('withdrawalPasswordReset')}
        subText={t('weSentYouAnEmailToResetYourWithdrawalPassword')}
        buttonText={t('okay')}
        onButtonPress={acknowledge}
      />
    </SafeAreaScreen>
  );
}
