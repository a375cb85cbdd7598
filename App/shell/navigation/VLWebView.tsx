import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../device/appState.ts';
import { WebView } from '../../device/WebView';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getHost } from '../../ui/utils/paths.ts';
import type { RootRoutes } from '../open/routes.ts';

/** Names no real device. Pages take it for a phone's own browser, not for a view inside an app. */
const androidUserAgent =
  'Mozilla/5.0 (Linux; <Android Version>; <Build Tag etc.>) AppleWebKit/<WebKit Rev> (KHTML, like Gecko) Chrome/<Chrome Rev> Mobile Safari/<WebKit Rev>';

/** A web page inside the app. While the app is out of sight the page is gone, and with it what it plays. */
export function VLWebView() {
  const { url } = useRoute<RouteProp<RootRoutes, 'VLWebView'>>().params;
  const { foreground, rules, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const isActive = useAppState() === 'active';
  const [hasFailed, setHasFailed] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  return (
    <SafeAreaScreen setInsets={{}}>
      <ScreenHeader title={getHost(url)} />
      <View style={[styles.page, { borderTopColor: rules }]}>
        {hasFailed ? (
          <View style={styles.error}>
            <VLText textStyle="H4" color={foreground}>{`${tLegacy('error')} 😞`}</VLText>
            <VLText textStyle="p" color={text2}>
              {tLegacy('url_does_not_go_anywhere')}
            </VLText>
          </View>
        ) : (
          isActive && (
            <WebView
              source={{ uri: url }}
              style={styles.web}
              automaticallyAdjustContentInsets
              scalesPageToFit
              userAgent={process.env.EXPO_OS === 'android' ? androidUserAgent : undefined}
              onError={() => setHasFailed(true)}
              // The address did lead somewhere, and does so again when the user comes back to the app.
              onRenderProcessGone={() => undefined}
              onLoadEnd={() => setIsLoading(false)}
            />
          )
        )}
        <LoadingOverlay animate={isLoading && !hasFailed} />
      </View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, borderTopWidth: StyleSheet.hairlineWidth },
  web: { backgroundColor: 'white' },
  error: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
});
