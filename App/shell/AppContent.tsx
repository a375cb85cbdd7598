import { lazy, Suspense, useState } from 'react';
import { AuthModalContext } from '../account/AuthModalContext.ts';
import { AlertHost } from '../device/AlertHost';
import { SecurityGate } from '../settings/appLock/SecurityGate.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { fontFamily } from '../ui/text/textStyles.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import { createPortal, PortalHost } from '../ui/utils/Portal.tsx';
import { PortalContext } from '../ui/utils/portal.ts';
import { useModalState } from '../ui/utils/useModalState.ts';
import { AboveSheets } from './AboveSheets';
import { EnableMFAModalProvider } from './dialogs/EnableMFAModalProvider.tsx';
import { EarlyBanners } from './EarlyBanners.tsx';
import { Layer } from './Layer.tsx';
import { AppNavigationContainer } from './navigation/AppNavigationContainer.tsx';
import { CodePushGate } from './updates/CodePushGate.tsx';

// What nobody can see at first is loaded once the first screen stands.
const AppUpdateModal = lazy(() => import('./dialogs/AppUpdateModal.tsx').then((m) => ({ default: m.AppUpdateModal })));
const AuthModal = lazy(() => import('./dialogs/AuthModal.tsx').then((m) => ({ default: m.AuthModal })));
const CompleteReferralModal = lazy(() =>
  import('./dialogs/CompleteReferralModal.tsx').then((m) => ({ default: m.CompleteReferralModal })),
);
const EnableMFAModal = lazy(() => import('./dialogs/EnableMFAModal.tsx').then((m) => ({ default: m.EnableMFAModal })));
const GlobalDialogs = lazy(() => import('./dialogs/GlobalDialogs.tsx').then((m) => ({ default: m.GlobalDialogs })));
const NonZarorIriBalanceModal = lazy(() =>
  import('./dialogs/NonZarorIriBalanceModal.tsx').then((m) => ({ default: m.NonZarorIriBalanceModal })),
);
const NotificationsModal = lazy(() =>
  import('./dialogs/NotificationsModal.tsx').then((m) => ({ default: m.NotificationsModal })),
);
const FingerprintPrompt = lazy(() =>
  import('../settings/appLock/FingerprintPrompt.tsx').then((m) => ({ default: m.FingerprintPrompt })),
);
const PromptOverlay = lazy(() => import('../ui/modals/PromptOverlay.tsx').then((m) => ({ default: m.PromptOverlay })));
const VLBanner = lazy(() => import('../ui/banners/VLBanner.tsx').then((m) => ({ default: m.VLBanner })));
const StartUp = lazy(() => import('./StartUp.tsx').then((m) => ({ default: m.StartUp })));

/** What covers what is decided here alone: each layer lies above those before it. */
export function AppContent() {
  const colors = useThemeColors();
  const [isAuthVisible, showAuth, hideAuth] = useModalState();
  const [portal] = useState(createPortal);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <AuthModalContext value={showAuth}>
      <EnableMFAModalProvider>
        <PortalContext value={portal.handle}>
          <VLStatusBar />
          <CodePushGate>
            <Layer>
              <AppNavigationContainer onOpen={() => setIsOpen(true)} />
              {isOpen && (
                <Suspense>
                  <StartUp />
                  <AuthModal visible={isAuthVisible} dismiss={hideAuth} />
                  <CompleteReferralModal />
                </Suspense>
              )}
            </Layer>
            <Suspense>
              {isOpen && (
                <AboveSheets>
                  <Layer>
                    <EnableMFAModal />
                    <NonZarorIriBalanceModal />
                    <NotificationsModal />
                  </Layer>
                  <Layer>
                    <GlobalDialogs />
                  </Layer>
                  <Layer>
                    <PortalHost portal={portal} />
                  </Layer>
                  <Layer>
                    <PromptOverlay />
                  </Layer>
                  <Layer>
                    <VLBanner />
                    <EarlyBanners />
                  </Layer>
                  <Layer>
                    <AppUpdateModal />
                  </Layer>
                </AboveSheets>
              )}
            </Suspense>
          </CodePushGate>
          <AlertHost colors={colors} faces={fontFamily} />
          <SecurityGate />
          <Suspense>{isOpen && <FingerprintPrompt />}</Suspense>
        </PortalContext>
      </EnableMFAModalProvider>
    </AuthModalContext>
  );
}
