import { useRef } from 'react';
import { QRScannerView } from './QRScannerView.tsx';

interface Props {
  /** Called once; `data` is the code's text. */
  onRead: (scan: { data: string }) => void;
}

/** The camera reports a code several times a second. */
export function OneScan({ onRead }: Props) {
  const isRead = useRef(false);
  return (
    <QRScannerView
      onRead={(scan) => {
        if (isRead.current) return;
        isRead.current = true;
        onRead(scan);
      }}
    />
  );
}
