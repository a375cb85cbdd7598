import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp, selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { CoinSelectorModal } from '../../deposit/options/CoinSelectorModal.tsx';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize } from '../../ui/buttons/types.ts';
import { Switch } from '../../ui/controls/Switch';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { WhitelistBRLSelectorModal } from '../addresses/WhitelistBRLSelectorModal.tsx';
import { findInternationalWire } from '../send/destinations.ts';
import { useFindDomesticWire } from '../send/useFindDomesticWire.ts';
import { DisableWhitelistingModal } from './DisableWhitelistingModal.tsx';
import { WithdrawalAddressList } from './WithdrawalAddressList.tsx';

/** The address book for withdrawals, and whether they may go anywhere else. */
export function WithdrawalAddresses() {
  const { t } = useLocale();
  const { navigate } = useNavigation<NavigationProp<RootRoutes>>();
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  const isJapanese = !!useAppSelector(selectIsTovraJp);
  const findDomesticWire = useFindDomesticWire();
  const [isPicking, pick, stopPicking] = useModalState();
  const [isChoosingReal, chooseReal, stopChoosingReal] = useModalState();
  /** Two sheets cannot be open at once. */
  const isRealPicked = useRef(false);

  const add = (assetSymbol: string) => {
    if (assetSymbol === 'BRZ') isRealPicked.current = true;
    else navigate('AddWithdrawalAddressStack', { assetSymbol, ...(coins[assetSymbol]?.fiat && { fiatAddress: true }) });
  };
  const openNextSheet = () => {
    if (isRealPicked.current) chooseReal();
    isRealPicked.current = false;
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('withdrawalAddresses')} />
      <WhitelistingCard enable={() => navigate('EnableWhitelistingStack')} />
      <View style={styles.list}>
        <WithdrawalAddressList />
      </View>
      <View style={styles.button}>
        <Button size={ButtonSize.small} onPress={pick}>
          {t('withdrawalAddresses.addWithdrawalAddress')}
        </Button>
      </View>
      <CoinSelectorModal
        show={isPicking}
        dismiss={stopPicking}
        onUpdate={add}
        onModalHide={openNextSheet}
        title={t('withdrawalAddresses.addAddressFor')}
        assetsToInclude={isJapanese ? undefined : ['USDC', 'TUSD']}
        excludeFilterByAssetSymbol
        filterTokenizedEquities
        filterFiats={isJapanese}
        // A currency that nobody wires has no page to save an account on.
        accepts={(symbol) => !coins[symbol]?.fiat || !!(findDomesticWire(symbol) ?? findInternationalWire(symbol))}
      />
      <WhitelistBRLSelectorModal assetSymbol="BRZ" visible={isChoosingReal} dismiss={stopChoosingReal} />
    </SafeAreaScreen>
  );
}

/** The switch follows the account: it moves when the exchange has said so. */
function WhitelistingCard({ enable }: { enable: () => void }) {
  const { t } = useLocale();
  const { foreground, rules, text2 } = useThemeColors();
  const isOn = useAppSelector(selectTovraUserWhitelistEnabled);
  const [isAsking, ask, stopAsking] = useModalState();
  const title = t('withdrawalAddresses.addressesWhitelisting');
  return (
    <View style={[styles.card, { backgroundColor: rules }]}>
      <View style={styles.line}>
        <VLText textStyle="pBold" color={foreground} style={styles.title}>
          {title}
        </VLText>
        <Switch aria-label={title} value={isOn} onValueChange={isOn ? ask : enable} />
      </View>
      <VLText textStyle="small" color={text2}>
        {t('withdrawalAddresses.limitWithdrawalsTo')}
      </VLText>
      <DisableWhitelistingModal visible={isAsking} dismiss={stopAsking} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space[8], marginHorizontal: edge.box, padding: space[16], borderRadius: radius.card },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
  title: { flex: 1 },
  list: { flex: 1 },
  button: { height: heights.button, marginHorizontal: edge.box, marginVertical: space[16] },
});
