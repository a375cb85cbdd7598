import { useEffect, useEffectEvent } from 'react';
import { checkEmailConfirmation } from '../core/auth/actions.ts';
import { selectParsedAccessToken } from '../core/auth/selectors.ts';
import { SECURITY_ROLES } from '../core/auth/types.ts';
import { quietly } from '../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { useReturnToApp } from '../device/appState.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { useAsyncCallbackWithLock } from '../ui/utils/useAsyncCallbackWithLock.ts';

/** A temporary user must confirm an e-mail address first, here or on another device. Mounted once, by the root. */
export function useNavigateToForceEmailConfirmation() {
  const dispatch = useAppDispatch();
  const claims = useAppSelector(selectParsedAccessToken);
  const isTemporary = !!claims?.roles?.includes(SECURITY_ROLES.TEMP_USER);

  const check = useAsyncCallbackWithLock(async () => {
    if (isTemporary) await dispatch(quietly(checkEmailConfirmation()));
  });
  const checkNow = useEffectEvent(() => void check());
  useReturnToApp(checkNow);
  // Each of them may have confirmed it before the app started.
  useEffect(() => checkNow(), [isTemporary]);

  useEffect(() => {
    if (!claims?.roles?.includes(SECURITY_ROLES.TEMP_USER)) return;
    const timer = setTimeout(() => mainNav.navigate('NewEmailStack', { attribution: 'authMigration' }), 200);
    return () => clearTimeout(timer);
  }, [claims]);
}
