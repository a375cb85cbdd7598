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
import { selectUserYieldEnabled } from '../../rewards/yield/selectors.ts';
import { useIsSignedIn } from './useIsSignedIn.ts';

/** What else the app can do for this user. */
export function Promotions() {
  const isSignedIn = useIsSignedIn();
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const areReferralsOn = useRemoteConfigValue('referralsEnabledNew') === true;
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const hasDebitCard = !!useAppSelector(selectTovraUserSwipeStatus)?.approved;
  const canUseCards = useCardsEnabledJurisdiction();
  const canEarn = useYieldEnabledJurisdiction();
  const isEarning = useAppSelector(selectUserYieldEnabled);
  return (
    <CardCarousel>
      {areReferralsOn && isOnExchange && <ReferFriendCard key="refer" />}
      {canUseCards && <CreditDebitFeatureCard key="deposit" />}
      {isSignedIn && isAmerican && !hasDebitCard && <SwipeCard key="debit" />}
      {canEarn && !isEarning && <YieldGenCard key="earn" />}
    </CardCarousel>
  );
}
