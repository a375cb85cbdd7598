import { useNavigation } from '@react-navigation/native';
import { Platform } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { NEWS_ARTICLE } from '../../core/analytics/events.ts';
import { selectIosPreferSafariReaderView } from '../../core/appSettings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';

type NewsItem = RootRoutes['News Article']['newsItem'];

/** Gives what opens an article: in the system's own browser view on iOS, elsewhere in a screen of the app. */
export function useNavigateToNewsView() {
  const { navigate } = useNavigation<{ navigate: (name: string, params?: object) => void }>();
  const openInAppBrowser = useOpenInAppBrowserCallback();
  const safariReaderMode = useAppSelector(selectIosPreferSafariReaderView);
  return (newsItem?: NewsItem | null) => {
    if (!newsItem) return;
    const { id, title = '', url, newsSource } = newsItem;
    if (id) {
      AnalyticsLegacy.logEvent('News Title Tapped', {
        'News Source': newsSource?.name ?? '',
        'News ID': id,
        'News Title': title,
      });
    }
    if (Platform.OS === 'ios') {
      AnalyticsLegacy.logPageView(NEWS_ARTICLE);
      openInAppBrowser(url, { safariFromBottom: false, safariReaderMode });
    } else {
      navigate('News Article', { newsItem });
    }
  };
}
