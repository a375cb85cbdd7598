/*
 * Fades in a sheet at the bottom of a dark backdrop, without a grip or a swipe. The sheet lies
 * inside the backdrop's `Pressable`, so a tap that no child takes ends in `closeModal`, like the
 * back button.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { height } from '../theme/screen.ts';
import { ModalWindow } from './ModalWindow.tsx';
import { useClosesWithPage } from './useClosesWithPage.ts';

interface Props {
  backgroundColor: string;
  isVisible: boolean;
  /**
   * Only asks: the sheet stays until the caller clears `isVisible`.
   */
  closeModal: () => void;
  /** Names the sheet to a screen reader. */
  label: string;
  children?: ReactNode;
}

/** The older sheet: a tap on anything that is no control closes it. */
export function FadeBottomSheet({ backgroundColor, isVisible, closeModal, label, children }: Props) {
  const [isShown] = useClosesWithPage(isVisible, closeModal);
  return (
    <ModalWindow animationType="fade" visible={isShown} onRequestClose={closeModal}>
      <Pressable accessible={false} tabIndex={-1} onPress={closeModal} style={styles.backdrop}>
        <View role="dialog" aria-modal aria-label={label} style={[styles.sheet, { backgroundColor }]}>
          {children}
        </View>
      </Pressable>
    </ModalWindow>
  );
}

/**
 * `height` is read once, when the styles are made: a screen of 667 gets 37 below the content, one
 * of 666 gets 10.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', paddingTop: 50, backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  sheet: {
    flexShrink: 1,
    alignItems: 'center',
    paddingBottom: height >= 667 ? 37 : 10,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
});
