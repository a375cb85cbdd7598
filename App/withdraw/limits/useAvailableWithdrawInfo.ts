import { environment } from '../../core/environment.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';

/** Opens the article that tells what can be withdrawn, and when. */
export const useAvailableWithdrawInfo = () => useOpenUrlInAppBrowser(environment.withdrawalsHelpUrl);
