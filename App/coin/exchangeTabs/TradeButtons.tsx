import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { SIDES } from '../../invest/enums.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useAssetBalance } from './useAssetBalance.ts';

/** Buys the coin on the exchange; sells it, too, when the user holds some there. */
export function TradeButtons({ assetSymbol }: { assetSymbol: string }) {
  const { t } = useLocale();
  const [balance] = useAssetBalance(assetSymbol);
  const trade = (side: SIDES) => mainNav.navigate('Modal_QuickTradeStack', { assetSymbol, side });
  const buy = useInvestGate(() => trade(SIDES.BUY), undefined, undefined, assetSymbol);
  return (
    <View style={styles.row}>
      <Button size="sm" variant="primary" onPress={buy}>
        {t('trading.Buy')}
      </Button>
      {(balance?.availableWithoutBorrow ?? 0) > 0 && (
        <Button size="sm" variant="secondary" onPress={() => trade(SIDES.SELL)}>
          {t('trading.Sell')}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: space[8] } });
