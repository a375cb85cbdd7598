/*
 * Draws the rewards page: a promo code panel that is there for everyone, followed by up to three
 * more blocks, each behind its own condition. The conditions come from the store, the remote
 * configuration and the user's jurisdiction, and they are independent of each other. The two cards
 * get no props from here. Pulling the page down dispatches the requests for points and reward
 * tiers, and a local flag drives the spinner meanwhile.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useFreeCoinRewardsJurisdiction } from '../../core/region/gates.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserStillVellarinTenant } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getRewardTiers, getVellarinPoints } from '../rewards/actions.ts';
import { Panel, PanelButtons, PanelLink } from './Panel.tsx';
import { ReferralCard } from './ReferralCard.tsx';
import { RewardPointsCard } from './RewardPointsCard.tsx';

/** All ways to earn something on top. */
export function Rewards() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  // Points are collected with the app's own tenant on the exchange.
  const collectsPoints = useAppSelector(selectIsUserStillVellarinTenant);
  // Only a strict `true` counts: a value that is missing, or a text such as 'true', leaves the
  // referral card out.
  const areReferralsOn = useRemoteConfigValue('referralsEnabledNew') === true;
  const hasFreeCoins = useFreeCoinRewardsJurisdiction();
  // Called for everyone, though only the free coin panel uses it: a hook has to run in each
  // render, whatever the conditions say.
  const openTerms = useOpenUrlInAppBrowser(environment.freeCoinHelpUrl);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    // Both go out together, so the spinner turns as long as the slower one takes: with 1 s and 3 s
    // that is 3 s, not 4.
    await Promise.all([dispatch(getVellarinPoints()), dispatch(getRewardTiers())]);
    setIsRefreshing(false);
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('rewards.rewards')} />
      <ScrollView
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        contentContainerStyle={styles.content}
      >
        <Panel title={t('promo.redeemPromoCode')} text={t('promo.enterAPromoCodeToClaimReward')}>
          <PanelButtons>
            <Button
              size={ButtonSize.medium}
              variant={ButtonVariant.dark}
              onPress={() => mainNav.navigate('PromoCodeEntry')}
            >
              {t('promo.enterCode')}
            </Button>
          </PanelButtons>
        </Panel>
        {collectsPoints && <RewardPointsCard />}
        {areReferralsOn && <ReferralCard />}
        {hasFreeCoins && (
          <Panel title={t('rewards.earnFreeCryptoWhenYouTrade')} text={t('rewards.getAFreeCoin')}>
            <PanelLink onPress={openTerms}>{t('termsAndConditions')}</PanelLink>
          </Panel>
        )}
      </ScrollView>
    </SafeAreaScreen>
  );
}

/**
 * The gap falls only between blocks that are rendered, so a condition that is false leaves no
 * hole.
 */
const styles = StyleSheet.create({ content: { gap: space[16], paddingVertical: space[16] } });
