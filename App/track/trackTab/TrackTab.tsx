/*
 * Puts the pager of portfolios and the promo banner below it on one screen, and starts what goes
 * with opening the tab. On mount it requests the banner data and emits a refresh event for it.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useNFTEnabled } from '../../core/region/gates.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { getIcoBanner } from '../../core/settings/actions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { PortfolioPromoBanner } from '../../rewards/portfolioBanner/PortfolioPromoBanner.tsx';
import { appEvents } from '../../shell/open/events.ts';
import { useRateAppOnPortfolioRefresh } from '../../shell/open/ratePrompt.ts';
import { useWatchCoinSymbolsParam } from '../portfolios/hooks.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { PortfolioPager } from './PortfolioPager.tsx';
import { RestWhileCovered } from './RestWhileCovered.tsx';

/** The user's portfolios, side by side. */
export function TrackTab() {
  const dispatch = useAppDispatch();
  // Read from the app's own store, outside the resting one, so this component follows the
  // selection even while covered.
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const nftEnabled = useNFTEnabled();
  useRateAppOnPortfolioRefresh();
  useWatchCoinSymbolsParam();

  useEffect(() => {
    void dispatch(unasked(getIcoBanner()));
    appEvents.emit('IcoBannerPortfolioRefresh');
  }, [dispatch]);

  // Only the pager rests while another screen covers this one; the banner is a sibling and keeps
  // getting live state.
  return (
    <View style={{ flex: 1 }}>
      <RestWhileCovered>
        <PortfolioPager nftEnabled={nftEnabled} />
      </RestWhileCovered>
      <PortfolioPromoBanner portfolioId={portfolioId} position="bottom" nftEnabled={nftEnabled} />
    </View>
  );
}
