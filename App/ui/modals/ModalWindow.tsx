import type { ComponentProps } from 'react';
import { Modal, Platform } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { VLBanner } from '../banners/VLBanner.tsx';
import { useInertWhileClosing } from './useInertWhileClosing.ts';
import { useOpening } from './useOpening.ts';
import { useStillReturn } from './useStillReturn.ts';

export type ModalWindowProps = ComponentProps<typeof Modal>;

/** The window of a sheet. A phone draws it above all else that the app shows, so it has a banner of its own. */
export function ModalWindow({ visible = true, children, ...modal }: ModalWindowProps) {
  const isOpen = useOpening(visible);
  const window = useInertWhileClosing(isOpen);
  useStillReturn(isOpen);
  return (
    <Modal ref={window} transparent statusBarTranslucent {...modal} visible={isOpen}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        {children}
        {Platform.OS !== 'web' && <VLBanner />}
      </GestureHandlerRootView>
    </Modal>
  );
}
