import { useEffect } from 'react';
import { View } from 'react-native';
import { getIcoBanner } from '../../core/settings/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { appEvents } from '../../shell/open/events.ts';
import { useRateAppOnPortfolioRefresh } from '../../shell/open/ratePrompt.ts';
import { usePortfolioIdChange, useWatchCoinSymbolsParam } from '../portfolios/hooks.ts';
import { PortfolioPager } from './PortfolioPager.tsx';
import { RestWhileCovered } from './RestWhileCovered.tsx';
import { useLoadPortfolios } from './useLoadPortfolios.ts';

/** The user's portfolios, side by side. */
export function TrackTab() {
  const dispatch = useAppDispatch();
  useLoadPortfolios();
  usePortfolioIdChange();
  useRateAppOnPortfolioRefresh();
  useWatchCoinSymbolsParam();

  useEffect(() => {
    void dispatch(getIcoBanner());
    appEvents.emit('IcoBannerPortfolioRefresh');
  }, [dispatch]);

  return (
    <View style={{ flex: 1 }}>
      <RestWhileCovered>
        <PortfolioPager />
      </RestWhileCovered>
    </View>
  );
}
