/*
 * Draws a link of text and an info icon, in one color, that opens the help on negative balances.
 * It looks at no balance itself, so whoever renders it must decide when it applies.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useOpenHelpNegativeBalance } from '../shell/open/useOpenHelpNegativeBalance.ts';
import { Touchable } from '../ui/buttons/Touchable.tsx';
import { Icon } from '../ui/icons/Icon.tsx';
import { useLocale } from '../ui/locale/context.ts';
import { VLText } from '../ui/text/VLText.tsx';
import { space } from '../ui/theme/space.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

/** Whoever owes the exchange something can read how that comes about. */
export function WhyNegative({ style }: { style?: StyleProp<ViewStyle> }) {
  const { color8 } = useThemeColors();
  const { t } = useLocale();
  const open = useOpenHelpNegativeBalance();
  return (
    <Touchable role="link" onPress={open} style={[styles.line, style]}>
      <VLText textStyle="small" color={color8}>
        {t('whyIsMyBalanceNegative')}
      </VLText>
      <Icon name="info" size={12} color={color8} />
    </Touchable>
  );
}

/**
 * `alignSelf` keeps the link as wide as its content; a `style` from the caller comes later in the
 * array and overrides this.
 */
const styles = StyleSheet.create({
  line: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: space[4] },
});
