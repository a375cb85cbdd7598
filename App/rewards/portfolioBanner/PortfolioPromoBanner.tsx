import { useEffect, useEffectEvent, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import {
  HOME_PAGE_KEY,
  PORTFOLIO_AD_CLICKED,
  PORTFOLIO_AD_IMPRESSION,
  PORTFOLIO_AD_MENU,
  PORTFOLIO_AD_MENU_TAPPED,
} from '../../core/analytics/events.ts';
import { selectIcoBanners, selectLanguage } from '../../core/settings/selectors.ts';
import type { StoredBanner } from '../../core/settings/types.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { appEvents } from '../../shell/open/events.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { scaleFontSize } from '../../ui/text/scaleFontSize.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { findRemoval, formatCountdown, getSecondsRemaining, isPhaseOne, readAd, readAdStyle } from './ad.ts';
import { PromoBannerMenu } from './PromoBannerMenu.tsx';
import { useActiveBanner } from './useActiveBanner.ts';
import { useAdActions } from './useAdActions.tsx';

interface Props {
  /** The page that draws it; at the bottom, the selected portfolio. */
  portfolioId: string;
  position: 'top' | 'bottom';
  nftEnabled: boolean;
}

/** The ad among the portfolios, at the one place that was drawn for it. */
export function PortfolioPromoBanner({ nftEnabled, ...place }: Props) {
  const active = useActiveBanner();
  const banner = nftEnabled && (active?.position ?? 'top') === place.position ? active : undefined;
  // An ad that has ended is no longer active, and may have given way to another, before anybody has looked why.
  const [unchecked, setUnchecked] = useState(banner);
  if (!unchecked && banner) setUnchecked(banner);
  return (
    <>
      {unchecked && (
        <End key={`end of ${unchecked.key}`} banner={unchecked} {...place} onChecked={() => setUnchecked(banner)} />
      )}
      {banner && <Banner key={banner.key} banner={banner} {...place} />}
    </>
  );
}

type Place = Omit<Props, 'nftEnabled'> & { banner: StoredBanner };

/** Every page may draw the banner; the one on screen speaks for it. */
function useIsOnScreen(portfolioId: string) {
  const { getState } = useAppStore();
  return () => selectSelectedPortfolioId(getState()) === portfolioId;
}

/** Draws nothing: looks at each refresh whether the ad has to go, and offers the coin of a finished sale. */
function End({ banner, portfolioId, position, onChecked }: Place & { onChecked: () => void }) {
  const { getState } = useAppStore();
  const key = banner.key ?? '';
  const ad = readAd(useAppSelector(selectIcoBanners)[key] ?? banner, useAppSelector(selectLanguage));
  const actions = useAdActions(ad, position);
  const isOnScreen = useIsOnScreen(portfolioId);
  const check = useEffectEvent(() => {
    if (!isOnScreen()) return;
    // Whoever has removed it wants to hear no more of it.
    const removal = selectIcoBanners(getState())[key]?.removed ? undefined : findRemoval(ad, Date.now() / 1000);
    if (removal === 'ended') {
      actions.remove();
      if (ad.offersCoinAtEnd) setTimeout(actions.offerCoin, 500);
    } else if (removal) actions.removeExpired();
    onChecked();
  });
  useEffect(() => appEvents.on('IcoBannerPortfolioRefresh', check), []);
  return null;
}

function Banner({ banner, portfolioId, position }: Place) {
  const { theme } = useThemeColors();
  const { tLegacy } = useLocale();
  const ad = readAd(banner, useAppSelector(selectLanguage));
  const look = readAdStyle(banner, theme === light);
  const actions = useAdActions(ad, position);
  const [isMenuOpen, openMenu, closeMenu] = useModalState();
  const [column, measureColumn] = useLayout();

  const isOnScreen = useIsOnScreen(portfolioId);
  const reportShown = useEffectEvent(() => {
    if (isOnScreen()) actions.log(PORTFOLIO_AD_IMPRESSION);
  });
  useEffect(() => reportShown(), []);

  const now = Date.now() / 1000;
  const remaining = getSecondsRemaining(ad, now);
  const text = isPhaseOne(ad, now) ? ad.phaseOneText : ad.phaseTwoText;
  // Android shrinks a text by its height, not by its width.
  const sized = (part: string, share: number, maximum: number) =>
    Platform.OS === 'android' && column
      ? { fontSize: scaleFontSize(column.width, column.height / share, part, 10, maximum) }
      : undefined;

  return (
    <>
      <View
        style={[
          styles.banner,
          position === 'top' ? styles.top : styles.bottom,
          { backgroundColor: look.backgroundColor },
        ]}
      >
        {look.backdrop.url && (
          <Image
            aria-hidden
            source={{ uri: look.backdrop.url }}
            style={[
              styles.backdrop,
              {
                width: look.backdrop.size,
                height: look.backdrop.size,
                opacity: look.backdrop.opacity,
                transform: [{ rotate: `${look.backdrop.rotation}deg` }],
              },
            ]}
          />
        )}
        <Touchable
          onPress={() => actions.open({ url: ad.url, event: PORTFOLIO_AD_CLICKED, source: HOME_PAGE_KEY })}
          style={[styles.ad, position === 'top' ? styles.topAd : styles.bottomAd]}
        >
          {look.picture.url && (
            <Image
              aria-hidden
              resizeMode="contain"
              source={{ uri: look.picture.url }}
              style={{ width: look.picture.width, height: look.picture.height }}
            />
          )}
          <View onLayout={measureColumn} style={styles.texts}>
            {ad.title !== '' && (
              <VLText
                textStyle="pBold"
                color={look.textColor}
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.8}
                style={sized(ad.title, 2.5, 16)}
              >
                {ad.title}
              </VLText>
            )}
            <VLText
              textStyle="xs"
              color={look.textColor}
              numberOfLines={ad.title ? 1 : 2}
              adjustsFontSizeToFit
              style={sized(text, 3, 12)}
            >
              {text}
            </VLText>
          </View>
          <View
            style={[styles.button, { borderColor: look.button.borderColor, borderRadius: look.button.borderRadius }]}
          >
            <VLText textStyle="xsBold" color={look.button.color} numberOfLines={1} adjustsFontSizeToFit>
              {remaining > 0 ? formatCountdown(remaining) : (ad.buttonText ?? tLegacy('learn_more_title'))}
            </VLText>
          </View>
        </Touchable>
        <Touchable
          aria-label={tLegacy('more_options')}
          hitSlop={15}
          onPress={() => {
            actions.log(PORTFOLIO_AD_MENU_TAPPED);
            AnalyticsLegacy.logPageView(PORTFOLIO_AD_MENU);
            openMenu();
          }}
        >
          <Icon name="overflow" size={15} color={look.overflowColor} style={styles.overflow} />
        </Touchable>
      </View>
      <PromoBannerMenu
        isVisible={isMenuOpen}
        closeModal={closeMenu}
        menuTitleText={ad.menuTitleText}
        menuMainText={ad.menuMainText ?? tLegacy('learn_more_title')}
        url={ad.url}
        openUrl={actions.open}
        type={ad.type}
        showCoinWatch={ad.showCoinWatch}
        coinId={ad.coinId}
        coinName={ad.coinName}
        coinSymbol={ad.coinSymbol}
        watchCoin={() => actions.watchCoin()}
        unwatchCoin={actions.unwatchCoin}
        removeBanner={actions.askToRemove}
      />
    </>
  );
}

const styles = StyleSheet.create({
  banner: { height: 58, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  top: { marginHorizontal: 11, marginVertical: space[8], paddingRight: space[12], borderRadius: radius.chip },
  bottom: { paddingRight: 20 },
  ad: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  topAd: { paddingLeft: space[12] },
  bottomAd: { paddingLeft: 20 },
  backdrop: { position: 'absolute', right: '18%' },
  texts: { flex: 1, height: '100%', justifyContent: 'center', marginLeft: 11 },
  button: {
    width: 90,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: '3%',
    marginRight: '2%',
    paddingHorizontal: space[8],
    borderWidth: 1,
  },
  overflow: { transform: [{ rotate: '90deg' }] },
});
