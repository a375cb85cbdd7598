import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PORTFOLIO_AD_CLICKED, PORTFOLIO_AD_MENU } from '../../core/analytics/events.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinWatchByCoinIdThunk } from '../../track/coinWatches/selectors.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { BANNER_TYPE } from './ad.ts';

interface Props {
  isVisible: boolean;
  closeModal: () => void;
  menuTitleText?: string;
  menuMainText: string;
  url: string;
  openUrl: (opened: { url: string; event: string; source: string }) => void;
  type: BANNER_TYPE;
  showCoinWatch?: boolean;
  coinId: string;
  coinName: string;
  coinSymbol: string;
  watchCoin: () => void;
  unwatchCoin: () => void;
  /** Asks first. */
  removeBanner: () => void;
}

/** What can be done with the ad among the portfolios. */
export function PromoBannerMenu({
  isVisible,
  closeModal,
  menuTitleText,
  menuMainText,
  url,
  openUrl,
  type,
  showCoinWatch = true,
  coinId,
  coinName,
  coinSymbol,
  watchCoin,
  unwatchCoin,
  removeBanner,
}: Props) {
  const { foreground, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const isWatched = useAppSelector(selectCoinWatchByCoinIdThunk)({ coinId, portfolioId }) !== undefined;
  const isCoinSale = type === BANNER_TYPE.ICO;
  const wantsMore = useRef(false);

  // iPhones show no page over a sheet that is still leaving.
  const openPage = () => {
    if (!wantsMore.current) return;
    wantsMore.current = false;
    setTimeout(() => openUrl({ url, event: PORTFOLIO_AD_CLICKED, source: PORTFOLIO_AD_MENU }), 750);
  };

  return (
    <BottomModal show={isVisible} dismiss={closeModal} onModalHide={openPage} label={menuTitleText || menuMainText}>
      {menuTitleText ? (
        <VLText role="heading" textStyle="H4" color={foreground} style={styles.text}>
          {menuTitleText}
        </VLText>
      ) : null}
      <SettingsModalChevronRow
        iconName="Learn"
        text={menuMainText}
        onPress={() => {
          wantsMore.current = true;
          closeModal();
        }}
      />
      {isCoinSale && showCoinWatch && (
        <SettingsModalChevronRow
          iconName={isWatched ? 'unwatch' : 'watch'}
          text={tLegacy(isWatched ? 'unwatch_coin_symbol' : 'watch_coin_symbol', { coin: coinName, coinSymbol })}
          onPress={() => {
            if (isWatched) unwatchCoin();
            else watchCoin();
            closeModal();
          }}
        />
      )}
      <SettingsModalChevronRow
        iconName="trash_can"
        text={tLegacy('remove_banner')}
        onPress={() => {
          removeBanner();
          closeModal();
        }}
      />
      {isCoinSale && (
        <VLText textStyle="small" color={text3} style={styles.text}>
          {tLegacy('ad_disclaimer')}
        </VLText>
      )}
      <View style={styles.end} />
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: edge.text, paddingVertical: space[12] },
  end: { height: space[16] },
});
