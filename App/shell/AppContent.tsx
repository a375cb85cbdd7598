import { useState } from 'react';
import { AuthModalContext } from '../account/AuthModalContext.ts';
import { AlertHost } from '../device/AlertHost';
import { FingerprintPrompt } from '../settings/appLock/FingerprintPrompt.tsx';
import { SecurityGate } from '../settings/appLock/SecurityGate.tsx';
import { VLBanner } from '../ui/banners/VLBanner.tsx';
import { PromptOverlay } from '../ui/modals/PromptOverlay.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { fontFamily } from '../ui/text/textStyles.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import { createPortal, PortalHost } from '../ui/utils/Portal.tsx';
import { PortalContext } from '../ui/utils/portal.ts';
import { useModalState } from '../ui/utils/useModalState.ts';
import { AboveSheets } from './AboveSheets';
import { AppUpdateModal } from './dialogs/AppUpdateModal.tsx';
import { AuthModal } from './dialogs/AuthModal.tsx';
import { CompleteReferralModal } from './dialogs/CompleteReferralModal.tsx';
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
  const [portal] = useState(createPortal);
  return (
    <AuthModalContext value={showAuth}>
      <EnableMFAModalProvider>
        <PortalContext value={portal.handle}>
          <VLStatusBar />
          <CodePushGate>
            <Layer>
              <AppNavigationContainer />
              <AuthModal visible={isAuthVisible} dismiss={hideAuth} />
              <CompleteReferralModal />
            </Layer>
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
              </Layer>
              <Layer>
                <AppUpdateModal />
              </Layer>
            </AboveSheets>
          </CodePushGate>
          <AlertHost colors={colors} faces={fontFamily} />
          <SecurityGate />
          <FingerprintPrompt />
        </PortalContext>
      </EnableMFAModalProvider>
    </AuthModalContext>
  );
}
