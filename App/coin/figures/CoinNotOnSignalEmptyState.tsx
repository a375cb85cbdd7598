import { use } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';

/** Stands in place of a coin's signals while they load, and when its team writes none. */
export function CoinNotOnSignalEmptyState({ loading }: { loading: boolean }) {
  const { foreground, text2, color5 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const { coinId } = use(CoinViewContext);
  const coin = useAppSelector(selectCoinByIdThunk)({ coinId });
  const open = useOpenInAppBrowserCallback();
  if (loading) {
    return <ActivityIndicator size="large" color={foreground} aria-label={t('loading...')} style={styles.loading} />;
  }
  // A link may name a coin that there is not.
  if (!coin) return null;
  return (
    <View style={styles.notice}>
      <VLText textStyle="p" color={foreground}>
        {tLegacy('coin_not_on_signal', { token: coin.name || coin.symbol })}
      </VLText>
      <Divider fullWidth={false} />
      <VLText textStyle="xs" color={text2}>
        {tLegacy('token_team_form_prompt')}{' '}
        <VLText role="link" color={color5} onPress={() => open(`${environment.dotComUrl}/signal`)}>
          {t('here')}
        </VLText>
        .
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { paddingVertical: space[32] },
  notice: { gap: space[12], paddingVertical: space[16] },
});
