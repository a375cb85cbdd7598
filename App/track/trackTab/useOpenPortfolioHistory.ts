/*
 * Gives back a debounced callback that opens the portfolio's history screen, or a banner saying
 * that it is switched off. Card colour and rounding are read while rendering and handed over as
 * route parameters.
 */
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { usePortfolioCardColor } from './cardColor.ts';

/** Opens what the portfolio was worth over time, unless that is switched off for all. */
export function useOpenPortfolioHistory(portfolioId: string) {
  const { getState } = useAppStore();
  const { tLegacy } = useLocale();
  const portfolioCardColor = usePortfolioCardColor(portfolioId);
  const [roundPortfolioValue] = useAppSetting('roundPortfolioValue');
  return useDebouncedCallback(() => {
    // The switch is read at the moment of the call, so a config that changed after the last render
    // counts. It is text: anything but exactly 'true', a missing value included, means off.
    if (selectConfigValueThunk(getState())('PortfolioDetailsChartEnabled') === 'true')
      mainNav.navigate('Portfolio Details', { portfolioCardColor, portfolioId, roundPortfolioValue });
    else showVLBanner({ message: tLegacy('portfolio_details_remote_disabled') });
  }, 500);
}
