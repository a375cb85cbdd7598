import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectAnybody, usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { CoinBadge } from '../claims/CoinBadge.tsx';
import { getProgress } from '../claims/claim.ts';
import { getRewardTiers, getVellarinPoints } from '../rewards/actions.ts';
import { selectArePointsKnown, selectRewardTiers, selectVellarinPoints } from '../rewards/selectors.ts';
import type { RewardTier } from '../rewards/types.ts';
import { useRewardTier } from '../useRewardTier.ts';
import { Panel, PanelButtons, PanelLink } from './Panel.tsx';

/** The points, the way to the next level, and what the last one reached pays. */
export function RewardPointsCard() {
  const { foreground, text2, color4, ui1 } = useThemeColors();
  const { t, formatNumber } = useLocale();
  const points = useAppSelector(selectVellarinPoints);
  const arePointsKnown = useAppSelector(selectArePointsKnown);
  const areLevelsKnown = useAppSelector(selectRewardTiers).length > 0;
  const found = useRewardTier();
  const [reached, next] = arePointsKnown ? found : [];
  const progress = getProgress(points, reached, next);
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  usePersonalLoad(() => [getRewardTiers(), ...(isSignedIn ? [getVellarinPoints()] : [])], selectAnybody);
  return (
    <Panel>
      <View style={styles.figures}>
        <VLText textStyle="smallBold" color={text2}>
          {t('rewards.levelN', { n: arePointsKnown && areLevelsKnown ? (reached?.tier ?? 0) : PRICE_FALLBACK_SYMBOL })}
        </VLText>
        <VLText textStyle="H2" color={foreground} numberOfLines={1} adjustsFontSizeToFit>
          {arePointsKnown ? formatNumber(points) : PRICE_FALLBACK_SYMBOL}
        </VLText>
        {next && (
          <VLText textStyle="small" color={text2} textAlign="center">
            {t('rewards.pointsToNextLevel', { points: formatNumber(Math.max(0, next.threshold - points)) })}
          </VLText>
        )}
      </View>
      <View
        role="progressbar"
        aria-valuenow={Math.round(progress)}
        aria-valuemin={0}
        aria-valuemax={100}
        style={[styles.bar, { backgroundColor: ui1 }]}
      >
        <View style={[styles.filled, { width: `${progress}%`, backgroundColor: color4 }]}>
          {/* An arrow's head; half of it lies beyond the edge. */}
          <View style={[styles.tip, { backgroundColor: color4 }, !progress && styles.away]} />
        </View>
      </View>
      {reached && (
        <View style={styles.reward}>
          <CoinRewardRow {...reached} />
          <PanelButtons>
            <Button
              size={ButtonSize.small}
              variant={ButtonVariant.white}
              onPress={() => mainNav.navigate('ClaimRewardsStack')}
            >
              {t('rewards.claimForNPoints', { n: formatNumber(reached.threshold) })}
            </Button>
          </PanelButtons>
        </View>
      )}
      <PanelLink onPress={() => mainNav.navigate('AllRewardsStack')}>{t('rewards.seeAllRewards')}</PanelLink>
    </Panel>
  );
}

/** What a level pays: its coins, one half behind the other. */
export function CoinRewardRow({ rewards, multiplier = 1 }: Pick<RewardTier, 'rewards' | 'multiplier'>) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={styles.coinRow}>
      <VLText textStyle="small" color={text2}>
        {t('rewards.oneRandomCoin')}
      </VLText>
      <View style={styles.coins}>
        {rewards.map(({ coin }, place) => (
          <CoinBadge key={coin} coin={coin} style={[styles.raised, place > 0 && styles.overlapping]} />
        ))}
        {multiplier > 1 && (
          <VLText textStyle="pBold" color={foreground}>
            {` x ${multiplier}`}
          </VLText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { alignItems: 'center', gap: space[4] },
  bar: { height: 12, borderRadius: radius.pill, overflow: 'hidden' },
  filled: { height: 12 },
  tip: { position: 'absolute', right: -4, top: 2, width: 8, height: 8, transform: [{ rotate: '45deg' }] },
  away: { right: 10 },
  reward: { gap: space[16] },
  coinRow: { alignItems: 'center', gap: space[8] },
  coins: { flexDirection: 'row', alignItems: 'center' },
  raised: { elevation: 2, boxShadow: '0px 2px 6px rgba(20, 18, 30, 0.2)' },
  overlapping: { marginLeft: -8 },
});
