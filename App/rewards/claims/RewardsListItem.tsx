import { StyleSheet, View } from 'react-native';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { RewardTier } from '../rewards/types.ts';
import { CoinBadge } from './CoinBadge.tsx';
import { getPrizeKind } from './claim.ts';

interface Props {
  reward: RewardTier;
  /** The points are enough for it. */
  redeemable: boolean;
}

/** A level: its number and price, and what it pays. */
export function RewardsListItem({ reward, redeemable }: Props) {
  const { color4, foreground, foreground2, rules } = useThemeColors();
  const { appLanguage, t, formatQuantity } = useLocale();
  const { tier, threshold, rewards, multiplier = 1 } = reward;
  const color = redeemable ? foreground2 : foreground;
  return (
    <Touchable
      onPress={() => mainNav.navigate('ClaimRewardsStack', { screen: 'ClaimReward', params: { reward } })}
      style={[styles.card, { backgroundColor: redeemable ? color4 : rules }]}
    >
      <View style={styles.row}>
        <View style={styles.level}>
          <VLText textStyle="smallBold" color={color}>
            {t('rewards.level', { level: tier }).toLocaleUpperCase(appLanguage)}
          </VLText>
          {!redeemable && <Icon name="lock" size={14} color={color} />}
        </View>
        <VLText textStyle="small" color={color} numberOfLines={1} style={styles.kind}>
          {t(getPrizeKind(reward))}
        </VLText>
      </View>
      <View style={styles.row}>
        <VLText textStyle="H5" color={color}>
          {formatQuantity(threshold, { useAbbreviation: false })}
        </VLText>
        <View style={styles.coins}>
          {rewards.map(({ coin }, place) => (
            <CoinBadge
              key={coin}
              coin={coin}
              size={28}
              style={[place > 0 && styles.behind, { zIndex: rewards.length - place }]}
            />
          ))}
          {multiplier > 1 && (
            <VLText textStyle="pBold" color={color} style={styles.multiplier}>
              {`x ${multiplier}`}
            </VLText>
          )}
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 83,
    justifyContent: 'space-between',
    paddingHorizontal: space[16],
    paddingVertical: space[12],
    borderRadius: radius.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
  level: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
  kind: { flexShrink: 1 },
  coins: { flexDirection: 'row', alignItems: 'center' },
  behind: { marginLeft: -7 },
  multiplier: { marginLeft: space[8] },
});
