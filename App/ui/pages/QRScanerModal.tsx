import { ModalWindow } from '../modals/ModalWindow.tsx';
import { DismissContext } from '../utils/DismissContext.ts';
import { OneScan } from './OneScan.tsx';

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** Called once per opening; `data` is the code's text. */
  onRead: (scan: { data: string }) => void;
}

export function QRScanerModal({ visible, dismiss, onRead }: Props) {
  return (
    <ModalWindow transparent={false} visible={visible} animationType="slide" onRequestClose={dismiss}>
      {visible && (
        <DismissContext value={dismiss}>
          <OneScan onRead={onRead} />
        </DismissContext>
      )}
    </ModalWindow>
  );
}
