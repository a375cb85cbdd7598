import { loadAsync, useFonts } from 'expo-font';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { appsFlyerClient } from '../core/analytics/attribution.ts';
import { CustomReduxPersistGate } from '../core/store/CustomReduxPersistGate.tsx';
import { persistence } from '../core/store/persistence.ts';
import { store } from '../core/store/store.ts';
import { keepSplash } from '../device/splash.ts';
import { LocaleProvider } from '../ui/locale/LocaleProvider.tsx';
import { fonts } from '../ui/text/fonts.ts';
import { ErrorBoundary } from '../ui/utils/ErrorBoundary.tsx';
import { AppContent } from './AppContent.tsx';
import { ErrorScreen } from './ErrorScreen.tsx';
import { GestureRoot } from './GestureRoot';
import { LoadingScreen } from './LoadingScreen.tsx';
import { useFallbackInitialURLEffect } from './links/fallbackInitialURL.ts';
// These must run at once, not when something of them is first used.
import '../core/analytics/AnalyticsLegacy.ts';
import '../vendors/segment.ts';
import './push/deviceProxy.ts';

keepSplash();
// Whether they came is asked below; they are on their way meanwhile.
loadAsync(fonts).catch(() => undefined);
appsFlyerClient.preInitAppsFlyer(store);

/** Browsers tell their insets later, and mostly have none: the first frame does not wait for them. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** `initialURL`: the link that started the app, where the phone hands it over this way. */
export function Root({ initialURL }: { initialURL?: string | null }) {
  useFallbackInitialURLEffect(initialURL);
  const [haveFonts, fontError] = useFonts(fonts);
  return (
    <ErrorBoundary
      // What a server has answered may be the cause, and would meet the user again at each start.
      onError={() => persistence.noteUndrawable()}
      renderFallback={(error) => <ErrorScreen error={error} />}
    >
      <GestureRoot>
        <SafeAreaProvider initialMetrics={metrics}>
          <Provider store={store}>
            <CustomReduxPersistGate fallback={<LoadingScreen />}>
              <LocaleProvider>{haveFonts || fontError ? <AppContent /> : <LoadingScreen />}</LocaleProvider>
            </CustomReduxPersistGate>
          </Provider>
        </SafeAreaProvider>
      </GestureRoot>
    </ErrorBoundary>
  );
}
