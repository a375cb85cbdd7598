import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { GenericRow } from '../../ui/rows/GenericRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { TabbedPages } from '../../ui/tabs/TabbedPages.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getNFTs } from '../actions.ts';
import { Sheet, sheetRow, useAfterSheet } from '../market/sheets.tsx';
import { NftGalleryList } from './NftGalleryList.tsx';
import { NftHistoryList } from './NftHistoryList.tsx';

const pages = { gallery: NftGalleryList, history: NftHistoryList };

/** What the user owns, and what he has bid and traded. */
export function MyNftsScreen() {
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const [index, setIndex] = useState(0);
  const [isDepositShown, showDeposit, hideDeposit] = useModalState();
  useEffect(() => {
    void dispatch(unasked(getNFTs()));
  }, [dispatch]);
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('nft.myNfts')} />
      <TabbedPages pages={pages} titles={[t('nft.gallery'), t('nft.history')]} index={index} setIndex={setIndex} />
      {isAmerican && (
        <View style={styles.actions}>
          <Button size="sm" variant="foreground" onPress={() => mainNav.navigate('NftStack')}>
            {t('wallet.browse')}
          </Button>
          <Button size="sm" variant="foreground" onPress={showDeposit}>
            {t('wallet.deposit')}
          </Button>
        </View>
      )}
      <SelectNFTDepositModal visible={isDepositShown} dismiss={hideDeposit} />
    </SafeAreaScreen>
  );
}

function ChainRow({ symbol, name, onPress }: { symbol: string; name: string; onPress: () => void }) {
  const { foreground, text3 } = useThemeColors();
  const coin = useTovraCoinBySymbol(symbol);
  return (
    <GenericRow
      rowStyle={sheetRow}
      iconDescriptor={<ExchangeCoinImage coin={coin} />}
      iconAction={<Icon flush="right" name="Next" size={isSmall() ? 18 : 22} color={text3} />}
      onPress={onPress}
    >
      <VLText textStyle="pBold" color={foreground}>
        {name}
      </VLText>
    </GenericRow>
  );
}

/** An NFT comes in over its own chain. */
function SelectNFTDepositModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const { t } = useLocale();
  const { leaveFor, onModalHide } = useAfterSheet(dismiss);
  const deposit = (assetSymbol: string) =>
    leaveFor(() => mainNav.navigate('Modal_DepositCryptoStack', { assetSymbol, isNft: true }));
  return (
    <Sheet show={visible} dismiss={dismiss} onModalHide={onModalHide} title={t('selectNetwork')}>
      <ChainRow symbol="SOL" name={t('solana')} onPress={deposit('SOL')} />
      <ChainRow symbol="ETH" name={t('ethereum')} onPress={deposit('ETH')} />
    </Sheet>
  );
}

const createStyles = (colors: ThemeColors, _small: boolean, insets: { bottom: number }) =>
  StyleSheet.create({
    actions: {
      flexDirection: 'row',
      gap: space[12],
      paddingTop: space[12],
      paddingHorizontal: edge.box,
      paddingBottom: insets.bottom || space[16],
      borderTopWidth: 1,
      borderTopColor: colors.rules,
    },
  });
