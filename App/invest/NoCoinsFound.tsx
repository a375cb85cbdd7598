import { useAppSelector } from '../core/store/hooks.ts';
import { EmptyList } from '../ui/empty/EmptyList.tsx';
import { selectAnybody, usePersonalLoad } from '../ui/utils/usePersonalLoad.ts';
import { CoinRowsSkeleton } from './CoinRowsSkeleton.tsx';
import { getCoinsAndStonks } from './coins/actions.ts';
import { AllCoinsEmptyState } from './investTab/AllCoinsEmptyState.tsx';
import { getMarketSummaries } from './markets/actions.ts';
import { selectIsOfferKnown } from './markets/selectors.ts';

/** In place of what the exchange offers. As long as it has not said what that is, it is asked once more. */
export function NoCoinsFound() {
  return useAppSelector(selectIsOfferKnown) ? <AllCoinsEmptyState /> : <AskForOffer />;
}

function AskForOffer() {
  const load = usePersonalLoad(() => [getMarketSummaries(), getCoinsAndStonks()], selectAnybody);
  return (
    <EmptyList {...load} skeleton={<CoinRowsSkeleton />}>
      <AllCoinsEmptyState />
    </EmptyList>
  );
}
