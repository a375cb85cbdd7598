import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { openUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** For those who have no account on the exchange yet. */
export function AffiliateLinkBanner({ exchangeId }: { exchangeId: string }) {
  const { foreground2, gradientFill01 } = useThemeColors();
  const { tLegacy } = useLocale();
  const exchange = useAppSelector(selectThunkGetExchangeById)(exchangeId);
  const url = exchange?.links?.affiliateURL;
  if (!url) return null;
  const open = () => {
    void openUrlInAppBrowser(url);
    AnalyticsLegacy.logEvent(VLEvent.AFFILIATE_LINK_TAPPED, {
      Source: 'Connection Details',
      Exchange: exchange.name,
      URL: url,
    });
  };
  return (
    <Touchable role="link" onPress={open}>
      <LinearGradient colors={gradientFill01} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.band}>
        <VLText textStyle="small" color={foreground2} textAlign="center">
          {tLegacy('dont_have_exchange_account_yet', { exchange: exchange.name })}
        </VLText>
        <VLText textStyle="smallBold" color={foreground2} textAlign="center">
          {tLegacy('register_here')}
        </VLText>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: { gap: space[2], paddingVertical: space[12], paddingHorizontal: edge.text },
});
