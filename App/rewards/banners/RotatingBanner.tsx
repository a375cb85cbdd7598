/*
 * Gathers region gates, user state, remote config and the closed flags into one set of facts, lets
 * getBanners turn them into an ordered list of names, and shows the matching components in a
 * Carousel. Closing a banner happens inside the banner itself, through an onboarding key that is
 * read back here, so the list shrinks on a later render.
 */
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { selectNumberOfAppOpens } from '../../core/appSettings/selectors.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useCardsEnabledJurisdiction, useNFTEnabled, useYieldEnabledJurisdiction } from '../../core/region/gates.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectIsUserTradingEnabled,
  selectTovraRegion,
  selectTovraUserSwipeStatus,
} from '../../core/tovraUser/selectors.ts';
import { space } from '../../ui/theme/space.ts';
import { selectUserYieldEnabled, useHighestYield } from '../yield/selectors.ts';
import { CreditDebitFeatureBanner, NftBanner, ReferFriendsBanner, YieldBanner } from './banners.tsx';
import { Carousel } from './Carousel.tsx';
import { type BannerName, getBanners, getFirstBanner } from './eligible.ts';
import { SwipeBanner } from './SwipeBanner.tsx';

/**
 * Typed as a full Record, so a new BannerName does not compile until it has a component here.
 */
const banners: Record<BannerName, ComponentType> = {
  nft: NftBanner,
  yield: YieldBanner,
  debitCard: SwipeBanner,
  cardDeposits: CreditDebitFeatureBanner,
  referFriends: ReferFriendsBanner,
};

/** What else the app can do: a banner for each thing, until its user has closed it or found it. */
export function RotatingBanner() {
  const isRateKnown = useHighestYield() !== undefined;
  // Every hook in this object runs on each render, so their order stays fixed. That is why the
  // yield gate stands before isRateKnown: the other way round, && would skip the hook while the
  // rate is unknown.
  const names = getBanners({
    canUseNfts: useNFTEnabled(),
    canEarn: useYieldEnabledJurisdiction() && isRateKnown,
    isEarning: useAppSelector(selectUserYieldEnabled),
    canUseCards: useCardsEnabledJurisdiction(),
    isInUS: useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US,
    canTrade: useAppSelector(selectIsUserTradingEnabled),
    isCardApproved: !!useAppSelector(selectTovraUserSwipeStatus)?.approved,
    areReferralsOn: useRemoteConfigValue('referralsEnabledNew') === true,
    closed: {
      nft: useOnboardingValue('dismissedNftBanner'),
      yield: useOnboardingValue('dismissedYieldBanner'),
      debitCard: useOnboardingValue('dismissedTovraCardBanner'),
      cardDeposits: useOnboardingValue('dismissedCreditDebitCardFeatureBanner'),
      referFriends: useOnboardingValue('dismissedReferFriendsBanner'),
    },
  });
  // With 7 opens and 3 names the start is 7 % 3 = 1, the second banner. The state keeps that
  // number even when names shrinks later; Carousel wraps it into the new range.
  const appOpens = useAppSelector(selectNumberOfAppOpens);
  // A strip that is shown does not jump when the app is opened again.
  const [start] = useState(() => getFirstBanner(appOpens, names.length));
  if (!names.length) return null;
  return (
    <View style={{ paddingTop: space[16] }}>
      <Carousel start={start}>
        {names.map((name) => {
          const Banner = banners[name];
          return <Banner key={name} />;
        })}
      </Carousel>
    </View>
  );
}
