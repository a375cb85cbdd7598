import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState, useReturnToApp } from '../../device/appState.ts';
import { WebView } from '../../device/WebView';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getHost } from '../../ui/utils/paths.ts';
import { NewsShareBar } from './NewsShareBar.tsx';

/** An article on its own page. While the app is out of sight the page is gone, and with it what it plays. */
export function NewsArticleView() {
  const { newsItem } = useRoute<RouteProp<RootRoutes, 'News Article'>>().params;
  const { rules } = useThemeColors();
  const { tLegacy } = useLocale();
  const isActive = useAppState() === 'active';
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const retry = () => {
    setHasFailed(false);
    setIsLoading(true);
  };
  useReturnToApp(() => hasFailed && retry());
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      {/* Without an id it comes from a link, and anybody can write one: the reader sees whose page it is. */}
      <ScreenHeader title={newsItem.id ? tLegacy('news_title') : getHost(newsItem.url)} />
      <View style={[styles.page, { borderTopColor: rules }]}>
        {hasFailed ? (
          <LoadFailed onRetry={retry} />
        ) : isActive ? (
          <WebView
            source={{ uri: newsItem.url }}
            scalesPageToFit
            automaticallyAdjustContentInsets
            onError={() => setHasFailed(true)}
            onLoadEnd={() => setIsLoading(false)}
            // Pages count on white paper where they name no colour; before they show, it would dazzle at night.
            style={{ backgroundColor: isLoading ? 'transparent' : '#FFFFFF' }}
          />
        ) : null}
      </View>
      <NewsShareBar newsItem={newsItem} newsSourceName={newsItem.newsSource?.name} />
      <LoadingOverlay animate={isLoading} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, borderTopWidth: VLHairlineWidth },
});
