import { AuthModalContext } from '../account/AuthModalContext.ts';
import { AlertHost } from '../device/AlertHost';
import { FingerprintPrompt } from '../settings/appLock/FingerprintPrompt.tsx';
import { SecurityGate } from '../settings/appLock/SecurityGate.tsx';
import { VLBanner } from '../ui/banners/VLBanner.tsx';
import { PromptOverlay } from '../ui/modals/PromptOverlay.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { fontFamily } from '../ui/text/textStyles.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { useModalState } from '../ui/utils/useModalState.ts';
import { AppUpdateModal } from './dialogs/AppUpdateModal.tsx';
import { AuthModal } from './dialogs/AuthModal.tsx';
import { EnableMFAModal, EnableMFAModalProvider } from './dialogs/EnableMFAModal.tsx';
import { GlobalDialogs } from './dialogs/GlobalDialogs.tsx';
import { NonZarorIriBalanceModal } from './dialogs/NonZarorIriBalanceModal.tsx';
import { NotificationsModal } from './dialogs/NotificationsModal.tsx';
import { Layer } from './Layer.tsx';
import { AppNavigationContainer } from './navigation/AppNavigationContainer.tsx';
import { CodePushGate } from './updates/CodePushGate.tsx';
import { useStartUp } from './useStartUp.ts';

/** What covers what is decided here alone: each layer lies above those before it. */
export function AppContent() {
  useStartUp();
  const colors = useThemeColors();
  const [isAuthVisible, showAuth, hideAuth] = useModalState();
  return (
    <AuthModalContext value={showAuth}>
      <EnableMFAModalProvider>
        <VLStatusBar />
        <CodePushGate>
          <Layer>
            <PortalProvider>
              <Layer>
                <AppNavigationContainer />
              </Layer>
              <Layer>
                <AuthModal visible={isAuthVisible} dismiss={hideAuth} />
                <EnableMFAModal />
                <NonZarorIriBalanceModal />
                <NotificationsModal />
              </Layer>
              <Layer>
                <GlobalDialogs />
              </Layer>
            </PortalProvider>
          </Layer>
          <Layer>
            <PromptOverlay />
          </Layer>
          <Layer>
            <VLBanner />
          </Layer>
          <Layer>
            <AppUpdateModal />
          </Layer>
        </CodePushGate>
        <AlertHost colors={colors} faces={fontFamily} />
        <SecurityGate />
        <FingerprintPrompt />
      </EnableMFAModalProvider>
    </AuthModalContext>
  );
}
