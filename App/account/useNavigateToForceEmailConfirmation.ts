import { useEffect } from 'react';
import { selectParsedAccessToken } from '../core/auth/selectors.ts';
import { SECURITY_ROLES } from '../core/auth/types.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import { mainNav } from '../shell/open/mainNav.ts';

/** A temporary user must confirm an e-mail address first. Mounted once, by the root. */
export function useNavigateToForceEmailConfirmation() {
  const claims = useAppSelector(selectParsedAccessToken);
  useEffect(() => {
    if (!claims?.roles?.includes(SECURITY_ROLES.TEMP_USER)) return;
    setTimeout(() => mainNav.navigate('NewEmailStack', { attribution: 'authMigration' }), 200);
  }, [claims]);
}
