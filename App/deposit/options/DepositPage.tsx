import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useWiresEnabledJurisdiction } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectIsTovraJp, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { selectMayHoldMoney } from '../../invest/portfolioValue.ts';
import { updateUserPreferredFiat } from '../../settings/actions.ts';
import type { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { BankTransferFundingOptionRow } from './BankTransferFundingOptionRow.tsx';
import { CardDepositRow } from './CardDepositRow.tsx';
import { CoinSelectorModal } from './CoinSelectorModal.tsx';
import { FiatLine } from './FiatLine.tsx';
import { FiatSelectorModal } from './FiatSelectorModal.tsx';
import { FiatStableCoinRow } from './FiatStableCoinRow.tsx';
import { toRowFiat, useChosenFiat } from './fiat.ts';
import { useLoadOptions } from './useLoadOptions.ts';
import { WireRows } from './WireFundingOptionRow.tsx';

const stay = () => {};

/** Every way to bring money or coins into the account. */
export function DepositPage() {
  const dispatch = useAppDispatch();
  const { yield1 } = useThemeColors();
  const { t } = useLocale();
  const navigation = useNavigation<Pick<typeof mainNav, 'navigate'>>();
  const { assetSymbol, subtext } = (useRoute().params ?? {}) as NonNullable<RootRoutes['DepositStack']>;
  useDisableDismiss();
  useLoadOptions();

  // What the page was opened for counts until another currency is picked.
  const [isPicked, setIsPicked] = useState(false);
  const chosen = useChosenFiat();
  const fiat = (!isPicked && assetSymbol) || chosen;
  const rowFiat = toRowFiat(fiat);

  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) > KYCLevel.ZERO);
  const hasFunds = useAppSelector(selectMayHoldMoney);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const takesWires = useWiresEnabledJurisdiction();
  const [isCoinShown, showCoins, hideCoins] = useModalState();
  const [isFiatShown, showFiats, hideFiats] = useModalState();

  const pickFiat = (symbol: string) => {
    dispatch(updateUserPreferredFiat(symbol));
    setIsPicked(true);
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss dismissArg />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list}>
        <SheetTitle>{t(isVerified && hasFunds ? 'depositFunds' : 'youCanNowBuySellCrypto')}</SheetTitle>
        {subtext && (
          <VLText textStyle="p" color={yield1} style={styles.subtext}>
            {subtext}
          </VLText>
        )}
        <CardDepositRow assetSymbol={rowFiat} dismiss={stay} />
        <BankTransferFundingOptionRow
          assetSymbol={rowFiat}
          dismiss={stay}
          onSuccess={() => navigation.navigate('DepositFiatACHStack')}
        />
        {takesWires && <WireRows fiat={fiat} dismiss={stay} />}
        <FiatStableCoinRow assetSymbol={rowFiat} dismiss={stay} />
        <Divider />
        <OptionRow icon="Coins" text={t('cryptocurrencies')} onPress={showCoins} />
      </ScrollView>
      <FiatLine fiat={rowFiat} onPress={showFiats} style={styles.foot} />
      <CoinSelectorModal
        show={isCoinShown}
        dismiss={hideCoins}
        title={t('wallet.deposit')}
        filterFiats
        filterTokenizedEquities
        assetsToInclude={isJapanese ? undefined : ['USDC']}
        onUpdate={(symbol) => navigation.navigate('Modal_DepositCryptoStack', { assetSymbol: symbol })}
      />
      <FiatSelectorModal show={isFiatShown} dismiss={hideFiats} title={t('wallet.deposit')} onUpdate={pickFiat} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: space[24] },
  subtext: { marginHorizontal: edge.text, marginBottom: space[16] },
  foot: { paddingHorizontal: edge.text, paddingVertical: space[16] },
});
