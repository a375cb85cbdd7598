import { StyleSheet, View } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { HEADER_LEFT_HEIGHT } from '../../ui/headers/HeaderTitleLeft.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** The name of the currency that prices are not shown in now. */
export function useOtherCurrency(): string | undefined {
  const [own, symbol] = useTovraUserFiatCoin();
  const dollar = useTovraCoinBySymbol('USD');
  const [, shown] = useInvestTabDenominatedCoin();
  return (shown === symbol ? dollar : own)?.name;
}

/** What the mark points at. Whoever goes there leaves its tab, and would find it again. */
export function useOpenSettings() {
  const dispatch = useAppDispatch();
  return () => {
    dispatch(enableOnboardingKey('finishedInvestOnboardingTutorial'));
    mainNav.navigate('Modal_SettingsStack');
  };
}

/** Points at the settings, where prices are switched, and covers their button: who does as told comes there. */
export function PriceToggleCoachMark() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const { top } = useInsets();
  const coin = useOtherCurrency();
  const openSettings = useOpenSettings();
  if (!coin) return null;
  return (
    <View
      onStartShouldSetResponderCapture={() => {
        openSettings();
        return false;
      }}
      style={[styles.mark, { marginTop: top }]}
    >
      <View style={styles.header}>
        <Icon name="Settings" size={24} color={foreground} />
      </View>
      <VLText textStyle="H6" color={foreground} textAlign="right" style={styles.text}>
        {t('onboarding.togglePricesTo', { coin })}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignSelf: 'flex-end' },
  // As in the tabs' own header: the icon lies exactly over the button.
  header: {
    height: HEADER_LEFT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: edge.text,
  },
  text: { lineHeight: 24, marginRight: 27 },
});
