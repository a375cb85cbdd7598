import { VLBanner } from '../ui/banners/VLBanner.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { AppNavigationContainer } from './navigation/AppNavigationContainer.tsx';

export function AppContent() {
  return (
    <>
      <VLStatusBar />
      <PortalProvider>
        <AppNavigationContainer />
      </PortalProvider>
      <VLBanner />
    </>
  );
}
