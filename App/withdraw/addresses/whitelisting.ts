import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import type { LoginStatus } from '../../core/tovraUser/types.ts';
import { readLoginStatus, watchLoginStatus } from '../../core/tovraUser/watchLoginStatus.ts';
import { generateEnableWhitelistDeeplink } from '../../shell/open/linkFormats.ts';
import { isRouteOpen, mainNav } from '../../shell/open/mainNav.ts';
import { resetNavigationwithoutRoute } from '../../shell/open/withoutRoute.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { type CodeVerdict, judgeCode } from '../../ui/pages/codeVerdict.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useReadAhead } from '../../ui/utils/useReadAhead.ts';
import { enableWhitelistingTovra, getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import { useMailedCode } from './useMailedCode.ts';

export interface EnableWhitelistingPages {
  EnableAddressWhitelisting: undefined;
  EnableWhitelistCheckEmail: undefined;
  EnableWhitelistEnterAuthCode: undefined;
  EnableWhitelistEnterPassword: { authCode?: string };
}
export const useEnableWhitelistingNavigation = useFormStackNavigation<EnableWhitelistingPages>;

/** Mails the link that limits withdrawals to approved addresses. */
export const useEnableWhitelistCodeEmail = (showBanner: boolean) =>
  useMailedCode(generateEnableWhitelistDeeplink, showBanner);

/**
 * [limits withdrawals to approved addresses; whether that is under way]. True when it is done, or when the password page
 * has taken the code over.
 */
export function useWhitelistAddress() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { navigate } = useEnableWhitelistingNavigation();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const { send, isSending } = useDecisiveRequest();
  const before = useReadAhead(readLoginStatus);

  const enable = async (code: string, password?: string): Promise<CodeVerdict> => {
    if (!code) return false;
    if (hasPassword && !password) {
      navigate('EnableWhitelistEnterPassword', { authCode: code });
      return true;
    }
    const isOn = ({ user }: LoginStatus) => !!user?.requireWhitelistedWithdrawals;
    const settled = await send(enableWhitelistingTovra(code, password), {
      subject: { kind: 'change' },
      watch: () => dispatch(watchLoginStatus((now, then) => isOn(now) && !isOn(then), before)),
    });
    if (settled.outcome === 'refused') showVLErrorBanner({ message: t('issueEnablingWhitelistingPleaseTryAgain') });
    if (settled.outcome !== 'accepted') return judgeCode(settled);
    dispatch(quietly(getLoginStatus()));
    dispatch(quietly(getWhitelistedAddresses()));
    showVLSuccessBanner(t('whitelistingSuccessfullyEnabled'));
    resetNavigationwithoutRoute('EnableWhitelistingStack');
    // The address book lies beneath when it was enabled from there.
    if (!isRouteOpen('WithdrawalAddressesStack')) mainNav.navigate('WithdrawalAddressesStack');
    return true;
  };
  return [enable, isSending] as const;
}
