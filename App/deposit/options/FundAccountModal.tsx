import { NavigationContext, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useConvertBonusEnabled } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { updateUserPreferredFiat } from '../../settings/actions.ts';
import { overPages } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectPayPalEnabled } from '../../wallet/wallets/selectors.ts';
import { BankTransferFundingOptionRow } from './BankTransferFundingOptionRow.tsx';
import { CardDepositRow } from './CardDepositRow.tsx';
import { CoinSelectorModal } from './CoinSelectorModal.tsx';
import { FiatLine } from './FiatLine.tsx';
import { FiatSelectorModal } from './FiatSelectorModal.tsx';
import { FiatStableCoinRow } from './FiatStableCoinRow.tsx';
import { toRowFiat, useChosenFiat } from './fiat.ts';
import { useFundAccountModalState } from './fundAccountModal.ts';
import { PayPalFundingOptionRow } from './PayPalFundingOptionRow.tsx';
import { useSupportedPayPalCurrencies } from './paymentRails.ts';
import { useLoadOptions } from './useLoadOptions.ts';
import { WireRows } from './WireFundingOptionRow.tsx';

interface Props {
  show: boolean;
  dismiss: () => void;
  /** Where the rows lead. */
  navigation: typeof overPages;
  displayCrypto?: boolean;
  showChangeDepositOptions?: boolean;
}

type Picker = 'coin' | 'fiat';

/** The ways to deposit, over any screen. */
export function FundAccountModalWithoutNav({
  show,
  dismiss,
  navigation,
  displayCrypto = false,
  showChangeDepositOptions = false,
}: Props) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [isCoinShown, showCoins, hideCoins] = useModalState();
  const [isFiatShown, showFiats, hideFiats] = useModalState();
  /** A picker opens once the sheet is gone: of two windows a phone shows one. */
  const next = useRef<Picker>(undefined);

  // Once before the sheet opens: other screens read what it brings, too.
  useLoadOptions();

  const change = (picker: Picker) => {
    next.current = picker;
    dismiss();
  };
  const openPicker = () => {
    if (next.current === 'coin') showCoins();
    if (next.current === 'fiat') showFiats();
    next.current = undefined;
  };
  return (
    <NavigationContext value={navigation as never}>
      <BottomModal show={show} dismiss={dismiss} onModalHide={openPicker} label={t('depositFunds')}>
        <Options
          dismiss={dismiss}
          onCoins={displayCrypto ? () => change('coin') : undefined}
          onFiats={showChangeDepositOptions ? () => change('fiat') : undefined}
        />
      </BottomModal>
      {displayCrypto && (
        <CoinSelectorModal
          show={isCoinShown}
          dismiss={hideCoins}
          title={t('wallet.deposit')}
          filterFiats
          filterTokenizedEquities
          onUpdate={(symbol) => navigation.navigate('Modal_DepositCryptoStack', { assetSymbol: symbol })}
        />
      )}
      {showChangeDepositOptions && (
        <FiatSelectorModal
          show={isFiatShown}
          dismiss={hideFiats}
          title={t('wallet.deposit')}
          onUpdate={(symbol) => dispatch(updateUserPreferredFiat(symbol))}
        />
      )}
    </NavigationContext>
  );
}

function Options({ dismiss, onCoins, onFiats }: { dismiss: () => void; onCoins?: () => void; onFiats?: () => void }) {
  useLoadOptions();
  const { t } = useLocale();
  const { text2, yield1 } = useThemeColors();
  const navigation = useNavigation<typeof overPages>();
  const isBonusOffered = useConvertBonusEnabled();
  const fiat = useChosenFiat();
  const rowFiat = toRowFiat(fiat);
  const hasPayPal = useAppSelector(selectPayPalEnabled);
  const payPalFiats = useSupportedPayPalCurrencies();
  const row = { assetSymbol: rowFiat, dismiss };
  return (
    <>
      <SheetTitle>{t('depositFunds')}</SheetTitle>
      <ScrollView alwaysBounceVertical={false} style={styles.list}>
        {isBonusOffered && (
          <VLText textStyle="p" color={yield1} style={styles.text}>
            {t('deposit.forEveryTrade')}
          </VLText>
        )}
        {onFiats && <FiatLine fiat={fiat} onPress={onFiats} style={styles.text} />}
        {rowFiat === 'BRZ' && (
          <VLText textStyle="small" color={text2} style={styles.text}>
            {t('deposit.asset1WillBeCreditedToAsset2', { asset1: 'BRL', asset2: 'BRZ' })}
          </VLText>
        )}
        <BankTransferFundingOptionRow {...row} onSuccess={() => navigation.navigate('DepositFiatACHStack')} />
        <CardDepositRow {...row} />
        <WireRows fiat={fiat} dismiss={dismiss} />
        {hasPayPal && payPalFiats.includes(rowFiat) && <PayPalFundingOptionRow {...row} />}
        <FiatStableCoinRow {...row} />
        {onCoins && (
          <>
            <Divider />
            <OptionRow icon="Coins" text={t('cryptocurrencies')} onPress={onCoins} />
          </>
        )}
      </ScrollView>
    </>
  );
}

/** Mounted once. What opens it stands anywhere: see `useFundAccountModalState`. */
export function FundAccountModal() {
  const [visible, , hide] = useFundAccountModalState();
  return (
    <FundAccountModalWithoutNav
      show={visible}
      dismiss={hide}
      navigation={overPages}
      displayCrypto
      showChangeDepositOptions
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  text: { marginHorizontal: edge.text, marginBottom: space[16] },
});
