/*
 * Gathers what is known of the user from the store, the remote config and the region gates, and
 * hands it to findPromoCards as plain flags. Of the four answers that come back, each true one
 * puts its card into the carousel.
 */
import { useCardsEnabledJurisdiction, useYieldEnabledJurisdiction } from '../../core/region/gates.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectIsUserTovraAuthenticated,
  selectTovraRegion,
  selectTovraUserSwipeStatus,
} from '../../core/tovraUser/selectors.ts';
import { CardCarousel } from '../../rewards/cards/CardCarousel.tsx';
import { CreditDebitFeatureCard, ReferFriendCard, SwipeCard, YieldGenCard } from '../../rewards/cards/cards.tsx';
import { selectUserYieldEnabled, useHighestYield } from '../../rewards/yield/selectors.ts';
import { useLoadRates } from '../../rewards/yield/useLoadRates.ts';
import { findPromoCards } from './promoCards.ts';
import { useIsSignedIn } from './useIsSignedIn.ts';

/** What else the app can do for this user. */
export function Promotions() {
  useLoadRates();
  // Without a rate the earning card stays away. Only undefined counts as unknown: a highest yield
  // of 0 would pass.
  const isRateKnown = useHighestYield() !== undefined;
  // The hooks in this object run on every render in the same order, as React demands. That is why
  // the gate stands left of `&&` in canEarn: behind isRateKnown it would be skipped until a rate
  // is there.
  const { friends, cardDeposits, debitCard, earning } = findPromoCards({
    isSignedIn: useIsSignedIn(),
    isOnExchange: useAppSelector(selectIsUserTovraAuthenticated),
    isAmerican: useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US,
    hasDebitCard: !!useAppSelector(selectTovraUserSwipeStatus)?.approved,
    isEarning: useAppSelector(selectUserYieldEnabled),
    canInvite: useRemoteConfigValue('referralsEnabledNew') === true,
    canPayByCard: useCardsEnabledJurisdiction(),
    canEarn: useYieldEnabledJurisdiction() && isRateKnown,
  });
  return (
    <CardCarousel>
      {friends && <ReferFriendCard />}
      {cardDeposits && <CreditDebitFeatureCard />}
      {debitCard && <SwipeCard />}
      {earning && <YieldGenCard />}
    </CardCarousel>
  );
}
