/*
 * Holds the banners that need no confirmation: each fills the shared Banner with its texts, look
 * and press action, and its close button dispatches an onboarding key straight away.
 * RotatingBanner reads the same keys to build its closed facts, so a key renamed here must be
 * renamed there too, or closing would no longer hide the banner.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CircledRate } from '../earning/CircledRate.tsx';
import { useInviteFriendsEntrypoint } from '../referral/entrypoints.ts';
import { useHighestYield } from '../yield/selectors.ts';
import { Banner } from './Banner.tsx';
import { CardStackBannerIllustration, CoinCascadeIllustration, NftGradientBackground } from './pictures.tsx';
import { useCardDeposit } from './useCardDeposit.ts';

export function NftBanner() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  return (
    <Banner
      title={t('nft.discoverOurNftGallery')}
      text={t('tapHereToLearnMore')}
      background={<NftGradientBackground />}
      onPress={() => mainNav.navigate('NftStack')}
      onClose={() => dispatch(enableOnboardingKey('dismissedNftBanner'))}
    />
  );
}

/**
 * Expects a known rate, since the title is built from it. RotatingBanner ensures this by setting
 * canEarn only when useHighestYield is not undefined.
 */
export function YieldBanner() {
  const { yield2 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const rate = useHighestYield();
  return (
    <Banner
      title={t('yield.earnRateOnYourFunds', { rate })}
      text={t('getStarted')}
      backgroundColor={yield2}
      picture={<CircledRate />}
      onPress={() => mainNav.navigate('EnableYieldStack')}
      onClose={() => dispatch(enableOnboardingKey('dismissedYieldBanner'))}
    />
  );
}

/**
 * useCardDeposit is a hook that returns the press handler, so it is called while rendering.
 * Wrapped in an arrow function it would run on press, which React forbids. The gradient runs from
 * the lower right to the upper left, and the colours are plain before 12% and after 81% of that
 * way.
 */
export function CreditDebitFeatureBanner() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  return (
    <Banner
      title={t('cards.makeDepositsWithCreditDebit')}
      text={t('liveNow')}
      background={
        <LinearGradient
          colors={['#5549E8', '#350FA0']}
          locations={[0.12, 0.81]}
          start={{ x: 0.74, y: 0.94 }}
          end={{ x: 0.26, y: 0.06 }}
          style={StyleSheet.absoluteFill}
        />
      }
      picture={<CardStackBannerIllustration />}
      onPress={useCardDeposit()}
      onClose={() => dispatch(enableOnboardingKey('dismissedCreditDebitCardFeatureBanner'))}
    />
  );
}

/**
 * The handler comes from a hook here as well, so the call has to stay unconditional and outside
 * any callback.
 */
export function ReferFriendsBanner() {
  const { color4 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  return (
    <Banner
      title={t('rewards.inviteFriendsAndColectPointsForCrypto')}
      text={t('getStarted')}
      backgroundColor={color4}
      picture={<CoinCascadeIllustration />}
      onPress={useInviteFriendsEntrypoint()}
      onClose={() => dispatch(enableOnboardingKey('dismissedReferFriendsBanner'))}
    />
  );
}
