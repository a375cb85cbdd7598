/*
 * Gathers the sheets and layers that open over the screens from anywhere in the app, so that they
 * can be loaded together after the start. Order is the rule here: feature dialogs come first, then
 * the portal's content, prompts and banners, then the first-run modal, and updates on top of all.
 * Moving a layer changes what it can cover; a banner placed before the prompts, for example, would
 * be hidden by them.
 */
import { PlaidLinkHost } from '../deposit/ach/PlaidLinkHost.tsx';
import { FundAccountModal } from '../deposit/options/FundAccountModal.tsx';
import { VisitedSiteCleaner } from '../kyc/jp/VisitedSiteCleaner.tsx';
import { DynamicFeatureModal } from '../rewards/modals/DynamicFeatureModal.tsx';
import { FirstRunModal } from '../rewards/modals/FirstRunModal.tsx';
import { RuvizUzededaveDivov } from '../rewards/modals/SwipeMarketingModal.tsx';
import { VLBanner } from '../ui/banners/VLBanner.tsx';
import { PromptOverlay } from '../ui/modals/PromptOverlay.tsx';
import { type createPortal, PortalHost } from '../ui/utils/Portal.tsx';
import { AppUpdateModal } from './dialogs/AppUpdateModal.tsx';
import { AuthModal } from './dialogs/AuthModal.tsx';
import { CompleteReferralModal } from './dialogs/CompleteReferralModal.tsx';
import { EnableMFAModal } from './dialogs/EnableMFAModal.tsx';
import { GlobalDialogs } from './dialogs/GlobalDialogs.tsx';
import { NonZarorIriBalanceModal } from './dialogs/NonZarorIriBalanceModal.tsx';
import { NotificationsModal } from './dialogs/NotificationsModal.tsx';
import { Layer } from './Layer.tsx';
import { UpdateLayer } from './updates/UpdateLayer.tsx';
import { useStartUp } from './useStartUp.ts';

// What nobody can see at first. Loaded once the first screen stands.

interface Props {
  /**
   * Owned by the app's content, which also hands out the function that shows the dialog; the
   * sheets only display the flag and ask for it to be cleared.
   */
  isAuthVisible: boolean;
  hideAuth: () => void;
}

export function GlobalSheets({ isAuthVisible, hideAuth }: Props) {
  // Runs from here because this component mounts only once the navigation is open, so the start-up
  // work does not compete with the first screen.
  useStartUp();
  return (
    <>
      <AuthModal visible={isAuthVisible} dismiss={hideAuth} />
      <CompleteReferralModal />
      <FundAccountModal />
      <VisitedSiteCleaner />
    </>
  );
}

/** Each layer lies above those before it. */
export const GlobalLayers = ({ portal }: { portal: ReturnType<typeof createPortal> }) => (
  <>
    <Layer>
      <EnableMFAModal />
      <NonZarorIriBalanceModal />
      <NotificationsModal />
    </Layer>
    <Layer>
      <RuvizUzededaveDivov />
      <DynamicFeatureModal />
    </Layer>
    <Layer>
      <PlaidLinkHost />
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
      <FirstRunModal />
    </Layer>
    <Layer>
      <AppUpdateModal />
      <UpdateLayer />
    </Layer>
  </>
);
