/*
 * Opens the quick trade modal for one asset, preset to the side that was pressed. Buying passes
 * through the invest gate first; selling goes straight there, but is offered just to those with
 * something to sell.
 */
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useMappedSelector } from '../../core/useMappedSelector.ts';
import { SIDES } from '../../invest/enums.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectBalancesMap } from '../wallets/selectors.ts';

/** For currencies other than the user's own. */
export function BuySellButtons({ assetSymbol }: { assetSymbol: string }) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  // A missing balance counts as zero further down. What is available without borrowing decides, so
  // someone with a total of 5 and none of it available sees no Sell button.
  const balance = useMappedSelector(selectBalancesMap, assetSymbol);
  const trade = (side: SIDES) => mainNav.navigate('Modal_QuickTradeStack', { assetSymbol, side });
  // The asset is the gate's fourth argument, hence the two left undefined.
  const buy = useInvestGate(() => trade(SIDES.BUY), undefined, undefined, assetSymbol);
  return (
    <View style={styles.buttons}>
      <GhostButton textStyle={{ color: foreground }} onPress={buy}>
        {t('trading.Buy')}
      </GhostButton>
      {(balance?.availableWithoutBorrow ?? 0) > 0 && (
        <GhostButton textStyle={{ color: foreground }} onPress={() => trade(SIDES.SELL)}>
          {t('trading.Sell')}
        </GhostButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10, paddingHorizontal: edge.exchange },
});
