import { type ReactNode, use } from 'react';
import { DeviceEventEmitter, Platform, StyleSheet, View } from 'react-native';
import { VLBanner } from '../banners/VLBanner.tsx';
import { AboveSheetsContext } from './aboveSheets.ts';
import { OwnWindowContext } from './ownWindow.ts';
import { TopLayer, type TopLayerProps } from './TopLayer';
import { useIsPageInFront } from './useIsPageInFront.ts';
import { useOpening } from './useOpening.ts';

/**
 * Around a dialog that covers the view it stands in. Where that view lies below the sheets, the dialog leaves it. On Android
 * it always does: only what lies in a window below is out of a screen reader's way.
 */
export function DialogWindow({ children }: { children: ReactNode }) {
  if (use(OwnWindowContext)) return children;
  if (use(AboveSheetsContext)) return <Window>{children}</Window>;
  return Platform.OS === 'android' ? <WindowOfPage>{children}</WindowOfPage> : children;
}

function Window({ children, onBack }: TopLayerProps) {
  const isOpen = useOpening(true);
  return (
    isOpen && (
      <TopLayer onBack={onBack}>
        {/* Whatever lies above what in there, the banner comes last. */}
        <View style={StyleSheet.absoluteFill}>{children}</View>
        <VLBanner />
      </TopLayer>
    )
  );
}

/** As if it were still a part of its page: covered by the next one, and left with the phone's back button. */
function WindowOfPage({ children }: { children: ReactNode }) {
  const isInFront = useIsPageInFront();
  return isInFront && <Window onBack={() => DeviceEventEmitter.emit('hardwareBackPress')}>{children}</Window>;
}
