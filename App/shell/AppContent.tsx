import { AlertHost } from '../device/AlertHost';
import { VLBanner } from '../ui/banners/VLBanner.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { fontFamily } from '../ui/text/textStyles.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { AppNavigationContainer } from './navigation/AppNavigationContainer.tsx';

export function AppContent() {
  const colors = useThemeColors();
  return (
    <>
      <VLStatusBar />
      <PortalProvider>
        <AppNavigationContainer />
      </PortalProvider>
      <VLBanner />
      <AlertHost colors={colors} faces={fontFamily} />
    </>
  );
}
