import { View } from 'react-native';
import { removeCoin } from '../../coin/actions/removeCoin.ts';
import { clearAlertsByCoin } from '../../coin/alerts/actions.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import {
  HOME_PAGE_KEY,
  PORTFOLIO_AD_ENDED_MODAL,
  PORTFOLIO_AD_ENDED_MODAL_IMPRESSION,
  PORTFOLIO_AD_MENU,
  PORTFOLIO_AD_REMOVE_CONFIRMATION_MODAL_IMPRESSION,
  PORTFOLIO_AD_REMOVED,
  PORTFOLIO_AD_WATCH_BUTTON_TAPPED,
  PORTFOLIO_AD_WATCH_BUTTON_UNTAPPED,
} from '../../core/analytics/events.ts';
import { environment } from '../../core/environment.ts';
import { removeIcoBanner } from '../../core/settings/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { openUrl } from '../../device/links';
import { getCoinById } from '../../markets/coins/actions.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { createCoinWatch, deleteCoinWatch } from '../../track/coinWatches/actions.ts';
import { selectCoinWatchByCoinIdThunk } from '../../track/coinWatches/selectors.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { ButtonSize } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { showPrompt } from '../../ui/modals/prompt.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { height } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { type Ad, getAdState, isPhaseOne } from './ad.ts';

export interface OpenedUrl {
  url: string;
  event?: string;
  source: string;
}

const seconds = () => Date.now() / 1000;

/** What can be done with an ad. Each is reported, with where it was done. */
export function useAdActions(ad: Ad, position: 'top' | 'bottom') {
  const { dispatch, getState } = useAppStore();
  const { t, tLegacy } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const openInBrowser = useOpenInAppBrowserCallback();

  const log = (event: string, source: string = HOME_PAGE_KEY, more?: object) =>
    AnalyticsLegacy.logEvent(event, {
      'Portfolio ID': selectSelectedPortfolioId(getState()),
      Source: source,
      'Ad Name': ad.analyticsTitle,
      'Ad State': source === PORTFOLIO_AD_ENDED_MODAL ? source : getAdState(ad, seconds()),
      'Ad Title': ad.title,
      'Ad Text': isPhaseOne(ad, seconds()) ? ad.phaseOneText : ad.phaseTwoText,
      'Ad URL': ad.url,
      'Ad Placement': position === 'top' ? 'Top' : 'Bottom',
      ...more,
    });

  const getWatch = () =>
    selectCoinWatchByCoinIdThunk(getState())({
      coinId: ad.coinId,
      portfolioId: selectSelectedPortfolioId(getState()),
    });

  const open = ({ url, event, source }: OpenedUrl) => {
    if (event) log(event, source);
    const isOwnLink = [environment.vellarinScheme, environment.tovraScheme].some((scheme) =>
      url.includes(`${scheme}://`),
    );
    if (isOwnLink) void openUrl(url);
    else openInBrowser(url);
  };

  const watchCoin = (source: string = PORTFOLIO_AD_MENU) => {
    log(PORTFOLIO_AD_WATCH_BUTTON_TAPPED, source);
    void dispatch(createCoinWatch({ coinId: ad.coinId, skipAnalytics: true }));
    void dispatch(getCoinById({ coinId: ad.coinId }));
  };
  const unwatchCoin = () => {
    const watch = getWatch();
    if (!watch) return;
    log(PORTFOLIO_AD_WATCH_BUTTON_UNTAPPED, PORTFOLIO_AD_MENU);
    const unwatch = () => {
      void dispatch(deleteCoinWatch({ coinWatchId: watch.id, skipAnalytics: true }));
      dispatch(clearAlertsByCoin({ coinId: ad.coinId, portfolioId: selectSelectedPortfolioId(getState()) }));
    };
    dispatch(removeCoin(watch.id, unwatch));
  };

  const remove = () => dispatch(removeIcoBanner(ad.key));
  const removeExpired = () => {
    log(PORTFOLIO_AD_REMOVED, HOME_PAGE_KEY, { Method: 'Max duration reached' });
    remove();
  };

  /** The last word of an ended sale: its coin can be added before it trades. */
  const offerCoin = () => {
    if (getWatch()) return;
    log(PORTFOLIO_AD_ENDED_MODAL_IMPRESSION);
    showPrompt({
      title: ad.modalTitle,
      message: t('portfolioBanner.doYouWantToAdd', { coin: ad.coinName }),
      buttons: [{ text: t('addToPortfolio'), style: 'fill', onPress: () => watchCoin(PORTFOLIO_AD_ENDED_MODAL) }],
      options: {
        image: ad.modalImageUrl,
        additionalDismissableContent: (
          <VLText textStyle="p" color={text2} style={{ textDecorationLine: 'underline' }}>
            {tLegacy('no_thanks_maybe_later')}
          </VLText>
        ),
      },
    });
  };

  const askToRemove = () => {
    log(PORTFOLIO_AD_REMOVE_CONFIRMATION_MODAL_IMPRESSION);
    // Low screens have no room for more.
    const facts = height < 667 ? ad.facts.slice(0, 4) : ad.facts;
    showPrompt({
      title: ad.factsModalTitle,
      message: (
        <View style={{ alignSelf: 'stretch', gap: space[12] }}>
          {facts.map((fact) => (
            <VLText key={fact} color={text2} textStyle="p" style={{ fontSize: 15 }}>
              <VLText color={ad.factsBulletColor ?? text2}>{'•  '}</VLText>
              {fact}
            </VLText>
          ))}
          <VLText textStyle="pBold" color={foreground} textAlign="center">
            {tLegacy('remove_banner_confirmation')}
          </VLText>
        </View>
      ),
      buttons: [
        {
          text: tLegacy('remove'),
          style: 'fill',
          onPress: () => {
            log(PORTFOLIO_AD_REMOVED, PORTFOLIO_AD_MENU, { Method: 'User removed' });
            remove();
          },
        },
      ],
      options: {
        image: ad.modalImageUrl,
        buttonSize: ButtonSize.large,
        additionalDismissableContent: (
          <VLText textStyle="pBold" color={foreground}>
            {tLegacy('buttons_cancel')}
          </VLText>
        ),
      },
    });
  };

  return { log, open, watchCoin, unwatchCoin, remove, removeExpired, offerCoin, askToRemove };
}
