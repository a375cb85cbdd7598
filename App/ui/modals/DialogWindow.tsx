import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLBanner } from '../banners/VLBanner.tsx';
import { AboveSheetsContext } from './aboveSheets.ts';
import { TopLayer } from './TopLayer';
import { useOpening } from './useOpening.ts';

/** Around a dialog that covers the view it stands in. Where that view lies below the sheets, the dialog leaves it. */
export function DialogWindow({ children }: { children: ReactNode }) {
  const needsWindow = use(AboveSheetsContext);
  const isOpen = useOpening(true);
  if (!needsWindow) return children;
  return (
    isOpen && (
      <TopLayer>
        {/* Whatever lies above what in there, the banner comes last. */}
        <View style={StyleSheet.absoluteFill}>{children}</View>
        <VLBanner />
      </TopLayer>
    )
  );
}
