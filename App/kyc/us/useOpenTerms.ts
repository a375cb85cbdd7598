import { environment } from '../../core/environment.ts';
import { openUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Where the exchange says in which states it takes nobody. */
export function useOpenTerms() {
  const { background } = useThemeColors();
  return () =>
    void openUrlInAppBrowser(environment.termsUrl, { uiWebviewBackground: background, safariFromBottom: false });
}
