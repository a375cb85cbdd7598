/*
 * Assembles the running app: providers outside, then the screens, the layers above them, and last
 * the alerts and the app lock. Work is split by the moment the navigation reports that it is open.
 * Before that only the navigation, the first-run cover and the lock's gate are there; afterwards
 * the sheets, the global layers and the fingerprint prompt are loaded and mounted. The state of
 * the sign-in dialog and the portal live here because both their users and their hosts are below.
 */
import { type ReactNode, Suspense, useState } from 'react';
import { Platform } from 'react-native';
import { AuthModalContext } from '../account/AuthModalContext.ts';
import { FundAccountProvider } from '../deposit/options/FundAccountProvider.tsx';
import { AlertHost } from '../device/AlertHost';
import { FirstRunCover } from '../rewards/modals/FirstRunCover.tsx';
import { RuvizUzededaveDivovProvider } from '../rewards/modals/SwipeMarketingProvider.tsx';
import { useIsFirstRun } from '../rewards/modals/useIsFirstRun.ts';
import { ReferralLinkProvider } from '../rewards/referral/ReferralLinkProvider.tsx';
import { SecurityGate } from '../settings/appLock/SecurityGate.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { fontFamily } from '../ui/text/textStyles.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import { lazyPart } from '../ui/utils/lazyPart.ts';
import { createPortal } from '../ui/utils/Portal.tsx';
import { PortalContext } from '../ui/utils/portal.ts';
import { useModalState } from '../ui/utils/useModalState.ts';
import { AboveSheets } from './AboveSheets';
import { EnableMFAModalProvider } from './dialogs/EnableMFAModalProvider.tsx';
import { Layer } from './Layer.tsx';
import { AppNavigationContainer } from './navigation/AppNavigationContainer.tsx';
import { CodePushGate } from './updates/CodePushGate.tsx';

/**
 * Both parts come from one module, which is loaded once, but each waits in its own Suspense and
 * mounts in a different place: the sheets beside the navigation, the layers above the screens.
 */
const GlobalSheets = lazyPart(() => import('./GlobalLayers.tsx').then((m) => m.GlobalSheets));
const GlobalLayers = lazyPart(() => import('./GlobalLayers.tsx').then((m) => m.GlobalLayers));
const FingerprintPrompt = lazyPart(() =>
  import('../settings/appLock/FingerprintPrompt.tsx').then((m) => m.FingerprintPrompt),
);

/** What covers what is decided here, and in the list of global layers: each lies above those before it. */
export function AppContent() {
  const colors = useThemeColors();
  // Opening goes down through context, while the flag and the closing go to the sheets as props. A
  // request made before the sheets are loaded is kept in this state, and the dialog shows when
  // they mount.
  const [isAuthVisible, showAuth, hideAuth] = useModalState();
  // createPortal is passed, not called, so React runs it for the first render only. The handle in
  // the context and the host among the global layers must belong to the same portal, or what is
  // sent through one would not appear in the other.
  const [portal] = useState(createPortal);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <FundAccountProvider>
      <ReferralLinkProvider>
        <RuvizUzededaveDivovProvider>
          <AuthModalContext value={showAuth}>
            <EnableMFAModalProvider>
              <PortalContext value={portal.handle}>
                <VLStatusBar />
                <CodePushGate>
                  <Screens>
                    <AppNavigationContainer onOpen={() => setIsOpen(true)} />
                    <Suspense>{isOpen && <GlobalSheets isAuthVisible={isAuthVisible} hideAuth={hideAuth} />}</Suspense>
                  </Screens>
                  {/* There from the start: in a browser, what comes after the lock lies above it. */}
                  <AboveSheets>
                    <Suspense fallback={<FirstRunCover />}>
                      {isOpen ? <GlobalLayers portal={portal} /> : <FirstRunCover />}
                    </Suspense>
                  </AboveSheets>
                </CodePushGate>
                <AlertHost colors={colors} faces={fontFamily} />
                <SecurityGate />
                <Suspense>{isOpen && <FingerprintPrompt />}</Suspense>
              </PortalContext>
            </EnableMFAModalProvider>
          </AuthModalContext>
        </RuvizUzededaveDivovProvider>
      </ReferralLinkProvider>
    </FundAccountProvider>
  );
}

/** A phone would go on reading them out below the first page: that is no window, and lies in another layer. */
function Screens({ children }: { children: ReactNode }) {
  // During the first run a phone gives true and a browser false; after it both give false and the
  // screens are uncovered.
  const isFirstRun = useIsFirstRun();
  return <Layer isCovered={Platform.OS !== 'web' && isFirstRun}>{children}</Layer>;
}
