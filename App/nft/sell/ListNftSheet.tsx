/*
 * Offers the ways to list an NFT: at a fixed price, by auction or, for a hidden one, by putting it
 * on display. The first two open their form stacks with nothing but the id, and each stack looks
 * up the NFT itself. The last dispatches an action without leaving for another screen. Whether the
 * sheet is open is up to the component that renders it.
 */
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { goLive } from '../actions.ts';
import { useSelectNftById } from '../hooks.ts';
import { Sheet, useAfterSheet } from '../market/sheets.tsx';

export interface ListingSheetProps {
  nftId: string;
  visible: boolean;
  dismiss: () => void;
}

export function ListNftSheet({ nftId, visible, dismiss }: ListingSheetProps) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  // An NFT that the store does not have counts as not hidden, and the display row stays away.
  const isHidden = useSelectNftById(nftId)?.hidden;
  // Both results belong to one hook: the rows wrap their actions in leaveFor, and the sheet has to
  // be given onModalHide.
  const { leaveFor, onModalHide } = useAfterSheet(dismiss);
  return (
    <Sheet show={visible} dismiss={dismiss} onModalHide={onModalHide} title={t('nft.listNft')}>
      <VLText textStyle="p" color={text2} style={styles.subtext}>
        {t('nft.chooseListingType')}
      </VLText>
      <SettingsModalChevronRow
        iconName="Pricetag"
        text={t('nft.buyNow')}
        onPress={leaveFor(() => mainNav.navigate('NFTSellFixedPriceStack', { id: nftId }))}
      />
      <SettingsModalChevronRow
        iconName="Stopwatch"
        text={t('nft.auction')}
        onPress={leaveFor(() => mainNav.navigate('NFTSellAuctionStack', { id: nftId }))}
      />
      {isHidden && (
        <SettingsModalChevronRow
          iconName="watch"
          text={t('nft.display')}
          onPress={leaveFor(() => void dispatch(goLive(nftId)))}
        />
      )}
    </Sheet>
  );
}

/**
 * The negative margin draws the text up towards the title of the sheet.
 */
const styles = StyleSheet.create({
  subtext: { marginTop: -space[8], marginHorizontal: edge.text, marginBottom: space[8] },
});
