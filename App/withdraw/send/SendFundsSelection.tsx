import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { AllCoinsEmptyState } from '../../invest/investTab/AllCoinsEmptyState.tsx';
import { useInvestWalletsAndCoins } from '../../invest/useInvestWalletsAndCoins.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { DenominatedQuantity } from '../../ui/price/DenominatedQuantity.tsx';
import { Quantity } from '../../ui/price/Quantity.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import type { WalletBalance } from '../../wallet/wallets/records.ts';

/** What the user could send. */
export function SendFundsSelection() {
  const { t } = useLocale();
  const { wallets } = useInvestWalletsAndCoins();
  return (
    <DismissContext value={useLeaveScreen()}>
      <SafeAreaScreen>
        <ScreenHeader showBackArrow={false} showDismiss />
        <HeadingText>{t('send')}</HeadingText>
        <FlatList
          data={wallets.filter(({ total }) => total > DUST_THRESHOLD)}
          keyExtractor={({ coin }) => coin}
          ListEmptyComponent={AllCoinsEmptyState}
          renderItem={({ item }) => <HeldRow {...item} />}
          contentContainerStyle={styles.list}
        />
      </SafeAreaScreen>
    </DismissContext>
  );
}

function HeldRow({ coin: symbol, total, usdValue }: WalletBalance) {
  const coin = useTovraCoinBySymbol(symbol);
  const isOwnCurrency = useAppSelector(selectUserDefaultFiat) === symbol;
  const worth = (
    <Balance>
      <DenominatedQuantity>{usdValue}</DenominatedQuantity>
    </Balance>
  );
  return (
    <PickerRow onPress={() => mainNav.navigate('SendAmount', { assetSymbol: symbol })}>
      <CoinRow
        symbol={symbol}
        subtitle={
          isOwnCurrency ? (
            worth
          ) : (
            <VLText>
              <Balance>
                <Quantity coin={coin} alwaysPreferSymbol>
                  {total}
                </Quantity>
              </Balance>
              {' = '}
              {worth}
            </VLText>
          )
        }
      />
    </PickerRow>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: space[16], paddingBottom: space[24] } });
