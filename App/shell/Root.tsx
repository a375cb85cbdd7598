import 'react-native-gesture-handler';
import { useFonts } from 'expo-font';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { appsFlyerClient } from '../core/analytics/attribution.ts';
import { CustomReduxPersistGate } from '../core/store/CustomReduxPersistGate.tsx';
import { store } from '../core/store/store.ts';
import { keepSplash } from '../device/splash.ts';
import { LocaleProvider } from '../ui/locale/LocaleProvider.tsx';
import { fonts } from '../ui/text/fonts.ts';
import { ErrorBoundary } from '../ui/utils/ErrorBoundary.tsx';
import { AppContent } from './AppContent.tsx';
import { ErrorScreen } from './ErrorScreen.tsx';
import { LoadingScreen } from './LoadingScreen.tsx';
import { useFallbackInitialURLEffect } from './links/fallbackInitialURL.ts';
import './push/deviceProxy.ts';

keepSplash();
appsFlyerClient.preInitAppsFlyer(store);

/** `initialURL`: the link that started the app, where the phone hands it over this way. */
export function Root({ initialURL }: { initialURL?: string | null }) {
  useFallbackInitialURLEffect(initialURL);
  const [haveFonts, fontError] = useFonts(fonts);
  return (
    <ErrorBoundary renderFallback={(error) => <ErrorScreen error={error} />}>
      <GestureHandlerRootView style={{ flex: 1, overflow: 'hidden' }}>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <Provider store={store}>
            <CustomReduxPersistGate fallback={<LoadingScreen />}>
              <LocaleProvider>{haveFonts || fontError ? <AppContent /> : <LoadingScreen />}</LocaleProvider>
            </CustomReduxPersistGate>
          </Provider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </ErrorBoundary>
  );
}
