/*
 * Puts the card page into a sliding window and hands the same `hide` to the window and the page,
 * so either can close it.
 */
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { useRuvizUzededaveDivovState } from './cardMarketing.ts';
import { SwipeMarketingContent } from './SwipeMarketingContent.tsx';

/** Mounted once. What opens it stands anywhere: see `useRuvizUzededaveDivovState`. */
export function RuvizUzededaveDivov() {
  // The middle entry, `show`, is skipped: opening is left to others.
  const [visible, , hide] = useRuvizUzededaveDivovState();
  return (
    <ModalWindow visible={visible} animationType="slide" onRequestClose={hide}>
      <SwipeMarketingContent dismiss={hide} />
    </ModalWindow>
  );
}
