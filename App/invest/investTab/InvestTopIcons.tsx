/*
 * Shows a gift icon leading to the rewards and the card icon, side by side, to signed-in users.
 * The rewards depend on a gate checked here, while the card icon decides for itself whether it
 * appears.
 */
import { StyleSheet, View } from 'react-native';
import { useRewardsEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { SwipeHeaderIcon } from './SwipeHeaderIcon.tsx';

/** In the header of the exchange's tabs, before its own buttons. */
export function InvestTopIcons() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const areRewardsEnabled = useRewardsEnabled();
  // Returning null instead of an empty view also drops the right margin, so the header's own
  // buttons are not pushed aside. It stands after the hooks, whose order must not change when
  // somebody signs in.
  if (!isSignedIn) return null;
  return (
    <View style={styles.icons}>
      {areRewardsEnabled && (
        <Touchable aria-label={t('rewards.rewards')} onPress={() => mainNav.navigate('Rewards')}>
          <Icon name="Gift" size={24} color={foreground} />
        </Touchable>
      )}
      <SwipeHeaderIcon />
    </View>
  );
}

/**
 * The margin on the right equals the gap between the icons, so the spacing carries on evenly
 * towards what follows.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', alignItems: 'center', gap: space[24], marginRight: space[24] },
});
