/*
 * Fills PromoCard for each promoted feature: inviting friends, deposits by card, the debit card
 * and yield. The cards decide nothing about who may see them and have no close button, so that
 * choice rests with whoever renders them. Pictures, rate and deposit handler are shared with the
 * banners, and a change to those shows in both places.
 */
import { StyleSheet, View } from 'react-native';
import { useNavToSwipePage } from '../../card/hooks.ts';
import { CardGradientBackground } from '../../images/CardGradientBackground.tsx';
import { CardStackIllustration } from '../../images/CardStackIllustration.tsx';
import { ReferFriendIllustration } from '../../images/ReferFriendIllustration.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DebitCardPicture, SwipeGradientBackground } from '../banners/pictures.tsx';
import { useCardDeposit } from '../banners/useCardDeposit.ts';
import { CircledRate } from '../earning/CircledRate.tsx';
import { useNavToEnableYield } from '../useNavToEnableYield.ts';
import { useHighestYield } from '../yield/selectors.ts';
import { PromoCard, pictureSize } from './Card.tsx';

/**
 * The badge is filled with the text colour and the gift drawn in color4, the card's own
 * background, so the gift looks cut out of the disc. The name "color4" and the value from the hook
 * have to be changed together.
 */
export function ReferFriendCard() {
  const { color4, foreground2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <PromoCard
      backgroundColor="color4"
      background={
        <View style={styles.friends}>
          <ReferFriendIllustration />
        </View>
      }
      picture={
        <View style={[styles.badge, { backgroundColor: foreground2 }]}>
          <Icon name="Gift" size={36} color={color4} />
        </View>
      }
      title={t('rewards.collectCryptoPoints')}
      text={t('rewards.pontsAreRewardedAsFriendsSignUpWithYourCodeAndTrade')}
      buttonText={t('rewards.inviteFriends')}
      onPress={() => mainNav.navigate('ReferralShareView')}
    />
  );
}

/**
 * pictureSize replaces the illustration's own measures, so that it fits beside the title. The
 * press handler is made by a hook during rendering, as in CreditDebitFeatureBanner.
 */
export function CreditDebitFeatureCard() {
  const { t } = useLocale();
  return (
    <PromoCard
      background={<CardGradientBackground />}
      picture={<CardStackIllustration {...pictureSize} />}
      title={t('cards.depositsNowLive')}
      text={t('cards.useCardToDepositFundsInMinutes')}
      buttonText={t('getStarted')}
      onPress={useCardDeposit()}
    />
  );
}

/**
 * DebitCardPicture is 100% wide and high by default, so without pictureSize it would not keep to
 * its place in the title row. Unlike SwipeBannerContent, this card does not look at whether the
 * user has already applied.
 */
export function SwipeCard() {
  const { t } = useLocale();
  return (
    <PromoCard
      background={<SwipeGradientBackground />}
      picture={<DebitCardPicture {...pictureSize} />}
      title={t('swipe.spendCryptoAnytimeAnywhere')}
      text={t('swipe.withTovraCardYouCanSpendVellarinFundsWherever')}
      buttonText={t('getStarted')}
      onPress={useNavToSwipePage()}
    />
  );
}

/**
 * Passes its own sizes, where YieldBanner leaves CircledRate to its defaults.
 */
export const YieldGenIcon = () => <CircledRate sizes={[50, 42.5, 32.5]} fontSizes={[26, 11]} />;

export function YieldGenCard() {
  const { t } = useLocale();
  // The rate goes into the title as it is, so this card is meant for when a rate is known.
  const rate = useHighestYield();
  return (
    <PromoCard
      backgroundColor="yield2"
      picture={<YieldGenIcon />}
      title={t('yield.earnRateOnYourFunds', { rate })}
      text={t('yield.automaticallyEarnWhenYouOptIn')}
      buttonText={t('getStarted')}
      onPress={useNavToEnableYield()}
    />
  );
}

/**
 * The friends picture covers the right-hand 30% of the card at full height, behind the text. A
 * radius of 24 on a side of 48 makes the badge a circle.
 */
const styles = StyleSheet.create({
  friends: { position: 'absolute', left: '70%', right: 0, top: 0, bottom: 0 },
  badge: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
});
