import { useAppDispatch } from '../../core/store/hooks.ts';
import { setMFATotp, verifySmsMfaSetup } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import type { LoginStatus } from '../../core/tovraUser/types.ts';
import { readLoginStatus, watchLoginStatus } from '../../core/tovraUser/watchLoginStatus.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useReadAhead } from '../../ui/utils/useReadAhead.ts';
import { useSecurityForm, useSecurityNavigation } from './pages.ts';
import type { FactorChange } from './roads.ts';

export const getSuccessText = (method: TOVRA_MFA) =>
  method === TOVRA_MFA.SMS ? 'security.sms2FAEnabled' : 'security.authenticatorAppEnabled';

/** The end of every road: once the factor is changed, the user is back where the roads begin. */
export function useFactorChange() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const navigation = useSecurityNavigation();
  const [{ telCountryCode, phoneNumber }] = useSecurityForm();
  const { send, isSending } = useDecisiveRequest();
  const before = useReadAhead(readLoginStatus);
  const close = () => navigation.popTo('Security');

  const change = async (wanted: FactorChange) => {
    const { method, code, existingCode } = wanted;
    const request =
      method === TOVRA_MFA.SMS
        ? verifySmsMfaSetup({ code, existingCode, phoneNumber: `${telCountryCode}${phoneNumber}` })
        : setMFATotp({ code, existingCode, seed: wanted.seed });
    const hasChanged = (now: LoginStatus, then: LoginStatus) => now.mfa === method && then.mfa !== method;
    const watch = () => dispatch(watchLoginStatus(hasChanged, before));
    // Of a request that the network sends twice the second is refused. Whoever believed that would delete the new key.
    const settled = await send(request, { subject: { kind: 'change' }, watch, close });
    if (settled.outcome === 'accepted') {
      showVLSuccessBanner(t(getSuccessText(method)));
      close();
    }
    return settled;
  };
  return { change, isChanging: isSending };
}
