import { type NavigationProp, type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { compare } from '../../core/requests/outcome.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { showOutcomeUnknown } from '../../shell/open/outcomeUnknown.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { claimReward, getVellarinPoints } from '../rewards/actions.ts';
import { selectVellarinPoints } from '../rewards/selectors.ts';
import type { RewardTier } from '../rewards/types.ts';
import { useRewardTier } from '../useRewardTier.ts';
import { CoinBadge } from './CoinBadge.tsx';
import { getClaimText } from './claim.ts';
import type { ClaimPages } from './pages.ts';

/** That of the page for as long as it is open: with new points a press would else spend them on another level. */
function useLevel(): RewardTier | undefined {
  const { reward } = useRoute<RouteProp<ClaimPages, 'ClaimReward'>>().params ?? {};
  const [reached] = useRewardTier();
  const [level, setLevel] = useState(reward ?? reached);
  if (!level && reached) setLevel(reached);
  return level ?? reached;
}

/** What a level pays, and the button that spends the points for it. */
export function ClaimReward() {
  const { color4, foreground2 } = useThemeColors();
  const { t, tLegacy, formatNumber, formatQuantity } = useLocale();
  const navigation = useNavigation<NavigationProp<ClaimPages>>();
  const { dispatch, getState } = useAppStore();
  const dismiss = useDismiss();
  const { isSending, send } = useDecisiveRequest();
  const level = useLevel();
  const { threshold = 0, rewards = [], multiplier = 1 } = level ?? {};
  const missing = threshold - useAppSelector(selectVellarinPoints);
  const first = useTovraCoinBySymbol(rewards[0]?.coin);

  const claim = async () => {
    if (!level) return;
    const readPoints = async () => {
      const read = await dispatch(quietly(getVellarinPoints()));
      return read.error ? read : selectVellarinPoints(getState());
    };
    const { outcome, result } = await send(claimReward(level.tier), {
      subject: { kind: 'claim' },
      // Phones send a request again when its connection breaks, and then hear only that the points are gone.
      watch: compare(readPoints, (now, before) => (before - now === level.threshold ? 'unknown' : false)),
    });
    if (outcome === 'refused' && result?.error) showFailure(result);
    if (outcome !== 'accepted' || !result || result.error) return;
    const prize = result.payload?.result;
    if (!prize) {
      // The points are spent, and nobody has said for what. With the page still open they would be spent again.
      dismiss?.(true);
      dispatch(showOutcomeUnknown({ kind: 'claim' }));
      return;
    }
    AnalyticsLegacy.logEvent(VLEvent.REWARD_CLAIMED, {
      'Reward Level': level.tier,
      'Reward Coin Symbol': prize.coin,
      'Reward Coin Amount': prize.size,
      'Points Used': level.threshold,
    });
    navigation.dispatch(StackActions.replace('PrizeRewarded', { prize }));
    dispatch(quietly(getBalances()));
  };

  return (
    <SafeAreaScreen style={{ backgroundColor: color4 }}>
      <VLStatusBar barStyle="light-content" />
      <Touchable aria-label={tLegacy('close')} onPress={() => dismiss?.()} style={styles.close}>
        <Icon name="Cancel" size={24} color={foreground2} flush="right" />
      </Touchable>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <VLText role="heading" textStyle="H3" color={foreground2}>
          {t('rewards.claimYourFreeCoinNow')}
        </VLText>
        {multiplier > 1 && (
          <View style={styles.pill}>
            <VLText textStyle="smallBold" color={color4}>
              {t('rewards.multiplierBonus', { multiplier: formatNumber(multiplier) })}
            </VLText>
          </View>
        )}
        <VLText textStyle="p" color={foreground2}>
          {t(getClaimText(level), {
            n: formatNumber(threshold),
            coin: first?.vellarinName ?? first?.name ?? rewards[0]?.coin ?? '',
          })}
        </VLText>
        <View style={styles.coins}>
          {rewards.map(({ coin }) => (
            <CoinRow key={coin} coin={coin} />
          ))}
        </View>
      </ScrollView>
      {missing > 0 ? (
        <View style={styles.locked}>
          <Icon name="Locked" size={24} color={foreground2} />
          <VLText textStyle="pBold" color={foreground2} style={styles.shrinking}>
            {t('rewards.collectMorePointsToUnlock', { points: formatQuantity(missing, { useAbbreviation: false }) })}
          </VLText>
        </View>
      ) : (
        <View style={styles.button}>
          <Button variant={ButtonVariant.white} loading={isSending} onPress={() => void claim()}>
            {t('claim')}
          </Button>
        </View>
      )}
    </SafeAreaScreen>
  );
}

function CoinRow({ coin }: { coin: string }) {
  const { foreground2 } = useThemeColors();
  const record = useTovraCoinBySymbol(coin);
  return (
    <View style={styles.coin}>
      <CoinBadge coin={coin} />
      <View style={styles.shrinking}>
        <VLText textStyle="pBold" color={foreground2} numberOfLines={1}>
          {record?.vellarinName ?? record?.name ?? coin}
        </VLText>
        <VLText textStyle="small" color={foreground2}>
          {record?.id ?? coin}
        </VLText>
      </View>
    </View>
  );
}

const buttonHeight = isSmall() ? 52 : 64;
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', width: 24, height: 24, marginVertical: 18, marginRight: 25 },
  content: { gap: space[16], paddingHorizontal: edge.text, paddingVertical: space[16] },
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: space[12],
    paddingVertical: space[4],
    borderRadius: radius.pill,
    backgroundColor: '#FFFFFF',
  },
  coins: { gap: space[16], marginTop: space[16] },
  coin: { flexDirection: 'row', alignItems: 'center', gap: space[16] },
  shrinking: { flexShrink: 1 },
  locked: {
    minHeight: buttonHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space[12],
    marginHorizontal: edge.text,
    marginVertical: space[16],
  },
  button: { height: buttonHeight, marginHorizontal: edge.box, marginVertical: space[16] },
});
