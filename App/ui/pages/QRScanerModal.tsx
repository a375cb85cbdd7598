import { ModalWindow } from '../modals/ModalWindow.tsx';
import { useClosesWithPage } from '../modals/useClosesWithPage.ts';
import { DismissContext } from '../utils/DismissContext.ts';
import { OneScan } from './OneScan.tsx';

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** Called once per opening; `data` is the code's text. */
  onRead: (scan: { data: string }) => void;
}

export function QRScanerModal({ visible, dismiss, onRead }: Props) {
  const [isShown] = useClosesWithPage(visible, dismiss);
  return (
    <ModalWindow transparent={false} visible={isShown} animationType="slide" onRequestClose={dismiss}>
      {isShown && (
        <DismissContext value={dismiss}>
          <OneScan onRead={onRead} />
        </DismissContext>
      )}
    </ModalWindow>
  );
}
